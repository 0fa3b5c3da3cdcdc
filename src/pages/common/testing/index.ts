export { heldReplies, settle } from './heldReplies';
export { makeRecords, pagesOf } from './listReplies';
export { openPage } from './testPage';
export { openProxy } from './testProxy';
