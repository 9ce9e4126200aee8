import { blurPriceInput, isFocusNotBlur } from '@/order/parts';

/**
 * For a button that sends prices. A tap while one is still typed or worked out only ends that: the user sees what
 * follows from it before he sends it with the next tap.
 */
export function sendsPrices(send: () => unknown) {
  let wasTyping = false;
  return {
    // In the browser the press itself takes the focus from the price.
    onPressIn: () => {
      wasTyping = isFocusNotBlur();
    },
    onPress: () => {
      if (wasTyping || isFocusNotBlur()) blurPriceInput();
      else void send();
    },
  };
}
