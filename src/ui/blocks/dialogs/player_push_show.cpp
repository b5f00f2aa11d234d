#include "ui/blocks/dialogs/player_push_show.h"

#include "api/pop_ups.h"
#include "api/restaurant.h"
#include "defs/rows/items.h"
#include "defs/rows/restaurant.h"
#include "defs/rows/shops.h"
#include "engine/core/log.h"
#include "engine/text/label.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "player/user_bean.h"
#include "text/lan.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_help.h"

namespace game {

static constexpr int kBubbleIconSize = 45;
static constexpr int kFavourRow = 9;

// ---- openers

static PlayerPushShow* openBubble() { return UIHelp::open<PlayerPushShow>("PlayerPushShow", false); }

static bool isWorthABubble(const std::string& description) {
  if (!description.empty() && description != "null") return true;
  Log::write(Log::normal, "该图标描述为null   忽略按下显示详情");
  return false;
}

void UIHelp::showPlayerPushShow(const Ref<RewardBean>& bean, Node* obj, bool isUseImg) {
  removeNotification(PlayerPushShow::getInstance());
  if (isWorthABubble(bean->getItemDesc())) openBubble()->setShowBean(bean, obj, isUseImg);
}

void UIHelp::showPlayerPushShow(int id, Node* obj, bool isUseImg, const Ref<StaffBean>& staffBean) {
  removeNotification(PlayerPushShow::getInstance());
  if (isWorthABubble(Type_IconDef::datas[id]->Desc)) openBubble()->setShowOtherBean(id, obj, isUseImg, staffBean);
}

void UIHelp::showPlayerPushShowTheme(int id, Node* obj) {
  removeNotification(PlayerPushShow::getInstance());
  openBubble()->setShowTheme(id, obj);
}

// ---- set-up

void PlayerPushShow::onCreate() {
  instance = this;
  HintBubble::onCreate();
  player = PrefabLoader::addUIDovPlayer(node.get(), false);
}

// ---- contents of the bubble

// Returns the experience within the present level, e.g. ":12/300". The last level has no end, so only ":".
static std::string experienceInLevel() {
  const Ref<UserBean> user = UserBean::own();
  const int level = user->getRestaurantLevel();
  if (level <= 0 || level >= Restaurant::datas.size()) return ":";
  const int64_t begin = Restaurant::datas[level - 1]->Exp2, end = Restaurant::datas[level]->Exp2;
  return ":" + std::to_string(user->getExp() - begin) + "/" + std::to_string(end - begin);
}

void PlayerPushShow::setShowBean(const Ref<RewardBean>& bean, Node* icon, bool useImg) {
  obj = icon;
  isUseImg = useImg;
  if (bean->type == Statics::TYPE_RESTAURANT_EXP) {
    setTexts(Lan::cantExp + experienceInLevel(), bean->getItemDesc());
    label_Title->node->setPosition({float(-label_Title->width() / 2), label_Title->node->position().y});
    return appear();
  }
  const bool isPopularity = bean->type == Statics::TYPE_POPULARITY;
  const std::string passersBy =
      isPopularity ? "\n行人：" + std::to_string(RestaurantScene::keliuliang()) + "人/分钟" : "";
  setTexts(bean->getItemName(), bean->getItemDesc() + passersBy);
  player->setShowRectLimit(kBubbleIconSize);
  UIUntils::initPlayerNode(player, bean->type, bean->id, isUseImg, isPopularity);
  showBesideIcon();
}

void PlayerPushShow::setShowOtherBean(int id, Node* icon, bool useImg, const Ref<StaffBean>& staffBean) {
  obj = icon;
  isUseImg = useImg;
  const Ref<Type_IconBean> row = Type_IconDef::datas[id];
  const bool tellsFavour = id == kFavourRow && staffBean;
  setTexts(row->Name + (tellsFavour ? "  " + std::to_string(toInt(staffBean->getFavorablityPoint())) : ""), row->Desc);
  player->setShowRectLimit(kBubbleIconSize);
  UIUntils::initPlayerNode(player, "Icon_Type", 1, row->MonitorID);
  showBesideIcon();
}

void PlayerPushShow::setShowTheme(int id, Node* icon) {
  obj = icon;
  const int popularity = RestaurantScene::themePopularity(id);
  if (popularity < 0 || id < 0 || id >= ThemePoolTypeDef::datas.size()) return closeDialog(nullptr);
  const Ref<ThemePoolTypeBean> theme = ThemePoolTypeDef::datas[id];
  setTexts(theme->Name, "这套主题的满意度：" + std::to_string(popularity));
  player->setShowRectLimit(kBubbleIconSize);
  UIUntils::initPlayerNode(player, "Icon_theme", theme->Id, 2);
  showBesideIcon();
}

// Picture and title are centred together in the first line.
void PlayerPushShow::showBesideIcon() {
  constexpr int pictureRoom = 80;
  const int left = -(label_Title->width() + pictureRoom) / 2;
  const float y = label_Title->node->position().y;
  player->setDepth(100);
  player->node->setPosition({float(left + pictureRoom / 2), y});
  label_Title->node->setPosition({float(left + pictureRoom), y});
  appear();
}

void PlayerPushShow::appear() {
  correctPotition();
  resetTween(obj.get());
}

void PlayerPushShow::correctPotition() {
  constexpr float highest = 200;
  const Vec2 icon = node->toLocal(obj->worldPosition());
  const float reach = float(550 + AdaptiveUI::pixel_OffsetX);
  pointAt(icon, std::clamp(icon.x, -reach, reach), icon.y > highest);
}

// ---- closing

void PlayerPushShow::closeDialog() {
  if (instance) instance->fingerLeft();
}

void PlayerPushShow::onFrame() {
  DialogBehaviour::onFrame();
  if (obj ? !obj->activeInScene() : !isClosed) closeDialog(nullptr);
}

void PlayerPushShow::closeDilaogEvent() {
  if (instance.get() == this) instance = nullptr;
  if (isUseImg && player->player) player->player->removeTex();
}

// ---- icons that explain themselves

static Ref<PlayerPushShowHandler> explainOnPress(Node* obj, void (*open)(const PlayerPushShowHandler& handler)) {
  const auto handler = make<PlayerPushShowHandler>();
  handler->obj = obj;
  touch(obj).press.set(obj, [=](Node*, bool down) {
    if (down)
      open(*handler);
    else
      PlayerPushShow::closeDialog();
  });
  return handler;
}

void PlayerPushShowHandler::addClickShow(const Ref<RewardBean>& bean, Node* obj) {
  const auto handler = explainOnPress(
      obj, [](const PlayerPushShowHandler& icon) { UIHelp::showPlayerPushShow(icon.bean, icon.obj.get(), false); });
  handler->bean = bean;
}

Ref<PlayerPushShowHandler> PlayerPushShowHandler::addClickShow(int id, Node* obj, const Ref<StaffBean>& staffBean) {
  const auto handler = explainOnPress(obj, [](const PlayerPushShowHandler& icon) {
    UIHelp::showPlayerPushShow(icon.id, icon.obj.get(), false, icon.staffBean);
  });
  handler->id = id;
  handler->staffBean = staffBean;
  return handler;
}

Ref<PlayerPushShowHandler> PlayerPushShowHandler::addClickShowTheme(int themeId, Node* obj) {
  const auto handler = explainOnPress(
      obj, [](const PlayerPushShowHandler& icon) { UIHelp::showPlayerPushShowTheme(icon.id, icon.obj.get()); });
  handler->id = themeId;
  return handler;
}

}  // namespace game
