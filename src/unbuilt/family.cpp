#include "api/family.h"

#include "unbuilt/unwritten.h"

namespace game {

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

void FamilyNetSender::send_MissionLastId(int, int, callbackInt) {}
int FamilyScene::takeMissionJump() { return -1; }
void FamilyScene::refreshKitchen() {}
void FamilyScene::changlv() {}
void FamilyScene::aniend() {}

}  // namespace game
