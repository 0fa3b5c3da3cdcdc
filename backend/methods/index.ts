export { arg, listArgs } from './args.ts';
export { forAll, forMembers, forStaff, type MemberContext, type MethodContext, type Methods } from './method.ts';
export { pageOf } from './pageOf.ts';
