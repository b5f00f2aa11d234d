#include "family/village/family_scene.h"

#include "api/chat.h"
#include "api/family.h"
#include "api/feedback.h"
#include "api/story.h"
#include "common/durations.h"
#include "defs/rows/family.h"
#include "defs/server_time.h"
#include "engine/draw/window.h"
#include "family/emblems.h"
#include "family/family_parts.h"
#include "family/village/family_map.h"
#include "player/bean_instance.h"
#include "restaurant/scene/simple_game.h"
#include "text/ctu_tools.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/core/base_loading.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_pellix_drive.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- the root of the scene

void Family_Inteface::onCreate() {
  instance = this;
  map = node->child<Family_Map>("Map");
  sm = Story::addLayer(node.get());
  UIHelp::setUIRoot();
}

void Family_Inteface::onStart() { CTUTools::tofan(node.get()); }
void Family_Inteface::onLateFrame() { SimpleGame::updatetp(); }

void Family_Inteface::onDestroy() {
  instance = nullptr;
  sm = nullptr;
}

// ---- the main screen

void Family_GameUI::onCreate() {
  using enum AdaptiveType;
  for (const auto& [part, corner] : {std::pair{"HeadIcon", TYPE_TL},
                                     {"TopBar", TYPE_TR},
                                     {"Light", TYPE_TL},
                                     {"goback", TYPE_BR},
                                     {"rank", TYPE_BL},
                                     {"manager", TYPE_BL}})
    AdaptiveUI::adjustAdapter(node->child(part), corner);
  tex_Light->setShader("Mobile/Particles/Additive");
  explainIcons();
  FamilyNetSender::send_Family_MyDetails({});  // other members may have changed something meanwhile

  iconInter = Chat::buttonOn(node->child("IconInter"));
  oldPos_iconInter = Vec2(node->child("IconInter")->position());
  onScreen_OriChange(AdaptiveScreen::isFringeScreen ? Window::orientation() : int(Window::landscapeLeft));
  if (AdaptiveScreen::isFringeScreen) UIPellixDrive::ScreenOrientChange.add(this, &Family_GameUI::onScreen_OriChange);
}

void Family_GameUI::onDestroy() { UIPellixDrive::ScreenOrientChange.remove(this, &Family_GameUI::onScreen_OriChange); }

void Family_GameUI::explainIcons() {
  PlayerPushShowHandler::addClickShow(kMembersExplained, node->child("HeadIcon/Group/Sprite"), nullptr);
  PlayerPushShowHandler::addClickShow(kActivityExplained, node->child("HeadIcon/Active/Sprite"), nullptr);
  for (const auto& [icon, type] : {std::pair{"HeadIcon/Money/Sprite", Statics::TYPE_FAMILY_Funds},
                                   {"TopBar/Currency/Gold/Icon", Statics::TYPE_COINS},
                                   {"TopBar/Currency/Crystal/Icon", Statics::TYPE_CRYSTALS},
                                   {"TopBar/Currency/TapPrestige/Icon", Statics::TYPE_FAMILY_MEDAL}})
    PlayerPushShowHandler::addClickShow(make<RewardBean>(type, 0, 0), node->child(icon));
}

void Family_GameUI::onScreen_OriChange(int screenOrient) {
  Node* chat = node->child("IconInter");
  chat->setPosition(oldPos_iconInter);
  if (screenOrient == Window::landscapeLeft || screenOrient == Window::landscapeRight)
    AdaptiveUI::adjustAdapter(chat, AdaptiveType::TYPE_BL, nullptr, screenOrient == Window::landscapeLeft);
}

void Family_GameUI::goBack(Node*) {
  BeanInstance::getInstance()->backShop();
  UIUntils::enterFamilyLoading(true);
}
bool FamilyScene::handleBackKey() {
  const Family_Inteface* village = Family_Inteface::getInstance();
  if (village) village->node->child<Family_GameUI>("FamilyUI")->goBack(nullptr);
  return village;
}
void Family_GameUI::openHall(Node*) { UIHelp::showFamilyHole(); }
void Family_GameUI::openMissions(Node*) { UIHelp::showFamilyTaskBarInteface(); }
void Family_GameUI::openRanks(Node*) { UIHelp::showFamilyRank(); }

void Family_GameUI::onFrame() {
  showFigures();
  fetchFinishedBuilding();
  finishRebuiltBench();
  leaveIfOver();
}

void Family_GameUI::showFigures() {
  const PomFamilyData& own = ownFamily();
  label_Lv->setText(UIUntils::levelText(own.family->level));
  label_Name->setText(own.family->name);
  label_FamilyCoins->setText(std::to_string(own.family->gold));
  label_FamilyActive->setText(std::to_string(own.family->day7ActiveNum));
  label_Group->setText(headCount(own.memberList.size(), own.building->residentLevel));
  imgNode->showOwn();

  const Ref<UserBean> user = UserBean::own();
  label_Coins->setText(std::to_string(user->getCoins()));
  label_Crystal->setText(std::to_string(user->getCrystals()));
  label_Prestige->setText(std::to_string(user->gameData->familyBlock->badge));
}

// Requests the family's record when the time for a building is over. If the server doesn't agree yet or doesn't reply,
// asks again after a pause.
void Family_GameUI::fetchFinishedBuilding() {
  constexpr int64_t pause = 5000, untilGivenUp = kMinute;
  const int64_t now = ServerTime::now();
  const PomFamilyBuilding& building = *ownFamily().building;
  if (building.upgradeType == -1 || now <= building.upgradeOverTime) return;
  if (now < lastFetchTime_ + (isSendUpgradFinish ? untilGivenUp : pause)) return;
  isSendUpgradFinish = true;
  lastFetchTime_ = now;
  FamilyNetSender::send_Family_MyDetails([screen = Ptr<Family_GameUI>(this)](int) {
    FamilyScene::refreshBuildDialog();
    if (screen) screen->isSendUpgradFinish = false;
  });
}

// Finishes the rebuilding here. The server does the same at this time, but sends no message.
void Family_GameUI::finishRebuiltBench() {
  PomFamilyBuilding& building = *ownFamily().building;
  if (building.kitchenUpdateIndex == -1 || ServerTime::now() < building.kitchenUpdateOverTime) return;
  building.finishRebuilding();
  FamilyScene::refreshKitchen();
}

void Family_GameUI::leaveIfOver() {
  // During another loading screen goBack() would have no effect, and the player would stay.
  if (BaseLoading::loading) return;
  int64_t& disappearTime = ownFamily().family->disappearTime;
  const bool isDissolved = disappearTime > 0 && disappearTime < ServerTime::now();
  if (isDissolved) {
    disappearTime = -1;
    UIHelp::showToast("家族解散");
    FamilyNetSender::send_Family_MyDetails({});  // the server dissolves the family when somebody requests its record
  }
  if (isDissolved || UserBean::own()->getFamilyId() <= 0) goBack(nullptr);
}

// ---- the houses

FamilyHouseInterface* UIHelp::showFamilyHouse() { return open<FamilyHouseInterface>("TavrFamily/FamilyHouse"); }

void FamilyHouseInterface::onCreate() {
  setShowAnim(true);
  addCloseButton(378, 165);
  const int level = ownFamily().building->residentLevel;
  const auto& rows = Fm_MemberDef::datas;
  nownumlabel->setText("当前成员人数上限：" + std::to_string(rows[level - 1]->Member));
  nextnumlabel->node->setActive(level < rows.size());
  if (level < rows.size()) nextnumlabel->setText("下一级成员人数上限：" + std::to_string(rows[level]->Member));
}

}  // namespace game
