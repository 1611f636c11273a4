/*
 * Sends the contact form to the configured service as JSON and wraps that request in a mutation,
 * whose callbacks tell the form's hook how it ended.
 */
import { withTimeLimit } from '@radio/toolkit';
import { useMutation, type UseMutationOptions } from '@tanstack/react-query';
import { getHTTPS } from '@/api/https';
import { getEndpointConfig } from '@/config/getters';
import { type ContactForm } from './contactForm';
import { PATIENCE_MS } from './patience';

export const postContactForm = async (form: ContactForm): Promise<void> => {
  // The configured parameters are spread after the form's fields, so they win where both have the
  // same key.
  const { url, resources, formParameters } = getEndpointConfig().ugcServiceNeu;
  const answer = await withTimeLimit(PATIENCE_MS, (signal) =>
    fetch(getHTTPS(`${url}${resources.metadata}`), {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ ...form, ...formParameters.contactForm }),
      signal,
    }),
  );
  // fetch also resolves for a status such as 500, so without this throw the mutation would count
  // it as a success.
  if (!answer.ok) throw new Error(`Request failed with status ${answer.status}`);
};

export const useContactMutation = (options: UseMutationOptions<void, Error, ContactForm>) =>
  useMutation({
    mutationKey: ['postContactForm'],
    mutationFn: postContactForm,
    ...options,
  });
