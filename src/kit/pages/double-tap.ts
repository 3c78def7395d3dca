const longestGap = 300

/** Whether a tap is only the second one of a double tap, whose first has changed the screen. */
export const endsDoubleTap = ({ timeStamp }: Event, changedAt: number) =>
  timeStamp - changedAt < longestGap
