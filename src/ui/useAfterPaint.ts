import { useEffect, useState } from 'react';
import { runAfterPaint } from './runAfterPaint';

/** False until the component's first render has been painted. */
export const useAfterPaint = () => {
  const [isPainted, setIsPainted] = useState(false);
  useEffect(() => runAfterPaint(() => setIsPainted(true)), []);
  return isPainted;
};
