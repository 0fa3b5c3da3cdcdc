export const getApplicationId = (): string | null => null;

/** A browser tells little of its device; its platform's name is what a person knows it by. */
export function getSystemInfoSync() {
  const { userAgentData, platform } = navigator as Navigator & { userAgentData?: { platform?: string } };
  const name = userAgentData?.platform || platform || 'Browser';
  return {
    deviceName: name,
    brand: null,
    modelName: null,
    osName: name,
    osVersion: null,
    osBuildId: null,
    platformApiLevel: null,
    platform: 'web' as const,
  };
}
