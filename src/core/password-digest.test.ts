import { passwordDigest } from './password-digest';

it('digests the UTF-8 bytes of a password as it was typed', () => {
  expect(passwordDigest('password')).toBe('5f4dcc3b5aa765d61d8327deb882cf99');
  expect(passwordDigest(' Müde€123')).toBe('dfa22e15b4584534bffd0c295f1cc6f2');
});
