/** The sample data's people, by the number that they log in with. */
export const MEMBER = '13800000001';
export const NEWCOMER = '13800000002';
export const STAFF = '13800000003';
