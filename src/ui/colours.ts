/**
 * The colours of the app beside the theme's own. The colour of a state, which means something to the user, stands with
 * that state.
 */
export const colours = {
  white: '#fff',
  /** Below the cards. */
  page: '#F5F6FA',
  /** Below inputs and quiet buttons. */
  tint: '#F4F6F9',
  /** Lines and borders. */
  rule: '#EBEDF2',
  /** Titles and values. */
  ink: '#28314E',
  /** Labels and notes: dark enough for a phone in the sun. */
  label: '#5A6984',
  /** Hints in empty inputs, arrows, what is switched off. Nothing that has to be read. */
  faint: '#9FB2C4',
  blue: '#58A0FF',
  lightBlue: '#F1F7FF',
  orange: '#FFA74A',
  red: '#FF5E5E',
  green: '#2BB673',
} as const;
