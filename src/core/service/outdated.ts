let changes = 0;

/**
 * For `accepted` and `refuseOvertaken`: whatever was read before a change that went through, or may have, is outdated. So it
 * is where a refusal tells of somebody else's change.
 */
export const noteChange = () => {
  changes += 1;
};

/** What is read now is up to date for as long as this number stays. */
export const changesSoFar = () => changes;
