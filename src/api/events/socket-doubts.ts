import { filter, merge } from 'rxjs'
import { cameBack$ } from '@/core/in-front'
import { networkChanged$ } from '@/core/network-changed'

/** Moments to begin anew: on another network, or back in front of the user while there is reason for doubt. */
export const socketDoubts$ = (isDoubtful: () => boolean) => merge(networkChanged$, cameBack$.pipe(filter(isDoubtful)))
