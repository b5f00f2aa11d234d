/*
 * Accepts requests for rewards, level-ups, unlocks, notices and banners without showing anything.
 * Functions with a return type give null, and the one showReward overload that takes a callback
 * reports success, so a chain of steps hung on it goes on.
 */
#include "api/pop_ups.h"

namespace game {

void UIHelp::showReward(const List<Ref<RewardBean>>&, const std::string&) {}
void UIHelp::showReward(const List<Ref<RewardBean>>&, callbackInt callInt, const std::string&) {
  // Runs inside showReward, before it returns, and an empty callback is allowed. The reward list
  // is not read, so the answer is the same for an empty one.
  if (callInt) callInt(Callback::SUCCESS);
}
void UIHelp::showReward(const Ref<RewardDialogLoopDat>&) {}
void UIHelp::showShowReward(const Ref<RewardDialogLoopDat>&, const std::string&) {}
LevelUpInteface* UIHelp::showLevelUp(const Ref<LevelUpPoolDat>&) { return nullptr; }
void UIHelp::showLevelUp(const List<Ref<RewardBean>>&, int) {}
void UIHelp::showUnlockThing(int) {}
ThingUnlockDialog* UIHelp::showUnlockThing(const Ref<ThingUnlockDialogLoopDat>&) { return nullptr; }
NotifyMessage* UIHelp::showNotifyMessage(const Ref<NotifyMessage_Data>&) { return nullptr; }
void UIHelp::showPlayerPushShow(const Ref<RewardBean>&, Node*, bool) {}
void UIHelp::showPlayerPushShow(int, Node*, bool, const Ref<StaffBean>&) {}
void UIHelp::showPlayerPushShowTheme(int, Node*) {}
void UIHelp::showClickDown(float, float) {}
ClickDragShow* UIHelp::showClickDrag(float, float) { return nullptr; }

void Banners::showNotifyNoIcon(const std::string&) {}
void Banners::showAchieveNotify(const Ref<PomTaskAchievement>&) {}

}  // namespace game
