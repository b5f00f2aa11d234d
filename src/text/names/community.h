// Texts about other players: friends, visits, mail and chat.
#pragma once
#include "text/names/text_of.h"

namespace game {

// Follows, invitations and codes.
enum class FriendText {
  nobodyFound,
  followed,
  followsAreFull,
  unfollowed,
  deleted,
  noSuchCode,
  codeIsUsed,
  codeUsedBefore,
  ownCode,
  tooLateForCode,
  codeTaken,
  presentSent,
  done,
  endEditing,
  removeSeveral,
  invitedSoFar,
  enterCode = 19,
  levelIsAbove,
  edit,
  unfollow,
  follow,
  unblock,
  block,
  freeSlot,
  seenJustNow = 28,
  seenLongAgo,
  online,
  firstReward,
  levelReward,
  followCount,
  changeGroup
};
inline const Texts& listOf(FriendText) { return Lan::pomFriend; }

// Visits, borrowed girls, duels and blocked players.
enum class VisitText {
  mayFriendsGirlWork,
  ownRestaurant,
  followedAlready,
  chooseAGirl,
  noLoansLeft = 6,
  askedFriendAlready,
  loanTitle,
  loanRequest,
  requestSent,
  girlIsTaken,
  notThisGirl,
  boast,
  defiance,
  notNow,
  reallyBlock = 18,
  foughtAlready,
  noDuelsLeft
};
inline const Texts& listOf(VisitText) { return Lan::visitInfo; }

// Setting out for a visit, and bullet comments there.
enum class VisitorText {
  isOwnRestaurant = 0,
  isThereAlready = 1,
  bought = 100,
  bulletsShown = 200,
  bulletsHidden = 201,
  bulletsPrivate = 202,
  bulletsPublic = 203,
  catNeedsAHeart = 300
};
inline const TextRows& listOf(VisitorText) { return Lan::pomInfo; }

// The mailbox.
enum class MailText { calledOff, notUpdated, isGone, claimAll, agreeToAll, counterIsBusy, takingsWait, capacity };
inline const Texts& listOf(MailText) { return Lan::mailInfo; }

// A mail's buttons and hints.
enum class LetterText {
  receive = 300,
  discard = 301,
  agree = 302,
  decline = 303,
  confirm = 304,
  giveBack = 306,
  ignore = 308,
  look = 309,
  wishWithdrawn = 402,
  giftReturned = 403
};
inline const TextRows& listOf(LetterText) { return Lan::mail; }

enum class ChatText {
  recording = 3,
  voiceMessage = 4,
  tooShort = 5,
  offerIsOver = 200,
  buy = 201,
  hasJoined = 400,
  needsLevel = 401,
  publicTabs = 500,
  familyTabs = 600
};
inline const TextRows& listOf(ChatText) { return Lan::pomChat; }

enum class FlowerText {
  given,
  freeOnesAreGone,
  followFirst,
  give,
  bothGetFlowers,
  freeOnesLeft,
  buyForCrystals,
  buyForCoins,
  giveForFree
};
inline const Texts& listOf(FlowerText) { return Lan::flowerInfo; }

// Packs of presents. The names of their tabs are in the rows between.
enum class GiftText { chooseFirst = 10, groups = 100, firstTabs = 200, wasAdded = 1200, isFull = 1201 };
inline const TextRows& listOf(GiftText) { return Lan::sendGift; }

// The wishes of the wish tree. The names of their tabs are in the rows between.
enum class WishText { groups = 0, firstTabs = 100, losesPoints = 900, friendActions = 1100 };
inline const TextRows& listOf(WishText) { return Lan::wish; }

// A player's card, and the privileges of a VIP.
enum class ProfileText {
  vipStillNeeds = 502,
  toReachVip = 503,
  atTopVip = 505,
  vipPrivileges = 508,
  tapToPlay = 902,
  vipCard = 1300,
  vipRights = 2200
};
inline const TextRows& listOf(ProfileText) { return Lan::infos; }

}  // namespace game
