type Native = typeof import('./pressByKey.native');

/** By itself the browser presses buttons alone: Space is missing for boxes and switches, Enter for links. */
export const pressByKey: Native['pressByKey'] = {
  onKeyDown(event) {
    const { target, currentTarget } = event;
    if (target !== currentTarget || !(target instanceof HTMLElement)) return;
    const role = target.getAttribute('role');
    const key = role === 'link' ? 'Enter' : ' ';
    if (role === 'button' || event.nativeEvent.key !== key) return;
    // Else Space scrolls the page
    event.preventDefault();
    target.click();
  },
};
