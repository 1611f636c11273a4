/**
 * Tells this device from the listener's others. Whoever answers a submission knows the device by
 * this id, and reaches it through the push service.
 */
export const getDeviceId = async (): Promise<string> => {
  const { getClientId, initClientId } = await import('@/api/submissions');
  return getClientId() ?? initClientId();
};
