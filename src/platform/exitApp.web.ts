/** A page may not close a tab that the user opened, so it leaves an empty one behind. */
export const exitApp = () => {
  window.close();
  window.location.replace('about:blank');
};
