/** Puts a module where the packages look for the phone's own. Their scripts run as they are, so load them after this. */
export function installNativeModule(name: string, module: object): void {
  Object.assign(globalThis.expo.modules, { [name]: module });
}

interface Answer {
  status: 'granted' | 'denied' | 'undetermined';
  canAskAgain: boolean;
}

/** How the packages keep a permission: they know only the questions that they asked themselves. */
export function createPermission(user: { allows: boolean; blocks?: boolean }) {
  let answer: Answer = { status: 'undetermined', canAskAgain: true };
  let questions = 0;
  return {
    questions: () => questions,
    get: async () => ({ ...answer, granted: answer.status === 'granted', expires: 'never' }),
    async request() {
      if (answer.status !== 'granted' && answer.canAskAgain) questions += 1;
      answer = user.allows ? { status: 'granted', canAskAgain: true } : { status: 'denied', canAskAgain: !user.blocks };
      return this.get();
    },
    /** What was allowed for one time only runs out with the app. */
    expire: () => (answer = { status: 'denied', canAskAgain: true }),
  };
}
