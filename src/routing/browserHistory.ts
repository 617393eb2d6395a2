/** A phone has a Back of its own, which pages and sheets follow by themselves. */
export const matchBrowserHistory = () => {};
export const countSheet = () => () => {};
