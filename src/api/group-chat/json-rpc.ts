import type { RpcRequest, RpcResponse } from '@/api/rest/records'

export const JSONRPCVersion = '2.0'

export enum JSONRPCErrorCode {
  ParseError = -32700,
  InvalidRequest = -32600,
  MethodNotFound = -32601,
  InvalidParams = -32602,
  InternalError = -32603,
}

/** The methods of the group-chat service. Some methods are called through the socket, and some with REST requests. */
export enum JSONRPCMethods {
  Authorize = 'users.signIn',
  AddMembers = 'groups.addMembers',
  GetGroup = 'groups.get',
  SetSeenMessage = 'groups.setSeenMessageNumber',
  GetGroupMembers = 'groups.membersSearch',
  GetMemberGroups = 'groups.searchByMemberId',
  GetMyGroups = 'groups.searchPersonal',
  SendTyping = 'groups.sendTyping',
  GetMessages = 'messages.searchPersonal',
  UpdateMessages = 'messages.update',
  RemoveMessages = 'messages.removeMany',
  SendMessage = 'messages.create',
  GetReactions = 'reactions.searchAll',
  AddReaction = 'messages.addReaction',
  RemoveMember = 'groups.removeMember',
}

export enum JSONRPCEvents {
  MessageCreated = 'event.messages.created',
  MessageUpdated = 'event.messages.updated',
  MessageRemoved = 'event.messages.removed',
  ReactionCreated = 'event.messages.reaction.created',
  GroupTyping = 'event.groups.typing',
  MemberAdded = 'event.groups.member.added',
  MemberRemoved = 'event.groups.member.removed',
  GroupRemoved = 'event.groups.removed',
}

/** A server event about one of the user's groups. The type of the event decides which other `params` exist. */
export interface GCEventFrame {
  method: 'event'
  params: { event: JSONRPCEvents } & Record<string, unknown>
}

/** In ms. A request without a response fails after this time. */
const TIME_LIMIT = 30_000

interface ClientOptions {
  /** Throws if the request can't be sent. */
  send: (request: RpcRequest) => void
  createId: () => string
  onTimeout?: (sentAt: number) => void
}

/** Sends JSON-RPC requests through a socket, and matches each response to its request. */
export class JSONRPCClient {
  private readonly pending = new Map<string, (answer: RpcResponse) => void>()

  constructor(private readonly options: ClientOptions) {}

  async request<Result>(method: JSONRPCMethods, params: object): Promise<Result> {
    const id = this.options.createId()
    const answer = await this.requestAdvanced({ jsonrpc: JSONRPCVersion, method, params, id })
    const hasResult = answer.result !== undefined
    if (hasResult && !answer.error) return answer.result as Result
    throw new Error(answer.error && !hasResult ? answer.error.message : 'An unexpected error occurred')
  }

  /**
   * Sends a request, and resolves with the response. Never rejects. After a failure or a timeout, the response has an
   * `error`.
   */
  requestAdvanced(request: RpcRequest) {
    return new Promise<RpcResponse>((resolve) => {
      const sentAt = Date.now()
      const timer = setTimeout(() => {
        this.fail(request.id, 'Timeout')
        this.options.onTimeout?.(sentAt)
      }, TIME_LIMIT)
      this.pending.set(request.id, (answer) => {
        clearTimeout(timer)
        this.pending.delete(request.id)
        resolve(answer)
      })
      try {
        this.options.send(request)
      } catch (error) {
        this.fail(request.id, (error instanceof Error && error.message) || 'Failed to send a request')
      }
    })
  }

  receive(answer: RpcResponse) {
    this.pending.get(answer.id)?.(answer)
  }

  rejectAllPendingRequests(message: string) {
    for (const id of [...this.pending.keys()]) this.fail(id, message)
  }

  private fail(id: string, message: string) {
    this.receive({ id, error: { code: 0, message } })
  }
}
