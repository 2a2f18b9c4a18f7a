import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getMediaUrl, userPhotoPath } from '@/api/media'
import { MessageRow } from '@/chat/components/message-row/message-row'
import type { MessageActions, MessageBody, ShownMessage } from '@/chat/components/message-row-props'
import { MessageReactionType } from '@/core/enums'
import { getServerDomain } from '@/core/hosts'
import { DesignOverviewSection } from './design-overview-section'

const photo = (aspectRatio: number | undefined, size: string, basename = 'p102a') => {
  const addressOf = (end: string) => getMediaUrl(userPhotoPath('20000000102', basename) + end)
  return {
    aspectRatio,
    preview: addressOf(size),
    addressAt: (width: number, height: number) => addressOf(`.${width}x${height}`),
  }
}
const text = (words: string): MessageBody => ({ kind: 'text', text: words })

const bodies: Record<string, MessageBody> = {
  short: text('Ok'),
  sentence: text('So, which lasagna are you? The corner piece, crispy, but worth it, or the soft middle?'),
  emoji: text('😂😂👩‍👩‍👧‍👦🔥'),
  link: text('It begins at seven: https://example.org/a-very-long-address/that-does-not-fit?into=one&line=3. Come!'),
  word: text('A'.repeat(90)),
  long: text('All work and no play makes Jack a dull boy. '.repeat(46)),
  photo: { kind: 'photo', picture: photo(0.75, '.160x120'), viewer: {} },
  'wide photo': { kind: 'photo', picture: photo(4, '.400x100'), viewer: {} },
  'high photo': { kind: 'photo', picture: photo(0.1, '.40x400'), viewer: {} },
  'unknown proportions': { kind: 'photo', picture: photo(undefined, '.200x300'), viewer: {} },
  'lost photo': { kind: 'photo', picture: photo(1.5, '.300x200', 'lost'), viewer: {} },
  video: { kind: 'video', picture: photo(0.56, '.180x320'), viewer: {} },
  gif: { kind: 'gif', address: `http://gifs.${getServerDomain()}/media/cat-face/downsized.gif` },
  sticker: { kind: 'sticker', sticker: 'cartoon/fox.png' },
  'animated sticker': { kind: 'sticker', sticker: 'rainbow/heartbeat.json' },
  icebreaker: { kind: 'icebreaker', text: 'What would your totem order for breakfast?' },
  support: {
    kind: 'support',
    text: 'Your photo looks great. Would you like more people to see it?',
    action: { text: 'Get a spotlight', uri: '/boost' },
  },
}

const { redHeart, backhandPointing } = MessageReactionType
const states: Record<string, Partial<ShownMessage>> = {
  edited: { isEdited: true },
  laughed: { reaction: redHeart },
  pointed: { reaction: backhandPointing },
  failed: { delivery: 'failed' },
  sending: { delivery: 'sending', uploadProgress: { loaded: 1_400_000, total: 3_200_000 } },
  answering: { quote: { author: 'Ben', line: 'What are you cooking tonight?' } },
  'answering a photo': { quote: { author: 'Ben', line: 'Photo', picture: photo(1, '.64x64').preview } },
  'answering a sticker': { quote: { author: 'Ben', line: 'Sticker', sticker: 'cartoon/fox.png' } },
  'answering what is gone': { quote: { line: 'Deleted message' } },
  'in a group': { sender: { name: 'Maya' }, ground: ['#BDE0FE', '#FFFBDA'] },
  'own in a group': { ground: ['#A368FF', '#2D35F5'] },
}
const shownAs: Record<string, string[]> = {
  photo: ['sending', 'failed', 'laughed', 'in a group'],
  video: ['sending'],
  short: Object.keys(states),
  sentence: ['edited', 'failed', 'answering', 'laughed', 'in a group', 'own in a group'],
  icebreaker: ['failed'],
}

const isOnItsWay = (state?: string) => state === 'sending' || state === 'failed'

const messageOf = (name: string, isOwn: boolean, state?: string): ShownMessage => ({
  key: `${name}-${isOwn}-${state}`,
  isOwn,
  timestamp: 0,
  body: bodies[name] ?? text(name),
  delivery: 'sent',
  isEdited: false,
  ...(state && states[state]),
})

/** An example of a message. Its actions, such as editing, change only this example. */
const Example = ({ first }: { first: ShownMessage }) => {
  const [message, setMessage] = useState<ShownMessage | undefined>(first)
  const [actions] = useState((): MessageActions => {
    const change = (fields: Partial<ShownMessage>) => setMessage((held) => held && { ...held, ...fields })
    return {
      reply: () => change({ quote: { author: 'You', line: 'answered' } }),
      edit: () => change({ isEdited: true }),
      resend: () => change({ delivery: 'sent' }),
      remove: () => setMessage(undefined),
      react: first.sender ? undefined : (_, reaction) => change({ reaction }),
      closeKeyboard: () => () => {},
    }
  })
  if (!message) return null
  return (
    <View style={message.body.kind === 'icebreaker' ? styles.middle : message.isOwn ? styles.right : styles.left}>
      <MessageRow message={message} isLastOfRun actions={actions} />
    </View>
  )
}

/** Examples of most kinds of messages, both sent and received. */
export const ChatMessagesPage = () =>
  Object.keys(bodies).map((name) => (
    <DesignOverviewSection key={name} title={name}>
      <View style={styles.examples}>
        {[undefined, ...(shownAs[name] ?? [])].flatMap((state) =>
          [false, true]
            .filter((isOwn) => state !== (isOwn ? 'in a group' : 'own in a group') && (isOwn || !isOnItsWay(state)))
            .map((isOwn) => <Example key={`${state}${isOwn}`} first={messageOf(name, isOwn, state)} />),
        )}
      </View>
    </DesignOverviewSection>
  ))

const styles = StyleSheet.create({
  examples: { gap: 6, width: '100%' },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  middle: { alignItems: 'center' },
})
