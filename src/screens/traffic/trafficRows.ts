import { type TrafficMessage, type TrafficStreet } from '@radio/traffic';

/** A street may have hundreds of messages: each is a row, and only visible rows are drawn. */
export type TrafficRow =
  | { kind: 'street'; key: string; street: TrafficStreet; isOpen: boolean }
  | { kind: 'message'; key: string; message: TrafficMessage; number: number; isLast: boolean };

/** If a street moves within the list, it counts as another street, which is closed. */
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
    const key = getElementName(street, index);
    const isOpen = key === openItem;
    const header: TrafficRow = { kind: 'street', key, street, isOpen };
    return isOpen ? [header, ...getMessageRows(street, key)] : [header];
  });
