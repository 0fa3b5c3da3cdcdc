/** The system draws its alerts itself. */
export const SystemAlertHost = () => null;
