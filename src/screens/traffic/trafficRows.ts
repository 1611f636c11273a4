import { type TrafficMessage, type TrafficStreet } from '@radio/traffic';

/** One street may have hundreds of messages: each is a row of the list, which draws what is seen. */
export type TrafficRow =
  | { kind: 'street'; key: string; street: TrafficStreet; isOpen: boolean }
  | { kind: 'message'; key: string; message: TrafficMessage; number: number; isLast: boolean };

/** At another place in the list it counts as another street, which is closed. */
const getElementName = ({ identifier }: TrafficStreet, index: number): string =>
  `details-${identifier}-trigger-${index}`;

const getMessageRows = ({ messages }: TrafficStreet, name: string): TrafficRow[] =>
  messages.map((message, index) => ({
    kind: 'message',
    key: `${name}-${message.location1}-${index}`,
    message,
    number: index + 1,
    isLast: index === messages.length - 1,
  }));

/** All streets, and below the open one its messages. */
export const getTrafficRows = (
  streets: readonly TrafficStreet[],
  openItem: string | undefined,
): TrafficRow[] =>
  streets.flatMap((street, index) => {
    // A press would open nothing.
    if (street.messages.length === 0) return [];
    const key = getElementName(street, index);
    const isOpen = key === openItem;
    const header: TrafficRow = { kind: 'street', key, street, isOpen };
    return isOpen ? [header, ...getMessageRows(street, key)] : [header];
  });
