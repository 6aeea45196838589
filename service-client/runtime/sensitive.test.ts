import { expect, test } from 'vitest';
import { integer, map, operation, secret, service, string } from '../definition/notation.ts';
import { writeModel } from '../definition/write-model.ts';
import { masked, withoutSecrets } from './sensitive.ts';

const input = { Name: string, Pin: secret(integer), Rights: map(string, secret), Users: [{ Name: string, Password: secret }] };
const unmarked = {
  Token: string,
  MasterUserPassword: string,
  sessionToken: string,
  apiKeyValue: string,
  APIKey: string,
  ClientSecret: string,
  SshKey: string,
  HECToken: string,
  SshKeyLastUpdated: string,
  NextToken: string,
  PasswordHint: string,
};
const model = writeModel(
  service({ protocol: 'json', apiVersion: '2020-01-02', endpointPrefix: 'crate' }, { Open: operation(input), Rent: operation(unmarked) }),
);
const secretTags = { type: 'map', value: { type: 'structure', members: { Text: {} } }, sensitive: true };

test('members that are named like secrets are masked, even if no document marks them', () => {
  const all = (text: string) => Object.fromEntries(Object.keys(unmarked).map((name) => [name, text]));
  const shown = { ...all('***'), SshKeyLastUpdated: 'a', NextToken: 'a', PasswordHint: 'a' };
  expect(masked(model, model.operations.Rent?.input, all('a'), () => {})).toEqual(shown);
});

test('secrets are masked wherever they stand, and so is what the document does not know', () => {
  const secrets: string[] = [];
  class User {
    Name = 'Ben';
    Password = 'sesame';
  }
  const value = { Name: 'crate', Pin: 4711, Rights: { Anna: 'open' }, Users: [new User()], New: 'e', constructor: 'something new' };
  expect(masked(model, model.operations.Open?.input, value, (secret) => secrets.push(secret))).toEqual({
    Name: 'crate',
    Pin: '***',
    Rights: '***',
    Users: [{ Name: 'Ben', Password: '***' }],
    New: '***',
    constructor: '***',
  });
  expect(withoutSecrets('Anna may not open the crate with 4711, sesame and something new', secrets)).toBe(
    '*** may not *** the crate with ***, *** and ***',
  );
});

test.each([
  ['5', 'A device has at most 50 tags, not 5.', 'A device has at most 50 tags, not ***.'],
  ['a', 'A device has the tag a.', 'A device has the tag ***.'],
  ['sesame', 'There is no sesameseed.', 'There is no ***seed.'],
  ['a"b\\c/d\né', 'No {"Pin":"a\\"b\\\\c\\/d\\n\\u00E9"}', 'No {"Pin":"***"}'],
  ['<a&b>', 'No <Pin>&lt;a&amp;b&#62;</Pin>', 'No <Pin>***</Pin>'],
])('the secret %s is masked in %s', (secret, text, shown) => {
  expect(withoutSecrets(text, [secret])).toBe(shown);
});

test('the keys of a secret map are secrets, the names of members in it are not', () => {
  const secrets: string[] = [];
  masked(model, secretTags, { 'a name': { Text: 'a value' } }, (secret) => secrets.push(secret));
  expect(secrets).toEqual(['a name', 'a value']);
});
