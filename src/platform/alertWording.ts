let translate = (text: string) => text;

/** The system draws its alerts, so no screen can translate them; the translations hand their lookup down instead. */
export function translateAlertsBy(lookUp: (text: string) => string): void {
  translate = lookUp;
}

export const worded = (text: string): string => translate(text);

export const withWordedText = <Button extends { text: string }>(button: Button): Button => ({
  ...button,
  text: translate(button.text),
});
