import type { GroupMessageReport } from '@/api/rest/records'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { oneAtATime, perKey, type Work } from '@/core/work'
import { actionPayloadKeyOf } from '../action-payload-key'
import type { GroupChatsDeps } from '../group-chats-deps'

/** `senderId`: the person's id in the application. */
export const { action: reportMessageAction } = createUseCase(
  'group-chats.report-message',
  perKey(
    actionPayloadKeyOf,
    oneAtATime,
  )(({ options: _, ...report }: GroupMessageReport & ActionOptions, { deps, request }: Work<GroupChatsDeps>) =>
    request(() => deps.apiReportMessage(report)),
  ),
)
