import { takesKey } from './keys';

it.each([
  ['chooses in a list', 'select', '', 0],
  ['chooses on a slider', 'input', 'range', 0],
  ['leads on from a line of text', 'input', 'email', 1],
  ['leads on from a longer text', 'textarea', '', 1],
])('an arrow %s', (_what, tag, type, direction) => {
  const field = document.createElement(tag);
  if (type) field.setAttribute('type', type);
  document.body.append(field);
  field.focus();
  expect(takesKey(new KeyboardEvent('keydown', { key: 'ArrowDown' }), true)).toBe(direction);
  field.remove();
});
