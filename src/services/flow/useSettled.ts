import { useEffect, useState } from 'react';
import type { SsrQuantityList } from './ssrSlice';

/** The counts come in while the hub opens. Only then "none" means none. */
export function useSettled(quantityList: SsrQuantityList) {
  const [state, setState] = useState({ loading: true, settled: false });
  useEffect(() => {
    const timer = setTimeout(() => setState({ loading: Object.keys(quantityList).length === 0, settled: true }), 800);
    return () => clearTimeout(timer);
  }, [quantityList]);
  return state;
}
