/* The frame in which the browser plays what a vendor's own screens do on a phone. */
import { captureBackKey } from './backKey';

const STYLE = `
.stand-in { box-sizing: border-box; width: min(360px, calc(100vw - 32px)); padding: 24px;
  border: 0; border-radius: 20px; background: #fff; color: #1c1c1e; outline: 0;
  font: 15px/1.4 system-ui, sans-serif; box-shadow: 0 20px 60px #0004 }
.stand-in::backdrop { background: #0007 }
.stand-in form { display: grid; gap: 10px }
.stand-in h2 { margin: 0; font-size: 20px; font-weight: 600 }
.stand-in p { margin: 0 0 8px; color: #636366; font-size: 13px }
.stand-in label { display: grid; gap: 4px; font-size: 13px; color: #636366 }
.stand-in input, .stand-in button { box-sizing: border-box; min-width: 0; min-height: 44px;
  padding: 8px 12px; border: 1px solid #dcdce0; border-radius: 12px; background: none;
  color: #1c1c1e; font: 15px/1.4 system-ui, sans-serif }
.stand-in button { cursor: pointer }
.stand-in button:hover { background: #f4f4f6 }
.stand-in button:active { opacity: .7 }
.stand-in button.main { border-color: #1c1c1e; background: #1c1c1e; color: #fff }
.stand-in .actions { display: grid; grid-auto-flow: column; grid-auto-columns: 1fr; gap: 10px;
  margin-top: 8px }
.stand-in .amount { display: flex; justify-content: space-between }
.stand-in .person { display: flex; align-items: center; gap: 12px; padding: 12px; text-align: left }
.stand-in .person small { display: block; color: #636366; font-size: 13px }
.stand-in .initial { display: grid; place-items: center; flex: none; width: 40px; height: 40px;
  border-radius: 50%; color: #fff; font-size: 17px; font-weight: 600 }
`;

export function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  properties: Record<string, string | number | boolean>,
  ...children: (Node | string)[]
) {
  const made = document.createElement(tag);
  Object.assign(made, properties);
  made.append(...children);
  return made;
}

export const cancelButton = (label = 'Cancel') =>
  element('button', { value: '', formNoValidate: true }, label);

interface BrowserDialog {
  title: string;
  hint: string;
  content?: Node[];
  actions: HTMLButtonElement[];
}

/** Resolves with the `value` of the button that closed the dialog; empty after Escape. */
export function showBrowserDialog({ title, hint, content = [], actions }: BrowserDialog) {
  const form = element(
    'form',
    { method: 'dialog' },
    element('h2', {}, title),
    element('p', {}, hint),
    ...content,
    element('div', { className: 'actions' }, ...actions),
  );
  const dialog = element(
    'dialog',
    { className: 'stand-in', ariaLabel: title },
    element('style', {}, STYLE),
    form,
  );
  document.body.append(dialog);
  dialog.showModal();
  const releaseBackKey = captureBackKey(() => dialog.close());
  return new Promise<string>((resolve) => {
    dialog.addEventListener('close', () => {
      releaseBackKey();
      dialog.remove();
      resolve(dialog.returnValue);
    });
  });
}
