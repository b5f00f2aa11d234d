// Requests for visiting another player's restaurant, and for everything that the player does there.
#pragma once
#include "api/visits.h"
#include "requests/net_sender.h"

namespace game {

struct P_ArticleBean;

namespace NetSender {

// ---- the current visit, or the last one
inline int currVisitType = VISIT_FOLLOW, currVisitUserId = 0;
inline int64_t visitFriendTime = 0;
inline bool isFromFamily = false;  // whether the visit began in the village and ends there
inline bool isVisitRandom = false;
inline int getFriendshipSum = 0, getcoinsSum = 0;  // how often friendship and coins were collected in this visit

// ---- visit_requests.cpp: help
void sendUploadHandle(int visitId, const List<Ref<HandleAction>>& actions, int kitchenLimit, int staffLimit);
void sendClearHandle();                                    // for scripts; forgets the help that the player has received
void sendGetFriendValue(int friendId, int type, int num);  // for scripts
void sendAddFriendshipValue(int type);                     // for scripts

// ---- gesture_requests.cpp. A "PK" is a duel of two restaurants, a "hongbao" a red packet
void sendRateUser(int visitId, bool like, callbackInt callInt);
void sendPK(bool win);
void sendSendFlower(int friendId, const Ref<P_ArticleBean>& bean, bool free, callbackInt callInt);
void sendSendGiftToFriend(const List<Ref<RewardBean>>& beans, int friendUserId, const std::string& content,
                          const Array<byte>& voiceMsg, bool containsVoiceMsg, const Ref<Mail>& mail,
                          callbackInt callInt);
void sendGiveHongbao(int targetUserId, const Ref<PomItem>& item, callbackInt callInt);

}  // namespace NetSender

namespace Visits {

// The owner of the visited restaurant; null at home. A reply can arrive after the visit, so its handler must keep the
// host for whom the request was sent.
inline Ref<UserBean> host() { return BeanInstance::getInstance()->visitBean; }

}  // namespace Visits

}  // namespace game
