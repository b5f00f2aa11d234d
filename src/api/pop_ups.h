// What comes up by itself or under the finger: rewards, new levels, banners, bubbles, touch effects.
#pragma once
#include "api/callback.h"

namespace game {

class ClickDragShow;
class Component;
class LevelUpInteface;
class Node;
class NotifyMessage;
class ThingUnlockDialog;
struct LevelUpPoolDat;
struct NotifyMessage_Data;
struct PomTaskAchievement;
struct RewardBean;
struct RewardDialogLoopDat;
struct StaffBean;
struct ThingUnlockDialogLoopDat;
struct UnseenReward;

namespace UIHelp {

// ---- rewards; the forms with a list wait their turn
void showReward(const List<Ref<RewardBean>>& reward, const std::string& title);
void showReward(const List<Ref<RewardBean>>& reward, callbackInt callInt, const std::string& title);
void showReward(const Ref<RewardDialogLoopDat>& poolDat);
void showShowReward(const Ref<RewardDialogLoopDat>& poolDat, const std::string& title);
Ref<UnseenReward> showRewardIfCutShort(const Ref<RewardBean>& reward, Component* show);  // `isBeingRevealed`

// ---- a new level; the forms with a number wait their turn
LevelUpInteface* showLevelUp(const Ref<LevelUpPoolDat>& waiting);
void showLevelUp(const List<Ref<RewardBean>>& list, int lv);
void showUnlockThing(int level);
ThingUnlockDialog* showUnlockThing(const Ref<ThingUnlockDialogLoopDat>& waiting);

// ---- banners
NotifyMessage* showNotifyMessage(const Ref<NotifyMessage_Data>& data);

// ---- descriptions, beside the node that is held
void showPlayerPushShow(const Ref<RewardBean>& bean, Node* obj, bool isUseImg);
void showPlayerPushShow(int id, Node* obj, bool isUseImg, const Ref<StaffBean>& staffBean);
void showPlayerPushShowTheme(int id, Node* obj);

// ---- under the finger
void showClickDown(float x, float y);
ClickDragShow* showClickDrag(float x, float y);

}  // namespace UIHelp

// They wait their turn and slide down from the top edge; `NotifyMessage` has these under the same names.
namespace Banners {

void showNotifyNoIcon(const std::string& content);
void showAchieveNotify(const Ref<PomTaskAchievement>& achieveTask);

}  // namespace Banners

}  // namespace game
