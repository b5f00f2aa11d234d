#include "ui/blocks/dialogs/notify_message.h"

#include "api/main_screen.h"
#include "api/pop_ups.h"
#include "defs/numbers/item_types.h"
#include "engine/motion/tween.h"
#include "engine/text/label.h"
#include "model/beans/deeds/goals.h"
#include "model/player/storage_dish_bean.h"
#include "text/lan.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/texture_manager.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_help.h"

namespace game {

static constexpr float kBannerAway = 515, kBannerDown = 380;  // heights
static constexpr float kBannerSlides = 1, kBannerStays = 2;   // seconds
static constexpr int kMagicPointsItem = 54;

static Ptr<NotifyMessage> newestBanner;  // the one that `isShowing` speaks of

// A tall screen's top edge lies higher, and the banner would come out of thin air.
static Vec3 bannerPlace(float height) { return {0, height + float(AdaptiveUI::pixel_OffsetY)}; }

NotifyMessage* UIHelp::showNotifyMessage(const Ref<NotifyMessage_Data>& data) {
  auto* banner = open<NotifyMessage>("Unit/NotifyMessage", false);
  guarded("banner", [&] { banner->setData(data); });  // the words are worth showing without their picture
  return banner;
}

// ---- asking for one

template <class Source>
static void queueBanner(const std::string& content, Source NotifyMessage_Data::*field, const Source& source) {
  const auto data = make<NotifyMessage_Data>();
  data->content = content;
  (*data).*field = source;
  NotifyMessage::addNotifyMessage(data);
}

void NotifyMessage::showNotify(const Ref<DishBean>& bean, const std::string& content) {
  queueBanner(content, &NotifyMessage_Data::dishBean, bean);
}
void NotifyMessage::showNotify(const Ref<MenuDefBean>& def, const std::string& content) {
  queueBanner(content, &NotifyMessage_Data::def, def);
}
void NotifyMessage::showNotify(const Ref<StorageDishBean>& bean, const std::string& content) {
  queueBanner(content, &NotifyMessage_Data::storageBean, bean);
}
void NotifyMessage::showNotify(const std::string& texpath, const std::string& content) {
  queueBanner(content, &NotifyMessage_Data::texpath, texpath);
}
void NotifyMessage::showAchieveNotify(const Ref<PomTaskAchievement>& achieveTask) {
  queueBanner(filled(Lan::achieveFinish, achieveTask->name), &NotifyMessage_Data::achieveTask, achieveTask);
}
void NotifyMessage::showMagicStoreNotify(int count, const std::string& content) {
  queueBanner(content, &NotifyMessage_Data::count, count);
}
void NotifyMessage::showNotifyNoIcon(const std::string& content) {
  queueBanner(content, &NotifyMessage_Data::count, 0);
}

void NotifyMessage::showNotify(const std::string& playerBin, int actionId, int frameId, const std::string& excontent) {
  const auto data = make<NotifyMessage_Data>();
  data->content = excontent;
  data->isFromServer = true;
  data->playerBin = playerBin;
  data->actionId = actionId;
  data->frameId = frameId;
  addNotifyMessage(data);
}

void NotifyMessage::showNotify(const Ref<RewardBean>& bean, bool useExcontent, const std::string& exContent) {
  const auto data = make<NotifyMessage_Data>();
  data->content = exContent;
  data->rewardBean = bean;
  data->useExcontent = useExcontent;
  addNotifyMessage(data);
}

void Banners::showNotifyNoIcon(const std::string& content) { NotifyMessage::showNotifyNoIcon(content); }
void Banners::showAchieveNotify(const Ref<PomTaskAchievement>& achieveTask) {
  NotifyMessage::showAchieveNotify(achieveTask);
}

// ---- the queue

void NotifyMessage::addNotifyMessage(const Ref<NotifyMessage_Data>& data) {
  datas.add(data);
  if (datas.size() > MAX_WAITING) datas.removeAt(0);
  showNotifyMessage();
}

void NotifyMessage::showNotifyMessage() {
  if (!MainScreen::isLoadFinished() || datas.empty() || isShowing) return;
  const Ref<NotifyMessage_Data> next = datas.first();
  datas.removeAt(0);
  newestBanner = UIHelp::showNotifyMessage(next);
  isShowing = true;
}

void NotifyMessage::clearNotifyMessage() {
  datas.clear();
  isShowing = false;
}

// ---- its look

void NotifyMessage::onCreate() {
  isPassing = true;
  spriteBG = node->child<Sprite>("Sprite");
  label_Content = node->child<Label>("Label");
  player = node->child<UIDovPlayer>("icon");
  tweenPosition = node->ensure<PositionTween>();
  node->setPosition(bannerPlace(kBannerAway));
}

void NotifyMessage::setData(const Ref<NotifyMessage_Data>& data) {
  constexpr int margins = 40, marginsAndIcon = 140;
  label_Content->setText("[8E5E6C]" + data->content);
  spriteBG->setWidth(label_Content->width() + margins);
  player->setShowRectLimit(70);
  const bool hasIcon = showIcon(*data);
  if (!hasIcon && !tex) return;
  spriteBG->setWidth(label_Content->width() + marginsAndIcon);
  label_Content->node->setPosition({40, 0});
  const float leftEnd = float(-spriteBG->width() / 2);
  if (!hasIcon) return tex->node->setPosition({leftEnd + 55, 0});
  player->node->setPosition({leftEnd + 50, 5});
  player->setDepth(10);
}

bool NotifyMessage::showIcon(const NotifyMessage_Data& data) {
  const auto showDish = [&](int id) { UIUntils::initPlayerNode(player, Statics::TYPE_MENU, id); };
  if (data.isFromServer) {
    if (data.playerBin.size() <= 1) return false;
    showServerIcon(data);
  } else if (data.def) {
    showDish(data.def->Id);
  } else if (data.dishBean) {
    showDish(data.dishBean->getId());
  } else if (data.storageBean) {
    showDish(data.storageBean->getDishId());
  } else if (data.achieveTask) {
    UIUntils::initPlayerNode(player, "Icon_Achievement", data.achieveTask->icon, 0);
  } else if (data.texpath.size() > 1) {
    showPicture(data.texpath);
    return false;
  } else if (data.count >= 1) {
    UIUntils::initPlayerNode(player, Statics::TYPE_MIC, kMagicPointsItem);
  } else {
    return false;
  }
  return true;
}

void NotifyMessage::showServerIcon(const NotifyMessage_Data& data) {
  player->setText(data.playerBin);
  if (data.frameId == -1) return player->setActionFrame(-1, 0);
  player->setActionFrame(data.actionId, data.frameId);
}

void NotifyMessage::showPicture(const std::string& name) {
  const Ref<Texture> picture = TextureManager::loadImageJpg("luares/cg/" + name + ".jpg");
  if (!picture) return;
  tex = addChild(spriteBG->node.get(), templateNode("Prefabs/umodtex"))->get<Picture>();
  tex->setTexture(picture);
  tex->setSize(100, 54);
  tex->setDepth(10);
}

// ---- its way

void NotifyMessage::slide(float from, float to, float delay, void (NotifyMessage::*then)()) {
  tweenPosition->from = bannerPlace(from);
  tweenPosition->to = bannerPlace(to);
  tweenPosition->duration = kBannerSlides;
  tweenPosition->delay = delay;
  tweenPosition->finished.set(this, then);
  tweenPosition->reset();
  tweenPosition->play();
}

void NotifyMessage::onStart() { slide(kBannerAway, kBannerDown, 0, &NotifyMessage::slideOut); }
void NotifyMessage::slideOut() { slide(kBannerDown, kBannerAway, kBannerStays, &NotifyMessage::leave); }

void NotifyMessage::leave() {
  closeDialog(nullptr);
  giveWay();
  showNotifyMessage();
}

// By the time a banner is taken down, the next one may be on its way.
void NotifyMessage::giveWay() {
  if (!newestBanner || newestBanner.get() == this) isShowing = false;
}

void NotifyMessage::onDestroy() {
  if (tex) TextureManager::releaseTexture(tex->texture());
  giveWay();
}

}  // namespace game
