type Rarity = 'common' | 'uncommon' | 'rare'

export interface BadgeConfig {
  badgeId: string
  name: string
  taskText: string
  imageUrl: string
  type: Rarity
  count: number
}

const badge = (badgeId: string, name: string, taskText: string, type: Rarity, count: number): BadgeConfig => {
  return { badgeId, name, taskText, imageUrl: '', type, count }
}

/** All badges, without the URLs of their pictures, which the server adds. */
export const badges: readonly BadgeConfig[] = [
  badge('upload3media-nowYouSeeMe', 'Now You See Me', 'Upload 3 photos or videos', 'common', 3),
  badge('earn100xp-zerotoHundred', 'Zero to Hundred', 'Earn 100 xp', 'common', 100),
  badge('get1match-firstSpark', 'First Spark', 'Match with someone', 'common', 1),
  badge('unlock1totem-shapeShifter', 'Shape Shifter', 'Unlock a new totem', 'common', 1),
  badge('get10likes-risingStar', 'Rising Star', 'Get 10 likes', 'common', 10),
  badge('earn200coins-golddiggerJr', 'Golddigger Jr', 'Earn 200 coins', 'common', 200),
  badge('complete10tasks-taskBunny', 'Task Bunny', 'Complete your first 10 tasks', 'common', 10),
  badge('earn5badges-badgerJr', 'Badger Jr', 'Collect 5 badges', 'common', 5),
  badge('update1Totem-faceshopping', 'Faceshopping', 'Customize your totem', 'common', 1),
  badge('use3superpower-hocusPocus', 'Hocus Pocus', 'User 3 superpowers', 'common', 3),
  badge('verifyProfile-blueCheckRoyalty', 'Blue Check Royalty', 'Verify your profile via photo', 'common', 5),
  badge('upload5video-superstar', 'Superstar', 'Upload 5 videos', 'common', 5),
  badge('get10matchers-tenTimesCharm', "Ten Time's the Charm", 'Match with 10 people', 'common', 10),
  badge('complete40tasks-taskMaster', 'Task Master', 'Complete your first 40 tasks', 'common', 40),
  badge('swipe25-justStarting', 'Just Starting', 'Do your first 25 swipes', 'common', 25),
  badge('swipe500-swipeMachine', 'Swipe Machine', 'Do 500 swipes', 'common', 500),
  badge(
    'signin1pride-timeOfTheYear',
    "It's That Time of the Year",
    'Open the app on the first week of Pride Month',
    'common',
    1,
  ),
  badge('place1pridebadge-trueAlly', 'True Ally', 'Show off your Pride badge in your profile', 'common', 1),
  badge('pride1totem-outProud', 'Out & Proud', 'Wear your Pride outfit', 'common', 1),
  badge('send100messages-conversationStarter', 'Conversation Starter', 'Send 100 messages', 'common', 100),
  badge('send100emoji-emojiRevival', 'Emoji Revival', 'Send 100 emojis', 'uncommon', 100),
  badge('send500messages-messageMachine', 'Message Machine', 'Send 500 messages', 'uncommon', 500),
  badge('unlock5totem-anthropologistJr', 'Anthropologist Jr', 'Unlock 5 totems', 'uncommon', 5),
  badge('get50likes-crushOfTheDay', 'Crush of the Day', 'Get 50 likes', 'uncommon', 50),
  badge('earn666credits-coinsOfTheBeast', 'Coins of the Beast', 'Earn 666 coins', 'uncommon', 666),
  badge('earn1000xp-doneItAll', 'Done It All', 'Earn 1000 XP', 'uncommon', 1000),
  badge('achieve12totem-anthropologist', 'Anthropologist', 'Unlock all totems', 'common', 12),
  badge('collect15badges-falleristMuch', 'Fallerist Much', 'Collect 15 badges', 'uncommon', 15),
  badge('get100likes-heartbreaker', 'Heartbreaker', 'Get 100 likes', 'uncommon', 100),
  badge('get5superlikes-superLikeable', 'Super Likeable', 'Get 5 superlikes', 'uncommon', 5),
  badge('swipe1000-swipower', 'Swipower', 'Do 1,000 swipes', 'uncommon', 1000),
  badge('get100match-multiLove', 'Multi-Love', 'Get 100 matches', 'uncommon', 100),
  badge('earn1000coins-goldenPool', 'Golden Pool', 'Earn 1,000 coins', 'uncommon', 1000),
  badge('buy1000credits-makeItRain', 'Make It Rain', 'Buy 1,000 coins', 'uncommon', 1000),
  badge('send1000messages-convoCombo', 'Convo Combo', 'Send 1,000 messages', 'rare', 1000),
  badge('swipe5000-swipetastic', 'Swipetastic', 'Do 5,000 swipes', 'rare', 5000),
  badge('get500likes-ultimateCrush', 'Ultimate Crush', 'Get 500 likes', 'rare', 500),
  badge('complete70tasks-taskGenius', 'Task Genius', 'Complete 70 tasks', 'rare', 70),
  badge('get100superlikes-dreamlover', 'Dreamlover', 'Get 100 super likes', 'rare', 100),
  badge('swipe10000-swipezilla', 'Swipezilla', 'Do 10,000 swipes', 'rare', 10000),
]
