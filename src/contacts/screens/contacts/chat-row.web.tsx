import type { CSSProperties, PointerEvent } from 'react'
import { UserPhoto } from '@/components/photo/user-photo'
import { UnreadBadge } from '@/contacts/components/unread-badge'
import { Icon } from '@/platform/views/icon'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamily, brandFontFamilySemibold, colors, palette, scaleSize } from '@/resources/theme'
import type * as native from './chat-row'
import { CHAT_ROW_PHOTO_SIZE, CONTACTS_LIST_ITEM_MARGIN_LEFT, ITEM_HEIGHT } from './row-layout'

/** This row uses plain HTML elements, because React Native's views are too slow for lists of thousands of chats. */
export const ChatRow: typeof native.ChatRow = (props) => {
  const { user, name, isVerified, text, unread = 0, isYourTurn, pill, ring, onPress } = props

  return (
    <button
      type="button"
      onClick={onPress}
      onPointerDown={highlight}
      onPointerUp={endHighlight}
      onPointerCancel={endHighlight}
      onPointerOut={endHighlight}
      style={styles.row}
    >
      <UserPhoto user={user} width={CHAT_ROW_PHOTO_SIZE} />
      {unread > 0 && (
        <span style={styles.badge}>
          <UnreadBadge unreadCount={unread} maxValue={9} />
        </span>
      )}
      <span style={styles.texts}>
        <span style={styles.title}>
          <span dir="auto" style={styles.name}>
            {name}
          </span>
          {isVerified && verifiedMark}
          {isYourTurn && <span style={styles.yourTurn}>{strings['your-turn']}</span>}
          {pill}
        </span>
        <span dir="auto" style={styles.text}>
          {text}
        </span>
      </span>
      {ring}
    </button>
  )
}

const highlight = ({ currentTarget }: PointerEvent<HTMLElement>) => {
  currentTarget.style.backgroundColor = palette.blueChalk
}
const endHighlight = ({ currentTarget }: PointerEvent<HTMLElement>) => {
  currentTarget.style.backgroundColor = 'transparent'
}

const px = (size: number) => `${scaleSize(size)}px`

const styles = {
  row: {
    alignItems: 'center',
    backgroundColor: 'transparent',
    border: 0,
    cursor: 'pointer',
    display: 'flex',
    height: ITEM_HEIGHT,
    padding: `0 ${px(14)} 0 ${CONTACTS_LIST_ITEM_MARGIN_LEFT}px`,
    textAlign: 'start',
    touchAction: 'manipulation',
    userSelect: 'none',
  },
  badge: {
    alignItems: 'flex-end',
    bottom: (ITEM_HEIGHT - CHAT_ROW_PHOTO_SIZE) / 2 - scaleSize(2),
    display: 'flex',
    flexDirection: 'column',
    left: CONTACTS_LIST_ITEM_MARGIN_LEFT,
    position: 'absolute',
    width: CHAT_ROW_PHOTO_SIZE + scaleSize(4),
  },
  texts: { flex: 1, marginLeft: px(12), minWidth: 0 },
  title: { alignItems: 'center', display: 'flex', gap: px(8) },
  name: {
    color: colors.text,
    font: `${px(16)}/${px(22)} ${brandFontFamilySemibold}`,
    minWidth: 0, // lets a long name shrink, so that it doesn't push other elements out of the row
    overflow: 'clip',
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
  },
  verified: { height: scaleSize(16), marginLeft: -scaleSize(3), position: 'static', width: scaleSize(16) },
  yourTurn: {
    backgroundColor: palette.blueChalk,
    borderRadius: px(10),
    color: palette.daisyBush,
    flexShrink: 0,
    font: `${px(11)}/${px(20)} ${brandFontFamilySemibold}`,
    marginLeft: 'auto',
    padding: `0 ${px(8)}`,
  },
  text: {
    color: colors.secondaryText,
    display: '-webkit-box',
    font: `${px(14)}/${px(18)} ${brandFontFamily}`,
    overflow: 'clip',
    overflowWrap: 'break-word',
    WebkitBoxOrient: 'vertical',
    WebkitLineClamp: 2,
    whiteSpace: 'pre-wrap',
  },
} satisfies Record<string, CSSProperties>

/** All rows share this element, so that scrolling doesn't render it again. */
const verifiedMark = <Icon source={images.verifiedIcon} style={styles.verified} />
