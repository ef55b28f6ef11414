/*
 * Checks how settings are read from environment variables, mostly by changing a few values of the
 * sample, which otherwise has to be valid. The last test looks at the finished `config` instead.
 */
import { config } from '.'
import { readSample, readSettings } from './settings'

const sample = readSample()

test('the error names every wrong setting, but shows no secret', () => {
  const { PELURA_MAP_KEY, ...rest } = sample
  const settings = { ...rest, PELURA_API: 'meetapi', PELURA_BOT_TOKEN: 'hush' }
  // The faults come in the order of the table, open settings before secret ones, and the pattern
  // relies on that.
  expect(() => readSettings(settings)).toThrow(
    /PELURA_API is "meetapi"; .*\n.*PELURA_MAP_KEY is missing; .*\n.*PELURA_BOT_TOKEN is wrong;/,
  )
  expect(() => readSettings(settings)).not.toThrow('hush')
})

// Only `development` selects the `PELURA_TEST_` variant; a missing environment counts as
// production.
test.each([
  ['development', 'https://test.example/meetapi'],
  ['production', 'https://example/meetapi'],
  [undefined, 'https://example/meetapi'],
])('a build for %s sends its requests to %s', (PELURA_ENV, api) => {
  const servers = {
    PELURA_API: 'https://example/meetapi',
    PELURA_TEST_API: 'https://test.example/meetapi',
  }
  expect(readSettings({ ...sample, ...servers, PELURA_ENV }).open.api).toBe(api)
})

// `{ "7": {} }` has no `rules`, so the check throws, and `json` turns that into undefined, as it
// does for broken JSON.
test.each([
  ['', {}],
  ['{ "7": { "groups": [{ "name": "A" }], "rules": [], "defaultGroup": "A" } }', expect.anything()],
  ['{ "7": { "groups": [{ "name": "A" }], "rules": [], "defaultGroup": "B" } }', undefined],
  ['{ "7": {} }', undefined],
  ['{', undefined],
])('booth groupings must name groups that exist: %j', (PELURA_BOOTH_GROUPINGS, groupings) => {
  const read = () => readSettings({ ...sample, PELURA_BOOTH_GROUPINGS }).open.boothGroupings
  if (groupings) expect(read()).toEqual(groupings)
  else expect(read).toThrow('PELURA_BOOTH_GROUPINGS')
})

test('an address that begins with "/" belongs to the site of the platform', () => {
  expect(config.api).toBe(`${config.domain}/meetapi`)
})
