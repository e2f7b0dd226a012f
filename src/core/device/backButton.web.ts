const takers: (() => void)[] = [];

export function takeBackButton(press: () => void): () => void {
  takers.push(press);
  return () => {
    takers.splice(takers.indexOf(press), 1);
  };
}

/** Tells the newest taker of a press of the browser's Back button; false when there is none. */
export function pressBackButton(): boolean {
  const press = takers.at(-1);
  press?.();
  return press !== undefined;
}
