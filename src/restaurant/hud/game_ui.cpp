#include "restaurant/hud/game_ui.h"

#include "defs/unlock_levels.h"
#include "device/music_player.h"
#include "device/sound_eventer.h"
#include "model/player/user_bean.h"
#include "requests/arrival.h"
#include "restaurant/hud/game_icon_groups.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- life

void GameUIInteface::LoadingFinish() {
  loadFinished = true;
  MusicEventer::play_Game();
  instance->init();
}

void GameUIInteface::destoryGameUI() {
  if (instance) destroy(instance->node.get());
}

void GameUIInteface::init() {
  BeanInstance::getInstance()->setVisitUserBean(nullptr);
  setViewMode(MapLayer::viewAll);
  doShowNormal();
  NetSender::showCheckinDialog();
  NotifyMessage::showNotifyMessage();
}

// ---- set-up

void GameUIInteface::onCreate() {
  instance = this;
  bindHead(node->child("HeadIcon"));
  bindCurrencies(node->child("TopBar"));
  bindSides();
  bindRows(node->child("Bottom"));
  PlatformTools::orderPanelDeath(node.get(), node->get<Panel>()->depth());
}

void GameUIInteface::bindHead(Node* head) {
  AdaptiveUI::adjustAdapter(head, AdaptiveType::TYPE_TL);
  HeadIcon_Tween = head->get<PositionTween>();
  texture_HeadIcon = head->child<HeadIcon>("HeadPanel");
  SoundEventer::add_But_ClickSound(texture_HeadIcon->node.get());
  label_Name = head->child<Label>("Name");
  label_HeadLv = head->child<Label>("ExpBar/Exp_LvLabel");
  label_HeadFlower = head->child<Label>("Flower/Flower_Label");
  expProgress = head->child<UIProgressNormal>("ExpBar");
  partProgress = head->child<UIProgress>("PartyPanel");
  label_Part = head->child<Label>("PartyPanel/Label");
  sprite_Part = head->child<Sprite>("Party/PartIcon");
  SoundEventer::add_But_ClickSound(head->child("PartyPanel/Panel/Part_Weigh"));
}

void GameUIInteface::bindCurrencies(Node* bar) {
  AdaptiveUI::adjustAdapter(bar, AdaptiveType::TYPE_TR);
  Currency_Tween = bar->get<PositionTween>();
  label_Coins = bar->child<Label>("Currency/TopIcon/IconLabel");
  label_Diamond = bar->child<Label>("Currency/TapDiamond/DiamondLabel");
  label_Smail = bar->child<Label>("Proterty/TopSmail/SmailLabel");
  label_Heart = bar->child<Label>("Proterty/TopLove/LoveLabel");
  progress_Capacity = bar->child<UIProgressNormal>("capacity/TopCapacity");
}

void GameUIInteface::bindSides() {
  const auto atEdge = [this](const char* path, AdaptiveType corner) {
    Node* widget = node->child(path);
    AdaptiveUI::adjustAdapter(widget, corner, nullptr, true);  // clear of a notch
    return widget;
  };
  atEdge("LeftTop/Task", AdaptiveType::TYPE_TL);
  atEdge("LeftTop/Active", AdaptiveType::TYPE_TL);
  obj_Match = atEdge("LeftTop/Match", AdaptiveType::TYPE_TL);
  obj_Contract = atEdge("LeftTop/Contract", AdaptiveType::TYPE_TL);
  atEdge("LeftTop/IconInter", AdaptiveType::TYPE_BL);
  atEdge("Right/Shelf", AdaptiveType::TYPE_TR);
  const Node* views = atEdge("Right/Mode", AdaptiveType::TYPE_TR);
  for (const char* view : {"ModeAll", "ModeStaff", "ModeKitchan"}) viewButList.add(views->child(view));
  const Node* loft = atEdge("Right/loft", AdaptiveType::TYPE_BR);
  upFloor = loft->child("upFloor");
  downFloor = loft->child("downFloor");
}

// Each member keeps to the corner that it is nearer to.
static void addRow(Node* root, int groupId) {
  List<Ptr<Node>> members;
  for (Node* member : root->children()) {
    AdaptiveUI::adjustAdapter(member, member->position().x > 0 ? AdaptiveType::TYPE_BR : AdaptiveType::TYPE_BL);
    members.add(member);
  }
  GameIconGroups::addIconGroup(root, members, groupId);
}

void GameUIInteface::bindRows(Node* bottom) {
  transMarket = bottom->child("Normal/market");
  transOrdert = bottom->child("Normal/order");
  tranPublicity = bottom->child("Normal/publicity");
  obj_mang_Customer = bottom->child("Manager/Customer");
  obj_mang_Art = bottom->child("Manager/art");
  GameIconGroups::clearGroup();
  addRow(bottom->child("Normal"), GameIconGroups::ICON_GROUP_NORMAL);
  addRow(bottom->child("Forum"), GameIconGroups::ICON_GROUP_FORUM);
  addRow(bottom->child("Manager"), GameIconGroups::ICON_GROUP_MANAGER);
  addRow(bottom->child("Staff"), GameIconGroups::ICON_GROUP_STAFF);
}

// ---- locks

// A button that was locked grows in.
static void setUnlocked(const Ptr<Node>& button, bool unlocked) {
  const bool isNew = unlocked && !button->active();
  button->setActive(unlocked);
  if (!isNew) return;
  button->setScale(0);
  tween<ScaleTween>(button.get(), 1, Vec3(1, 1, 1));
}

void GameUIInteface::refreshLockFation() {
  const Ref<UserBean> user = UserBean::own();
  if (!user) return;
  const int level = user->getRestaurantLevel();
  setUnlocked(tranPublicity, level >= PellixStatic::LOCK_LV_EXPULISH);
  setUnlocked(transMarket, level >= PellixStatic::LOCK_LV_MARKET);
  setUnlocked(transOrdert, level >= PellixStatic::LOCK_LV_ORDER);
  const GameData& data = *user->gameData;
  obj_mang_Customer->setActive(data.baseBlock->geticonvisible());
  obj_mang_Art->setActive(!data.storageBlock->collect.empty());
  obj_Contract->setActive(!PlatformTools::useStreamingAssets && data.contractBlock->getnowindex() != -1);
}

// ---- what shows

void GameUIInteface::setViewMode(int index) {
  for (int i = 0; i < viewButList.size(); ++i) viewButList[i]->setActive(i == index);
  if (MapLayer* map = MapLayer::getInstance()) map->setshitu(index);
}

void GameUIInteface::doShowNormal() {
  refreshLockFation();
  GameIconGroups::showGroup(GameIconGroups::ICON_GROUP_NORMAL);
}
void GameUIInteface::doHideNormal() { GameIconGroups::showGroup(GameIconGroups::Icon_Group_Hide); }

void GameUIInteface::doShowTop() {
  HeadIcon_Tween->playBack();
  Currency_Tween->playBack();
}
void GameUIInteface::doHideTop() {
  HeadIcon_Tween->play();
  Currency_Tween->play();
}

}  // namespace game
