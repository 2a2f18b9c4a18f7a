/** Whether that much time has gone by. A clock that was set back counts, too: nobody knows how much it really was. */
export const hasTimePassed = (since: number, milliseconds: number) => Math.abs(Date.now() - since) >= milliseconds
