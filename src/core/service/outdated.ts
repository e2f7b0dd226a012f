let changes = 0;

/** For `accepted`: whatever was read before a change that went through, or may have, is outdated. */
export const noteChange = () => {
  changes += 1;
};

/** What is read now is up to date for as long as this number stays. */
export const changesSoFar = () => changes;
