type Native = typeof import('./onMouseSwipe.native');

export const onMouseSwipe: Native['onMouseSwipe'] = (list, onSwipe) => {
  const stop = new AbortController();
  const { signal } = stop;
  let hasSwiped = false;
  if (list instanceof HTMLElement) {
    list.addEventListener(
      'pointerdown',
      ({ pointerType, clientX }) => {
        hasSwiped = false;
        if (pointerType !== 'mouse') return;
        const release = (end: PointerEvent) => {
          hasSwiped = Math.abs(end.clientX - clientX) > 30;
          if (hasSwiped) onSwipe(end.clientX < clientX ? 1 : -1);
        };
        window.addEventListener('pointerup', release, { signal, once: true });
      },
      { signal },
    );
    // The browser would carry a picture away, and press the page that was swiped
    list.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
    list.addEventListener('click', (event) => hasSwiped && event.stopPropagation(), { signal, capture: true });
  }
  return () => stop.abort();
};
