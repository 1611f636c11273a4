import { BehaviorSubject } from 'rxjs';
import { type Conversation, type MessengerInitParams } from './types';

type Defaults = Pick<MessengerInitParams, 'endpoints' | 'submissionSource' | 'push'>;

type CurrentParams = Defaults &
  Partial<MessengerInitParams> & {
    clientId?: string;
    /** If true, the next message opens a new submission, which contains the new profile. */
    miniProfileChanged?: boolean;
  };

/** The station services on a developer's machine. */
const domain = 'http://localhost:8080/submissions';

export const _initParams = new BehaviorSubject<CurrentParams>({
  endpoints: {
    conversations: { domain, conversations: 'conversations', health: 'health' },
    submissions: { domain, submitMetadata: 'submissions/submitMetadata', health: 'health' },
  },
  submissionSource: 2,
  push: false,
});

export const _conversations = new BehaviorSubject<Conversation[]>([]);
