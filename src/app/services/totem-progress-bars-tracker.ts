import { filter } from 'rxjs'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { createService } from '@/core/create-service'
import { Session } from '@/core/session'

/** Reports how the totem is doing whenever its owner opens the application. */
export const TotemProgressBarsTracker = createService(() =>
  Session.active$.pipe(filter(Boolean)).subscribe(() => {
    const { appetite, communication, leisure } = context.currentUser.selectors.user.totem?.state ?? {}
    Annals.trackEvent(AnnalsEvents.TotemProgressBarsState, { appetite, communication, leisure })
  }),
)
