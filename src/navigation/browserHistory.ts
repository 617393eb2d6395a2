/** A phone has a Back of its own, which the navigators follow by themselves. */
export const matchBrowserHistory = () => {};
