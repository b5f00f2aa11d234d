#include "api/family.h"

#include "unbuilt/unwritten.h"

namespace game {

FamilyBankInteface* UIHelp::showFamilyContribute() {
  return showUnwritten("TavrFamily/FamilyBank", "家族", "icon_flag");
}
FamilyBankQian* UIHelp::showFamilyBankQian() { return showUnwritten("TavrFamily/FamilyBankQian", "家族", "icon_flag"); }
FamilyBankWu* UIHelp::showFamilyBankWu() { return showUnwritten("TavrFamily/FamilyBankWu", "家族", "icon_flag"); }
FamilyBuildDialog* UIHelp::showFamilyBuild() { return showUnwritten("TavrFamily/FamilyBuild", "家族", "icon_flag"); }
FamilyBuildUpgradeSuccess* UIHelp::showFamilyBuildUpgrade(int, int, int, bool, FamilyBuildItem*) { return nullptr; }
FamilyStoreInteface* UIHelp::showFamilyStore() { return showUnwritten("TavrFamily/FamilyStore", "家族", "icon_flag"); }
void UIHelp::showFamilyStoreSellDialog(const Ref<PomFamilyStorageItem>&, callbackInt) {
  showUnwritten("TavrFamily/FamilyStoreSellDialog", "家族", "icon_flag");
}
FamilyShopInteface* UIHelp::showFamilyShop() { return showUnwritten("TavrFamily/FamilyShop", "家族", "icon_flag"); }
FamilyPShop* UIHelp::showFamilyPShop() { return showUnwritten("TavrFamily/FamilyPShop", "家族", "icon_flag"); }
FamilyMutiDuiDialog* UIHelp::showFamilyMutiDuiDialog(const Ref<Fm_PShopDefBean>&) {
  return showUnwritten("TavrFamily/FamilyMutiDuiDialog", "家族", "icon_flag");
}
FamilyHopePoolInteface* UIHelp::showFamilyHope() { return showUnwritten("TavrFamily/FamilyHope", "家族", "icon_flag"); }
FamilyHopeHelp* UIHelp::showFamilyHopeHelp() { return showUnwritten("TavrFamily/FamilyHopeHelp", "家族", "icon_flag"); }
FamilyWorkSpaceInteface* UIHelp::showFamilyWorkSpaceInteface() {
  return showUnwritten("TavrFamily/FamilyWorkSpace", "家族", "icon_flag");
}
FamilyWorkSpaceMenu* UIHelp::showFamilyWorkSpaceMenu() {
  return showUnwritten("TavrFamily/FamilyWorkSpaceMenu", "家族", "icon_flag");
}
FamilyWorkSpaceSelect* UIHelp::showFamilyWorkSpaceSelect(FamilyBuildItem*) {
  return showUnwritten("TavrFamily/FamilyWorkSpaceSelect", "家族", "icon_flag");
}
FamilyWorkSpaceRebuildList* UIHelp::showFamilyWorkSpaceRebuildList() {
  return showUnwritten("TavrFamily/FamilyWorkSpaceRebuildList", "家族", "icon_flag");
}
FamilyWorkSpaceReBuild* UIHelp::showFamilyWorkSpaceReBuild() {
  return showUnwritten("TavrFamily/FamilyWorkSpaceRebuild", "家族", "icon_flag");
}
FamilyTaskBarInteface* UIHelp::showFamilyTaskBarInteface() {
  return showUnwritten("TavrFamily/FamilyTask", "家族", "icon_flag");
}
FamilyTaskLevelChange* UIHelp::showFamilyTaskLevelChange() {
  return showUnwritten("TavrFamily/FamilyTaskLevelChange", "家族", "icon_flag");
}
FamilyTaskRecord* UIHelp::showFamilyTaskRecord() {
  return showUnwritten("TavrFamily/FamilyTaskRecord", "家族", "icon_flag");
}
FamilyTaskLog* UIHelp::showFamilyTaskLog(int) { return showUnwritten("TavrFamily/FamilyTaskLog", "家族", "icon_flag"); }

void FamilyNetSender::send_Family_AddBuild(callbackInt callInt) { callInt(Callback::FAILED); }
void FamilyNetSender::send_MissionLastId(int, int, callbackInt) {}
int FamilyScene::takeMissionJump() { return -1; }
void FamilyScene::refreshBuildDialog() {}
void FamilyScene::changlv() {}
void FamilyScene::aniend() {}
void FamilyNetSender::send_Family_CookFinish(int, const Ref<PomFamilyCookingSequence>&, callbackInt) {}

}  // namespace game
