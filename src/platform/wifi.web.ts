const refuse = async (_options?: unknown) => ({
  status: 'error' as const,
  message: 'WiFi module is not part of this build',
});

/** A browser has no say in the device's Wi-Fi. */
export const wifi = { connect: refuse, currentSSID: refuse };
