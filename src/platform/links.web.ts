type Native = typeof import('./links.native');

export const links: Native['links'] = {
  listen(onLink) {
    onLink(location.href);
    return () => {};
  },
  // Or it would be followed again whenever the page is loaded
  followed: () => history.replaceState(history.state, '', '/'),
  remember: async () => {},
};
