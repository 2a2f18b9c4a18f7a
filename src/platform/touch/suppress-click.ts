/** For the moment when a touch becomes a drag: letting go isn't a press. Phones know that by themselves. */
export const suppressClick = () => {}
