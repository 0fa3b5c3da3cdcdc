/**
 * The colours that recur. One that belongs to a single page is a named constant of that page. Those in digits have six,
 * so that two more make them transparent: `${colors.accent}40`.
 */
export const colors = {
  /** Marks what can be done, and prices, wherever cars are the matter. */
  accent: '#ff6600',
  accentLight: '#ff9a57',
  accentTint: '#fff4ee',
  /** The accent of the shop, the wallet and the membership. */
  red: '#fa232f',
  /** Where a gradient that starts in `red` ends. */
  redOrange: '#f24d0c',
  redTint: '#fceff0',
  blue: '#2196f3',
  skyBlue: '#149eff',
  green: '#4caf50',
  /** Links, and the confirm button of a dialog. */
  link: '#576b95',
  danger: '#ff0000',

  // Texts, from the darkest to the palest.
  text: '#1c1c1e',
  textStrong: '#333333',
  textSoft: '#444444',
  textSecondary: '#666666',
  textMuted: '#999999',
  disabled: '#cccccc',

  // What things lie on.
  white: '#ffffff',
  black: '#000000',
  page: '#f5f6f8',
  pageLight: '#f8f8f8',
  pageGrey: '#f2f2f2',
  field: '#f5f5f5',
  /** Stands where a picture has not arrived, and behind quiet buttons. */
  placeholder: '#f0f1f4',
  /** Dims the page beneath a dialog or a sheet. */
  mask: 'rgba(0, 0, 0, 0.5)',
  maskDark: 'rgba(0, 0, 0, 0.7)',

  divider: '#eeeeee',
  border: '#dddddd',
};

/** Of the main button, and of banners, wherever the accent is red. */
export const redGradient = [colors.red, colors.redOrange] as const;
