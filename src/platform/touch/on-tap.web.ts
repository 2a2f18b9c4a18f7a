import type * as native from './on-tap'

export const onTap: typeof native.onTap = (act) => ({ onClick: act }) as object
