/*
 * Runs maskText over secrets in plain, nested and truncated JSON and in queries, and checks that
 * the text around them survives.
 */
import { maskText } from './mask';

/**
 * The quotes, backslash and ampersand inside the password are places where a match could end too
 * early.
 */
const body = { password: 'SE "CR" \\ET & SE', pin: 'ok', oldPassword2: 123456, token: null, list: [{ token: '' }] };

test.each([
  JSON.stringify(body),
  `reply ${JSON.stringify({ text: JSON.stringify(body) })}`,
  JSON.stringify({ text: JSON.stringify({ text: JSON.stringify(body) }) }),
])('no part of a secret stays in %s', (text) => {
  const masked = maskText(text);
  expect(masked).not.toMatch(/SE|CR|ET|123/);
  expect(masked).toContain('ok');
  // Four fields are masked: password, oldPassword2, the null token and the empty one; pin is not.
  expect(masked.match(/\*{3}/g)).toHaveLength(4);
});

test.each([
  ['https://a.example/?siteuser_token=SE%20CRET&page=1', 'https://a.example/?siteuser_token=***&page=1'],
  ['x?url=https%3A%2F%2Fa%3Ftoken%3DSECRET%26page%3D1', 'x?url=https%3A%2F%2Fa%3Ftoken%3D***%26page%3D1'],
  ['{"password":"SECRET that was cut o', '{"password":"***"'],
  [
    '{"idNum":"1101","cardNo":"4111","resData":{"idcard":"5401"}}',
    '{"idNum":"***","cardNo":"***","resData":{"idcard":"***"}}',
  ],
  ['Unexpected token < in JSON', 'Unexpected token < in JSON'],
])('%s becomes %s', (text, masked) => expect(maskText(text)).toBe(masked));
