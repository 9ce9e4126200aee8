import { onBackKey } from './backKey';

/** A browser's own alert would stop the page and can't be titled: a dialog of the page serves instead. */
export function showAlert(title: string, text: string, button = '确定') {
  const dialog = document.createElement('dialog');
  dialog.style.cssText =
    'border:0;border-radius:12px;padding:20px;width:270px;text-align:center;font:15px system-ui';
  const add = (tag: string, content: string, css: string) => {
    const element = document.createElement(tag);
    element.textContent = content;
    element.style.cssText = css;
    return dialog.appendChild(element);
  };
  add('strong', title, 'display:block;font-size:17px;margin-bottom:10px');
  add('p', text, 'margin:0 0 16px;color:#28314E;overflow-wrap:anywhere');
  // Like the phone's, it stays until its button is pressed. Some browsers close it nonetheless, after several Escapes.
  const freeBackKey = onBackKey(() => true);
  const end = () => {
    freeBackKey();
    dialog.remove();
  };
  dialog.addEventListener('cancel', (event) => event.preventDefault());
  dialog.addEventListener('close', end);
  add('button', button, 'border:0;background:none;color:#1f6fe0;font-size:16px;padding:8px 40px').onclick =
    end;
  document.body.appendChild(dialog);
  dialog.showModal();
}
