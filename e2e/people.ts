import { sampleMobiles } from '../backend/sample/people.ts';

/** The sample data's people, by the number that they log in with. */
export const { member: MEMBER, newcomer: NEWCOMER, staff: STAFF } = sampleMobiles;
