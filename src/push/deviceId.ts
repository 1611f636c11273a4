/** Identifies this device, so that replies to a submission reach it through the push service. */
export const getDeviceId = async (): Promise<string> => {
  const { getClientId, initClientId } = await import('@/api/submissions');
  return getClientId() ?? initClientId();
};
