import { BehaviorSubject, distinctUntilChanged, map } from 'rxjs'
import { animateNextLayout } from '@/platform/lists/animate-next-layout'

/** A text that couldn't be sent. */
interface Lost {
  text: string
  replyKey?: string
  sentAt: number
}

interface CompositionState {
  text: string
  /** The key of the message that the user replies to. Undefined during an edit. */
  replyKey?: string
  /** The key of the message that the user edits. Undefined during a reply. */
  editKey?: string
  /** Whether the panel with GIFs and stickers is open. It replaces the keyboard. */
  isPanelOpen: boolean
  /** The text that was in the field before a reply or an edit. It returns to the field afterwards. */
  waiting: string
  /** Texts that are being sent. Only used in groups. */
  leaving: readonly string[]
  /** Texts that couldn't be sent and are in `text` or `waiting` again. Emptied when the user changes or sends them. */
  returned: readonly Lost[]
}

/** The mounted text field of a chat. */
interface Field {
  view?: unknown
  isFocused: () => boolean
  focus: () => void
  blur: () => void
}

export type MessageComposition = ReturnType<typeof createMessageComposition>

const joined = (...parts: string[]) => parts.filter((part) => part.trim()).join('\n')

/** The text that the user hasn't sent yet. Doesn't include the text of an edited message. */
const unsentIn = ({ text, editKey, waiting }: CompositionState) => joined(waiting, editKey === undefined ? text : '')

const textOf = (returned: readonly Lost[]) => joined(...returned.map(({ text }) => text))
const beginsWith = (text: string, returned: readonly Lost[]) =>
  returned.length > 0 && `${text}\n`.startsWith(`${textOf(returned)}\n`)

/** Inserts an unsent text before newer text. Unsent texts stay in the order of sending until the user changes them. */
const withLost = (text: string, lost: Lost, before: readonly Lost[]) => {
  const others = beginsWith(text, before) ? before : []
  const since = text.slice(textOf(others).length).replace(/^\n/, '')
  const returned = [...others, lost].sort((one, other) => one.sentAt - other.sentAt)
  return { returned, text: joined(textOf(returned), since) }
}

/** Creates the state of a chat's message field. It has several streams, so that a change rerenders few components. */
export const createMessageComposition = (draft = '') => {
  const subject = new BehaviorSubject<CompositionState>({
    text: draft,
    isPanelOpen: false,
    waiting: '',
    leaving: [],
    returned: [],
  })
  const follow = <Value>(read: (state: CompositionState) => Value) => subject.pipe(map(read), distinctUntilChanged())
  const change = (fields: Partial<CompositionState>) => {
    const { returned, ...next } = { ...subject.value, ...fields }
    const areLeft = beginsWith(next.text, returned) || beginsWith(next.waiting, returned)
    subject.next({ ...next, returned: areLeft ? returned : [] })
  }
  const field: { current: Field | null } = { current: null }

  const unsent = () => unsentIn(subject.value)

  const movePanel = (isPanelOpen: boolean) => {
    if (isPanelOpen === subject.value.isPanelOpen) return
    animateNextLayout()
    change({ isPanelOpen })
  }

  return {
    get now(): Readonly<CompositionState> {
      return subject.value
    },
    text$: follow((state) => state.text),
    isEmpty$: follow((state) => state.text === ''),
    replyKey$: follow((state) => state.replyKey),
    editKey$: follow((state) => state.editKey),
    isPanelOpen$: follow((state) => state.isPanelOpen),
    /** The text to restore after the next launch: unsent text and, in groups, texts that are being sent. */
    draft$: follow((state) => joined(...state.leaving, unsentIn(state))),
    /** The text field of the chat. Set by the component that renders it. */
    field,

    write: (text: string) => change({ text }),
    reply(replyKey: string) {
      change({ replyKey, editKey: undefined, text: '', waiting: unsent() })
      field.current?.focus()
    },
    edit(editKey: string, text: string) {
      change({ editKey, replyKey: undefined, text, waiting: unsent() })
      field.current?.focus()
    },
    /** Cancels a reply or an edit. The text of a reply stays in the field. */
    stopAction() {
      const { text, editKey, waiting } = subject.value
      const isAnswer = editKey === undefined && text !== ''
      change({ replyKey: undefined, editKey: undefined, ...(!isAnswer && { text: waiting, waiting: '' }) })
    },
    /**
     * Call this when the text is being sent. Empties the field, or restores the text from before a reply or an edit.
     */
    finish: () => change({ replyKey: undefined, editKey: undefined, text: subject.value.waiting, waiting: '' }),
    /** Keeps a text in `draft$` until sending has ended. Groups need this, because they don't store unsent messages. */
    async keepWhile(sending: Promise<unknown>, text: string) {
      change({ leaving: [...subject.value.leaving, text] })
      await sending
      const { leaving } = subject.value
      change({ leaving: leaving.toSpliced(leaving.indexOf(text), 1) })
    },
    /**
     * Call this if a text couldn't be sent. Puts the text back into the field, or into `waiting` if the user has begun
     * another reply or an edit.
     */
    giveBack(lost: Lost) {
      const { text, replyKey, editKey, waiting, returned: before } = subject.value
      const isInUse = editKey !== undefined || (replyKey !== undefined && !beginsWith(text, before))
      const { returned, text: unsent } = withLost(isInUse ? waiting : text, lost, before)
      if (isInUse) change({ returned, waiting: unsent })
      else change({ returned, text: unsent, replyKey: text ? replyKey : lost.replyKey })
    },
    /** Call this when the chat closes. Cancels a reply or an edit, and keeps unsent text. */
    rest: () => change({ replyKey: undefined, editKey: undefined, text: unsent(), waiting: '', isPanelOpen: false }),

    togglePanel() {
      field.current?.blur()
      movePanel(!subject.value.isPanelOpen)
    },
    closePanel: () => movePanel(false),
  }
}
