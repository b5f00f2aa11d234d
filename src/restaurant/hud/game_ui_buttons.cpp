#include "api/activity.h"
#include "api/blueprints.h"
#include "api/chat.h"
#include "api/dispatch.h"
#include "api/family.h"
#include "api/fight.h"
#include "api/friends.h"
#include "api/help.h"
#include "api/kitchen.h"
#include "api/mail.h"
#include "api/main_screen.h"
#include "api/market.h"
#include "api/pop_ups.h"
#include "api/recruitment.h"
#include "api/restaurant.h"
#include "api/settings.h"
#include "api/shelves.h"
#include "api/shop.h"
#include "api/staff.h"
#include "api/staff_room.h"
#include "api/story.h"
#include "api/tasks.h"
#include "api/teaching.h"
#include "api/warehouse.h"
#include "common/installation.h"
#include "defs/numbers/unlock_levels.h"
#include "engine/core/log.h"
#include "engine/values/texts.h"
#include "model/player/blocks/family.h"
#include "model/player/blocks/storage.h"
#include "player/user_bean.h"
#include "restaurant/hud/game_icon_groups.h"
#include "restaurant/hud/game_ui.h"
#include "restaurant/hud/party_time.h"
#include "restaurant/scene/map_layer.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- buttons at the top and at the sides. Most of them do nothing during a party

void GameUIInteface::button_OpenSetting(Node*) {
  if (PartyTime::isPartyTime) return;
  setTexture_HeadIcon();
  UIHelp::showSettting();
}

void GameUIInteface::onEvent_click_Vip(Node*) {
  if (!PartyTime::isPartyTime) UIHelp::showVipDialog();
}

void GameUIInteface::onEvent_Part_Click(Node*) {
  constexpr int kDishesForParty = 100;
  if (PartyTime::isPartyTime || RestaurantScene::isBeingRearranged() || PellixStatic::isSarftVerstion) return;
  Log::write(Log::normal, "点击了part");
  if (UserBean::own()->getFeverProgress() < UserBean::FEVER_MAX)
    return UIHelp::showToast(textOf(DialogText::partyNotFull));
  const bool isStocked = UserBean::own()->gameData->storageBlock->getShelfCapacity() >= kDishesForParty;
  UIHelp::showTip(textOf(isStocked ? DialogText::startParty : DialogText::startPartyWithFewDishes), Lan::but_yes,
                  Lan::but_no, ifConfirmed([] { UIHelp::startPartyTime(); }));
}

void GameUIInteface::button_Task(Node*) {
  if (!PartyTime::isPartyTime) UIHelp::showTask({});
}

void GameUIInteface::button_Active(Node*) {
  if (!PartyTime::isPartyTime) UIHelp::showActivity({});
}

void GameUIInteface::button_Match(Node*) {
  if (!PartyTime::isPartyTime) UIHelp::showMatch();
}

void GameUIInteface::button_Contract(Node*) {
  if (!PartyTime::isPartyTime) UIHelp::showContract();
}

void GameUIInteface::button_Loft(Node*) {
  MapLayer* map = MapLayer::own();
  if (map && !PartyTime::isPartyTime && !Teaching::teachflag) map->settwoceng(!map->twocengflag, true);
}

// The button names the present view, so a tap on it switches to the next view.
void GameUIInteface::onEvent_ViewMode(Node* button) {
  const MapLayer* map = MapLayer::own();
  if (!map) return;
  switch (map->shitukind) {
    case MapLayer::viewAll: return onEvent_Node_Defalut_ViewAll(button);
    case MapLayer::viewPeople: return onEvent_Node_Defalut_ViewStaff(button);
    default: return onEvent_Node_Defalut_ViewKitchan(button);
  }
}
void GameUIInteface::onEvent_Node_Defalut_ViewAll(Node*) { setViewMode(MapLayer::viewPeople); }
void GameUIInteface::onEvent_Node_Defalut_ViewStaff(Node*) { setViewMode(MapLayer::viewFurniture); }
void GameUIInteface::onEvent_Node_Defalut_ViewKitchan(Node*) { setViewMode(MapLayer::viewAll); }

// ---- the usual row

void GameUIInteface::button_Forum(Node*) { doShow_Node_Forum(); }
void GameUIInteface::button_Friend(Node*) { UIHelp::showFriend(); }
void GameUIInteface::button_Mail(Node*) { UIHelp::showMail(); }
void GameUIInteface::button_Market(Node*) { NetSender::sendMarket_CheckRandomMarket(false); }
void GameUIInteface::button_Fight(Node*) { UIHelp::showStage(); }
void GameUIInteface::button_Order(Node*) { UIHelp::showTakeOut(); }
void GameUIInteface::button_Publicity(Node*) { UIHelp::showPublicity(); }
void GameUIInteface::button_MaterialShop(Node*) { UIHelp::showMaterialShop(); }
void GameUIInteface::button_Staff(Node*) { doShow_Node_Staff(); }
void GameUIInteface::button_management(Node*) { doShow_Node_Management(); }

