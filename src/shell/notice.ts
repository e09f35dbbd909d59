/** A card near the top of the page, as a phone shows one over the app. It leaves the page's header and its Back free. */
export interface Notice {
  title: string;
  text?: string;
  buttons: { title: string; press: () => void }[];
  /** What a tap on the card itself does. */
  tap?: () => void;
  /** Called when the card is put away without a choice. */
  dismissed?: () => void;
}

const STYLE = `
  :host { position: fixed; z-index: 2147483000; inset: calc(var(--safe-top, 0px) + var(--header, 40px) + 16px) 8px auto; margin: 0 auto; max-width: 374px; display: grid;
    font: 400 1rem/1.4 var(--font, system-ui, sans-serif); color: var(--ink, #171f4b); }
  section { grid-area: 1 / 1; align-self: start; padding: 12px; border-radius: 20px; background: var(--card, #fff);
    box-shadow: 0 4px 32px rgb(7 11 38 / 0.35); }
  header { display: flex; gap: 8px; align-items: start; }
  button { min-width: 44px; min-height: 44px; border: 0; border-radius: 14px; font: inherit; color: inherit;
    background: none; cursor: pointer; }
  button:focus-visible { outline: 3px solid var(--accent, #157a80); outline-offset: 2px; }
  .message { flex: 1; padding: 8px; text-align: start; overflow-wrap: anywhere; }
  .message strong, .message span { display: block; }
  footer { display: flex; gap: 8px; }
  footer button { flex: 1; font-weight: 700; color: var(--accent, #157a80); background: var(--accent-tint, #e1f2f2); }
  footer:not(:empty) { margin-top: 8px; }
`;

let cards: ShadowRoot | undefined;

/** Shows the card, over older ones, until the person has dealt with it. Gives the way to put it away. */
export function notice({ title, text, buttons, tap, dismissed }: Notice): () => void {
  const card = element('section');
  const remove = () => card.remove();
  const close = (then?: () => void) => () => {
    remove();
    then?.();
  };

  const message = tap ? button('', close(tap)) : element('div');
  message.className = 'message';
  message.append(element('strong', title));
  if (text) message.append(element('span', text));
  const away = button('✕', close(dismissed));
  away.setAttribute('aria-label', 'Dismiss');
  const header = element('header');
  header.append(message, away);
  const footer = element('footer');
  footer.append(...buttons.map((choice) => button(choice.title, close(choice.press))));
  card.append(header, footer);
  root().append(card);
  return remove;
}

function root(): ShadowRoot {
  if (cards) return cards;
  const host = element('velnora-notices');
  host.setAttribute('role', 'status');
  cards = host.attachShadow({ mode: 'open' });
  const style = new CSSStyleSheet();
  style.replaceSync(STYLE);
  cards.adoptedStyleSheets = [style];
  document.body.append(host);
  return cards;
}

function element(name: string, text = ''): HTMLElement {
  const made = document.createElement(name);
  made.textContent = text;
  return made;
}

function button(label: string, press: () => void): HTMLElement {
  const made = element('button', label);
  made.setAttribute('type', 'button');
  made.addEventListener('click', press);
  return made;
}
