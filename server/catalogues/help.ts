interface HelpPage {
  title: string
  text: string
  /** The button at the end of the page. It opens the screen at `uri`. */
  action?: { uri: string; text: string }
}

const page = (title: string, paragraphs: string[], text?: string, uri?: string): HelpPage => {
  return { title, text: paragraphs.join('\n\n'), ...(text && uri && { action: { uri, text } }) }
}

/** The help pages, by category and page id. The application needs the category "Totems", so keep its name. */
const categories: Record<string, Record<string, HelpPage>> = {
  'First steps': {
    'how-it-works': page(
      'How does this work?',
      [
        'You meet people by personality, not only by face. The quiz gave you a totem, and everybody else has one too. Swipe right on those you would like to know, left on those you would not.',
        'If somebody likes you back, it is a match, and you can write to each other for free.',
      ],
      'Meet people',
      '/view-feed',
    ),
    'good-profile': page(
      'What makes a good profile?',
      [
        'A photo where we can see your face, a second one where you do something you love, and two honest sentences. That is all.',
        'Skip the group photo. Nobody wants to play “guess who”.',
      ],
      'Edit my profile',
      '/profilesettings',
    ),
    'who-is-it': page(
      'Who is the creature in the middle?',
      ['Your totem. The quiz has found it for you, and it has moved in. It is kind, but it does get hungry.'],
      'More about totems',
      '/faq-totems',
    ),
    badges: page(
      'What are badges for?',
      [
        'For showing off, mostly. You earn them along the way: with your first match, your first hundred messages, your ten thousandth swipe.',
        'Pick your three favorites, and everybody sees them on your profile.',
      ],
      'See my badges',
      '/badges',
    ),
  },
  Totems: {
    'what-is-a-totem': page('What is a totem?', [
      'A small creature with your kind of personality. There are twelve of them, and the quiz finds out which one is yours.',
      'It lives in your totem tab, likes snacks, and tells others more about you than your star sign does.',
    ]),
    'perfect-match': page(
      'What is a perfect match?',
      [
        'Every totem has one other totem that it gets along with best. Meet somebody who has it, and now and then your match is a perfect one.',
        'Be quick: a perfect match without a message is gone after 12 hours.',
      ],
      'See my matches',
      '/matches',
    ),
    'totem-needs': page(
      'Why is my totem sad?',
      [
        'It may be hungry, bored or lonely. The three bars in the totem tab say which. Food, fun and a good talk bring them up again.',
        'Do not worry if you were away for a while. Totems sulk, but they always forgive.',
      ],
      'Get treats',
      '/shop',
    ),
    'totem-looks': page(
      'Can I change how my totem looks?',
      [
        'Yes! There are skins, eyes, accessories and whole rooms. Some are free, the others cost coins, and several items together are cheaper.',
        'Deep inside it stays the same totem.',
      ],
      'Go shopping',
      '/shop',
    ),
    'other-totem': page('I got the wrong totem!', [
      'Are you sure? Ask a friend first. They usually laugh and say “no, that is you”.',
      'If you still disagree, take the quiz again and answer as you are on a Tuesday, not as you would like to be on a stage.',
    ]),
  },
  'Chats and matches': {
    invites: page(
      'What are invites?',
      [
        'Writing to a match costs nothing. To write to somebody who has not liked you yet, you use one invite. It opens three messages, so make them count.',
        'As soon as they answer, you can both write as much as you like.',
      ],
      'Get invites',
      '/shop',
    ),
    superlikes: page(
      'What does a superlike do?',
      ['A like says “hi”. A superlike says it with a marching band. The other person sees at once that you mean it.'],
      'Get superlikes',
      '/shop',
    ),
    icebreakers: page(
      'I never know what to write',
      [
        'You are in good company. Open a chat and press the small button in the text field: there is a question for every mood.',
        'It also helps to ask about something on their profile. People like to be read.',
      ],
      'Open my chats',
      '/chats',
    ),
    'lost-match': page('Where did my match go?', [
      'Either it was a perfect match and nobody wrote within 12 hours, or the other person has left or ended the match.',
      'It happens to all of us. It says nothing about you.',
    ]),
  },
  'Coins and leaves': {
    'what-are-coins': page(
      'What are coins and leaves?',
      [
        'Coins buy outfits, invites, superlikes and boosts. Leaves buy treats for your totem, and you get leaves for coins.',
        'You earn coins with tasks, and there is a gift waiting in the shop every day.',
      ],
      'Open the shop',
      '/shop',
    ),
    boosts: page(
      'What is a boost?',
      ['For one day your profile is shown to more people. Put your best photo first, then press the button.'],
      'Get a boost',
      '/shop',
    ),
    'missing-purchase': page(
      'I bought something and it is not there',
      ['Close the application and open it again: most things turn up then. If not, write to us, and we will find it.'],
      'Write to us',
      '/support',
    ),
  },
  'My account': {
    'verify-email': page(
      'How do I confirm my e-mail address?',
      ['We have sent you a link. Not there? Look between the newsletters, or let us send it again.'],
      'Send the link again',
      '/verifyacc',
    ),
    'change-email': page(
      'I have a new e-mail address',
      ['Congratulations! Tell us, and confirm it with the link that we send there.'],
      'Change my address',
      '/changeemail',
    ),
    'change-password': page(
      'How do I change my password?',
      ['Choose a long one that you use nowhere else. Every other device is signed out then, only this one stays.'],
      'Change my password',
      '/changepass',
    ),
    'delete-account': page(
      'I want to take a break, or leave',
      [
        'You can hide your profile for a while. Nobody new will see you, and your chats stay as they are.',
        'You can also delete your account for good. Then everything is gone, and we cannot bring it back. We would miss you.',
      ],
      'Hide or delete',
      '/deleteacc',
    ),
  },
  Safety: {
    'bad-behavior': page(
      'Somebody behaves badly',
      [
        'Report them from their profile or from the chat. We look at every report, and they never learn who sent it. You can also block them: then you no longer see each other.',
        'If you are in danger, call the police first, then us.',
      ],
      'Write to us',
      '/support',
    ),
    'first-meeting': page('Meeting for the first time', [
      'Meet where other people are, in daylight if you can. Tell a friend where you are going, and get there and home on your own.',
      'Never send money to somebody you have not met, however good the story is.',
    ]),
  },
}

export const helpCategories = {
  faq: {
    title: 'How can we help?',
    items: Object.entries(categories).map(([title, pages]) => ({
      title,
      items: Object.entries(pages).map(([pageId, { title }]) => ({ title, 'page-id': pageId })),
    })),
  },
}

const pagesById = new Map(Object.values(categories).flatMap((pages) => Object.entries(pages)))

export const getHelpPage = (pageId: string): HelpPage | undefined => pagesById.get(pageId)