// ---- the rows that the usual row opens

void GameUIInteface::doShow_Node_Forum() { GameIconGroups::showGroup(GameIconGroups::ICON_GROUP_FORUM); }
void GameUIInteface::doShow_Node_Management() { GameIconGroups::showGroup(GameIconGroups::ICON_GROUP_MANAGER); }
void GameUIInteface::doShow_Node_Staff() { GameIconGroups::showGroup(GameIconGroups::ICON_GROUP_STAFF); }

void GameUIInteface::button_back(Node*) {
  if (MapLayer* map = MapLayer::own()) map->setSelect(false);
  GameIconGroups::showGroup(GameIconGroups::ICON_GROUP_NORMAL);
}

void GameUIInteface::onEvent_Node_Forum_Pk(Node*) {
  if (UserBean::own()->getRestaurantLevel() >= PellixStatic::LOCK_LV_MATCH) {
    UIHelp::showMatch();
    return;
  }
  const std::string text =
      replaced(textOf(DialogText::contestOpensAt), "{0}", std::to_string(PellixStatic::LOCK_LV_MATCH));
  UIHelp::showTip(text, Lan::but_confirm, {}, {});
}

void GameUIInteface::onEvent_Node_Forum_Family(Node*) {
  if (!UserBean::own()->gameData->familyBlock->familyOpen) return UIHelp::showToast(textOf(DialogText::notOpenYet));
  FamilyNetSender::send_Family_MyDetails([](int familyId) {
    if (familyId == -1) return UIHelp::showFamilyCenter("");
    UIUntils::enterFamily();
  });
}

void GameUIInteface::onEvent_Node_Forum_Rank(Node*) { UIHelp::showRanking(); }
void GameUIInteface::onEvent_Node_Forum_LeaveWord(Node*) {
  UIHelp::showLevelWord(UserBean::own()->mail.getMessageList(), true);
}
void GameUIInteface::onEvent_BluePrintCenter(Node*) { UIHelp::showBluePrintDialog(); }

void GameUIInteface::onEvent_Node_Management_Help(Node*) { UIHelp::showHelpInteface(); }
void GameUIInteface::onEvent_Node_Management_Menu(Node*) { Kitchen::open(); }
void GameUIInteface::onEvent_Node_Management_Achieve(Node*) { UIHelp::showAchieve(); }
void GameUIInteface::onEvent_Node_Management_PutIt(Node*) { setModeIndex(MapArranging::CONFIG_JIAJU); }
void GameUIInteface::onEvent_Node_Management_Shop(Node*) { UIHelp::showShop(); }
void GameUIInteface::onEvent_Node_Management_Store(Node*) {
  UIHelp::showStore();
  if (Warehouse::hasPackages()) MonitorJumper::jump_ToID(MonitorJumper::toPackages);
}
void GameUIInteface::onEvent_Node_Management_Customer(Node*) { UIHelp::showCustomInterface(-1); }
void GameUIInteface::onEvent_Node_Management_Art(Node*) { UIHelp::showArt(); }

void GameUIInteface::onEvent_Node_Staff_Setting(Node*) { UIHelp::showStaff(); }
void GameUIInteface::onEvent_Node_Staff_Recruit(Node*) {
  const bool toCrystals = Teaching::teachflag || RedDots::isCrystalDrawFree();
  MonitorJumper::jump_ToID(toCrystals ? MonitorJumper::toCrystalDraw : MonitorJumper::toCoinDraw);
}
void GameUIInteface::onEvent_Node_Staff_Room(Node*) {
  StaffRoom::startwu(UIHelp::getUIRoot(), StaffRoom::CHOOSE_GIRL, nullptr);
}
void GameUIInteface::onEvent_Node_Staff_Cg(Node*) {
  StaffRoom::startwu(UIHelp::getUIRoot(), StaffRoom::CHOOSE_ALBUM, nullptr);
}
void GameUIInteface::onEvent_Node_Staff_Word(Node*) { UIHelp::showStaffStoryReview(); }
void GameUIInteface::onEvent_Node_Staff_fight(Node*) { UIHelp::showStaffFight(); }
void GameUIInteface::onEvent_Node_Staff_TakePhoto(Node*) { UIHelp::showTakePhoto(); }

// ---- newly unlocked dishes

void GameUIInteface::addMenuUnlockDialog(const List<Ref<RewardBean>>& unlockMenus) {
  unlockMneusDialog.add(unlockMenus);
}

void GameUIInteface::showMenuDialog() {
  if (unlockMneusDialog.empty()) return;
  const List<Ref<RewardBean>> dishes = unlockMneusDialog.first();
  unlockMneusDialog.removeAt(0);
  UIHelp::showReward(dishes, "");
}

}  // namespace game
