export const shop = {
  store: 'store',
  coins: 'coins',
  leaves: 'leaves',
  outfits: 'outfits',
  owned: 'owned',
  deal: 'deal',
  'most-popular': 'most popular',

  // After buying
  'new-skin-congrats-title': 'new item unlocked',
  'new-treat-congrats-title': 'new item added',
  'new-treats-congrats-title': 'new items added',
  'new-customizations-congrats-title': 'new items unlocked',
  'superpowers-added': 'superpowers added',
  'leaves-added': 'leaves\nadded',
  'try-it-now': 'Try it now',
  oops: 'oops...',
  'need-purchase-coins': 'You need to purchase\nmore coins first',
  'need-purchase-leaves': 'You need to purchase\nmore leaves first',
  'buy-leaves': 'Buy leaves',

  // Superpowers; boosts are called spotlights, invites opening lines
  boosts: 'spotlights',
  'boosts-description': 'Become the star of this show: have five times more people see your profile.',
  'boosts-benefits': '+500% visibility',
  'my-boosts': 'Spotlights',
  'my-boosts-description': '5X more people will see your profile',
  'buy-boost': 'Buy spotlight',
  'turn-on-booster': 'Turn it on',
  'boost-is-active': 'Your spotlight is Active',
  'boost-is-active-description': 'More people see your profile right now',
  superlikes: 'Superlikes',
  'superlikes-description': 'Supercharge your like: chances are way higher when you superlike!',
  'superlikes-benefits': '+200% response rate',
  'my-superlikes': 'Superlikes',
  'my-superlikes-description': '10X more responses when superliked',
  'buy-superlike': 'Buy superlike',
  invites: 'opening lines',
  'invites-description': 'When you’re sure about your game: send a message\nwithout becoming mutuals first.',
  'invites-benefits': '+300% faster reply',
  'my-invites': 'Opening lines',
  'my-invites-description': 'Send a message without matching first',
  'buy-invite': 'Buy opening line',
  'you-have-count': 'you have {0}',
  'one-more': 'One more',
  'one-less': 'One less',
  'another-powers': 'more superpowers\ncoming soon...',

  // Daily gifts
  'daily-rewards': 'DAILY REWARDS',
  mine: 'mine',
  day: 'day',
  surprise: 'surprise',
  'missed-placeholder': 'missed\nmissed\nmissed\nmissed\nmissed\nmissed',
  'new-gift-tomorrow': 'Come back tomorrow and get new gifts',

  // Cart
  'bundle-maker': 'Bundle maker',
  'one-item': '1 item',
  'count-items': '{0} items',
  'remove-from-cart': 'Take off: {0}',
  'total-to-pay': 'Total coins to pay:',
  'discount-was-applied': '{0}% was applied',
  'discount-percent-off': '{0}% OFF',
  'discount-description': 'When you pick {0} items from\ndifferent categories',

  'about-the-charity': 'About the charity',
  // Charity; a picture of the sticker stands between the two parts
  // biome-ignore lint/suspicious/noTemplateCurlyInString: dollar signs before placeholders
  'amount-of-amount': '${0} of ${1}',
  'pride-donation-info-part-1': 'Help the charity: collect the items with this sticker ',
  'pride-donation-info-part-2':
    '\n\nFor each of these outfits that you collect, TOVRA gives $1 to the charity.\n\nFrom June 1 to June 30.',
  'pride-donation-info-2':
    'The charity stands by LGBTQ+ people. It gives them a safe place to talk, someone to turn to and a community to be part of.\n\nThank you for helping!',
  'item-for-pride-activity': '*This item is selected for the special Pride activity',
  'thank-for-pride-activity': 'Thank you for participating in the special Pride activity!',
} as const
