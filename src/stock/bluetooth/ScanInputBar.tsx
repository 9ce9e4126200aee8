import { useEffect, useImperativeHandle, useRef, type ComponentProps, type Ref } from 'react';
import { codesIn, ScanBar, type ScanInput } from '@/scan';

export interface ScanInputBarRef {
  setText(text: string): void;
  clearText(): void;
  focus(): void;
}

interface ScanInputBarProps extends Omit<ComponentProps<typeof ScanBar>, 'ref' | 'onEnterPress'> {
  ref?: Ref<ScanInputBarRef>;
  defaultValue?: string;
  /** Each code that was scanned or typed. */
  onSubmit?(code: string): void;
}

/** A line for one code, such as a plan number, which stays in sight until the next one replaces it. */
export function ScanInputBar({ ref, defaultValue, onSubmit, ...bar }: ScanInputBarProps) {
  const line = useRef<ScanInput>(null);
  const setText = (text: string) => line.current?.setText(text);
  useImperativeHandle(
    ref,
    () => ({ setText, clearText: () => line.current?.clear(), focus: () => line.current?.focus() }),
    [],
  );
  useEffect(() => {
    if (defaultValue) setText(defaultValue);
    // It only begins with it.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  const submit = (codes: string) => {
    for (const code of codesIn(codes)) {
      setText(code);
      onSubmit?.(code);
    }
  };
  return <ScanBar {...bar} ref={line} onEnterPress={submit} />;
}
