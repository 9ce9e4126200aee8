import type { AttributeValue } from './records';

const separator = '；';

/** The remark that picked options make, each with the text that the user added to it. */
export const remarkOf = (picks: AttributeValue[]) =>
  picks
    .map(({ attri_name, inputText = '' }) => attri_name + inputText.replaceAll(separator, '，'))
    .join(separator);

/** The picked options that a remark names. A part that begins with none of them stands for itself. */
export const getRemarkSelData = (options: AttributeValue[], remark?: string | null): AttributeValue[] =>
  (remark ?? '')
    .split(separator)
    .filter(Boolean)
    .map((part) => {
      // Of "加锁" and "加锁芯" the longer one is meant.
      const [option] = options
        .filter(({ attri_name }) => attri_name && part.startsWith(attri_name))
        .sort((a, b) => b.attri_name.length - a.attri_name.length);
      return option ? { ...option, inputText: part.slice(option.attri_name.length) } : { attri_name: part };
    });
