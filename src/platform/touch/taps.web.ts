import type * as native from './taps'

export const getTapProps: typeof native.getTapProps = (act) => ({ onClick: act }) as object
