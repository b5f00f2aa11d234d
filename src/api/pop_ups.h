// Dialogs that appear by themselves or under the finger: rewards, new levels, banners, descriptions, touch effects.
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

// ---- rewards. The functions with a list queue the dialog until others are closed.
void showReward(const List<Ref<RewardBean>>& reward, const std::string& title);
void showReward(const List<Ref<RewardBean>>& reward, callbackInt callInt, const std::string& title);
void showReward(const Ref<RewardDialogLoopDat>& poolDat);
// Celebrates with confetti. Only for what is rare, such as a chapter of the main line.
void showGreatReward(const List<Ref<RewardBean>>& reward, callbackInt callInt);
void showShowReward(const Ref<RewardDialogLoopDat>& poolDat, const std::string& title);
// Keeps rewards that `show`, such as an animation, reveals. If `show` ends early, they are shown in a dialog.
Ref<UnseenReward> showRewardIfCutShort(const List<Ref<RewardBean>>& rewards, Component* show);

// ---- a new level. The functions with a number queue the dialog until others are closed.
LevelUpInteface* showLevelUp(const Ref<LevelUpPoolDat>& waiting);
void showLevelUp(const List<Ref<RewardBean>>& list, int lv);
void showUnlockThing(int level);
ThingUnlockDialog* showUnlockThing(const Ref<ThingUnlockDialogLoopDat>& waiting);

// ---- banners
NotifyMessage* showNotifyMessage(const Ref<NotifyMessage_Data>& data);

// ---- descriptions, beside the node that the player holds down
void showPlayerPushShow(const Ref<RewardBean>& bean, Node* obj, bool isUseImg);
void showPlayerPushShow(int id, Node* obj, bool isUseImg, const Ref<StaffBean>& staffBean);
void showPlayerPushShowTheme(int id, Node* obj);

// ---- under the finger
void showClickDown(float x, float y);
ClickDragShow* showClickDrag(float x, float y);

}  // namespace UIHelp

// Banners are shown one after the other and slide down from the top edge. `NotifyMessage` has functions of the same
// names.
namespace Banners {

void showNotifyNoIcon(const std::string& content);
void showAchieveNotify(const Ref<PomTaskAchievement>& achieveTask);

}  // namespace Banners

}  // namespace game
