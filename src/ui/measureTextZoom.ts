/** Returns the factor by which the phone enlarges text. Lengths in em don't include it. */
export const measureTextZoom = () => {
  const probe = document.body.appendChild(document.createElement('p'));
  probe.textContent = '0';
  probe.style.font = '100px/1 sans-serif';
  const { height } = probe.getBoundingClientRect();
  probe.remove();
  return height / 100 || 1;
};
