/** The documents that the stations' configurations name as their discover page. */
export const discoverIds: Readonly<Record<string, string>> = {
  'ae0e228d-c2d8-46a6-82bb-3c6312fc501a': 'orbela',
  '0f18ce0d-1654-4db9-8fbf-5a883446547a': 'vivanto',
  '432a5127-8655-4362-b7b7-59bb882c2d98': 'qrx2',
  '28b42bcc-e9f9-4beb-a9ad-ba43ae32272a': 'qrx3',
  'ed5d369a-ba46-48f4-b4fe-924947020ff8': 'qrx4',
  '52860e5d-a476-4997-afc4-3936bc625367': 'qrx5',
  'id-for-discover-ng': 'devazevu',
};
