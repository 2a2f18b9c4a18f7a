import { defer, firstValueFrom, retry } from 'rxjs'

const RETRY_AFTER = 2000

/** Browsers fetch a part of the application over the network. Without one it waits, in place of failing for good. */
export const loadCode = <Code>(load: () => Promise<Code>) =>
  firstValueFrom(defer(load).pipe(retry({ delay: RETRY_AFTER })))
