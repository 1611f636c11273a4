import { parseJsonP, parseJsonPVideo } from './jsonP';

const media = {
  mediaResource: { dflt: { audioURL: '//media.example/a.mp3', mediaFormat: 'hls' } },
  trackerData: {
    trackerClipAirTime: '16.12.2024 10:00 Uhr',
    trackerClipSubcategory: 'Zu Besuch {1}',
  },
};

it('takes the object out of its script call and leaves its values as they are', () => {
  expect(parseJsonP(`$x.cb(${JSON.stringify(media, null, 2)});\n`)).toEqual(media);
});

it('reads a text whose lines were broken within a value', () => {
  const text = JSON.stringify(media).replace('Zu Besuch', 'Zu\r\nBesuch');
  expect(parseJsonP(text)?.trackerData?.trackerClipSubcategory).toMatch(/^Zu +Besuch/);
});

it('returns undefined for an empty text, and fails for anything but a media document', () => {
  expect(parseJsonP('')).toBeUndefined();
  expect(() => parseJsonP('cb({"status":"gone"});')).toThrow('failed parsing jsonP');
  expect(() => parseJsonPVideo('<html></html>')).toThrow('failed parsing VideojsonP');
});
