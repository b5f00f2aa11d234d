#include "ui/blocks/dialogs/notify_message.h"

#include "api/main_screen.h"
#include "api/pop_ups.h"
#include "api/staff_room.h"
#include "api/story.h"
#include "defs/numbers/item_types.h"
#include "defs/numbers/pellix_static.h"
#include "engine/motion/tween.h"
#include "engine/text/label.h"
#include "engine/values/texts.h"
#include "model/beans/tasks/goals.h"
#include "player/storage_dish_bean.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/texture_manager.h"
#include "ui/core/base_loading.h"
#include "ui/core/item_icons.h"
#include "ui/core/sight.h"
#include "ui/core/ui_help.h"

namespace game {

static constexpr float kBannerAway = 515, kBannerDown = 380;  // y while the banner is hidden, and while it is shown
static constexpr float kBannerSlides = 1, kBannerStays = 2;   // seconds

static Ptr<NotifyMessage> newestBanner;  // the banner for which `isShowing` is set

// On a tall screen the top edge is higher. Without this offset the banner would appear in mid-air.
static Vec3 bannerPlace(float height) { return {0, height + float(AdaptiveUI::pixel_OffsetY)}; }

NotifyMessage* UIHelp::showNotifyMessage(const Ref<NotifyMessage_Data>& data) {
  auto* banner = open<NotifyMessage>("Unit/NotifyMessage", false);
  guarded("banner", [&] { banner->setData(data); });  // the text is worth showing even if the picture fails
  return banner;
}

// ---- adding a banner

template <class Source>
static void queueBanner(const std::string& content, Source NotifyMessage_Data::* field, const Source& source) {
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

void NotifyMessage::showPresents(const List<Ref<RewardBean>>& presents) {
  for (const Ref<RewardBean>& present : presents) {
    if (!present->addStorageSuccess) continue;  // the player was told that it is in the mail
    const UIUntils::PlayerInfo icon = UIUntils::getPlayerInfo(present->type, present->id);
    const std::string count = present->finalSum > 1 ? "x" + std::to_string(present->finalSum) : "";
    showNotify(icon.player, icon.actionId, icon.frameId,
               filled(textOf(GeneralText::received), present->getItemName() + count));
  }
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
  // Each of these calls this function when it ends.
  if (BaseLoading::loading || Story::isStoryRunning() || StaffRoom::isOnDate()) return;
  const Ref<NotifyMessage_Data> next = datas.first();
  datas.removeAt(0);
  newestBanner = UIHelp::showNotifyMessage(next);
  isShowing = true;
}

void NotifyMessage::clearNotifyMessage() {
  datas.clear();
  isShowing = false;
}

// ---- contents of the banner

void NotifyMessage::onCreate() {
  spriteBG = node->child<Sprite>("Sprite");
  label_Content = node->child<Label>("Label");
  player = node->child<UIDovPlayer>("icon");
  tweenPosition = node->ensure<PositionTween>();
  node->setPosition(bannerPlace(kBannerAway));
}

void NotifyMessage::setData(const Ref<NotifyMessage_Data>& data) {
  text_ = data->content;
  label_Content->setText(text_);
  textWidth_ = label_Content->width();
  hangAt(places().front());
  player->setShowRectLimit(70);
  hasPicture_ = showIcon(*data) || tex;
  if (!hasPicture_) return;
  player->setDepth(10);
  hangAt(place_);
}

// ---- place of the banner

static constexpr int kMargins = 40, kMarginsAndIcon = 140;
static constexpr int kOneLine = 60, kTwoLines = 84;  // heights of the banner
static constexpr float kIconInBanner = 0.72f;

// The places, best first: in the gap between the player's picture and the counter of coins; left of a title; anywhere
// along the top edge.
std::vector<NotifyMessage::Place> NotifyMessage::listPlaces() {
  constexpr float kSmaller = 20 / 24.f, kStep = 41.5f;
  std::vector<Place> list = {{{0, 0}}, {{-169, 0}, 1, 450}};
  for (const float height : {28, 0, -30})
    for (float x = -498; x <= 498; x += kStep) list.push_back({{x, height}, kSmaller, 474});
  return list;
}

const std::vector<NotifyMessage::Place>& NotifyMessage::places() {
  static const std::vector<Place> all = listPlaces();
  return all;
}

Vec2 NotifyMessage::sizeAt(const Place& place) const {
  const int margins = hasPicture_ ? kMarginsAndIcon : kMargins;
  if (textWidth_ + margins <= place.widest) return {float(textWidth_ + margins), kOneLine};
  const int half = textWidth_ / 2 + label_Content->fontSize();
  return {float(std::min(half + margins, place.widest)), kTwoLines};
}

Rect NotifyMessage::areaAt(const Place& place) const {
  const Vec2 size = sizeAt(place) * place.scale;
  const Vec2 middle = Vec2(bannerPlace(kBannerDown)) + place.offset;
  return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}

// Writes the text in one line if it fits, otherwise in two lines of about the same length.
void NotifyMessage::write(int widest) {
  const bool fits = textWidth_ <= widest;
  const int room = 2 * widest - 2 * label_Content->fontSize();
  std::string words = text_;
  if (!fits && textWidth_ > room) {
    words = Label::plain(words);
    words = cut16(words, 0, int(int64_t(length16(words)) * room / textWidth_) - 1) + "…";
  }
  label_Content->setFit(fits ? LabelFit::grow : LabelFit::growHeight);
  if (!fits) label_Content->setWidth(widest);
  label_Content->setText("[8E5E6C]" + words);
}

void NotifyMessage::hangAt(const Place& place) {
  place_ = place;
  const auto put = [&](Node* part, Vec2 own) {
    part->setPosition(place.offset + own * place.scale);
    part->setScale(place.scale);
  };
  const Vec2 size = sizeAt(place);
  spriteBG->setSize(int(size.x), int(size.y));
  write(int(size.x) - (hasPicture_ ? kMarginsAndIcon : kMargins));
  const float leftEnd = float(-spriteBG->width() / 2);
  put(spriteBG->node.get(), {});
  put(label_Content->node.get(), {hasPicture_ ? 40.f : 0.f, 0});
  put(player->node.get(), {leftEnd + 50, 3});
  player->node->setScale(place.scale * kIconInBanner);
  if (!tex) return;
  put(tex->node.get(), {leftEnd + 55, 0});
  tex->node->setScale(place.scale * kIconInBanner);
}

void NotifyMessage::moveOffTexts() {
  std::vector<Rect> areas = {areaAt(place_)};
  for (const Place& place : places()) areas.push_back(areaAt(place));
  if (const size_t best = Sight().clearest(areas, node.get())) hangAt(places()[best - 1]);
}

// Below the top row the banner would slide across the texts there. So it fades in and out.
void NotifyMessage::fadeBehindTopRow() {
  constexpr float kFadesWithin = 15;
  const float away = node->position().y - bannerPlace(kBannerDown).y;
  node->get<Panel>()->setAlpha(place_.offset.y < 0 ? std::clamp(1 - away / kFadesWithin, 0.f, 1.f) : 1);
}

void NotifyMessage::onFrame() {
  DialogBehaviour::onFrame();
  if (lookTimer_.isDue()) moveOffTexts();
  fadeBehindTopRow();
}

// ---- picture of the banner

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
    UIUntils::initPlayerNode(player, Statics::TYPE_MIC, PellixStatic::ID_MAGICSTORE);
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

// ---- sliding in and out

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

void NotifyMessage::covered(const DialogBehaviour& opened) {
  PlatformTools::orderPanelDeath(node.get(), PlatformTools::getPanelMaxDeath(opened.node.get()) + 1);
}

void NotifyMessage::leave() {
  closeDialog(nullptr);
  resetIsShowing();
  showNotifyMessage();
}

// When a banner is destroyed, the next one may already be visible. So only the newest banner resets `isShowing`.
void NotifyMessage::resetIsShowing() {
  if (!newestBanner || newestBanner.get() == this) isShowing = false;
}

void NotifyMessage::onDestroy() {
  // By name, because the last banner had perhaps the same picture and has already released it.
  if (tex) TextureManager::releaseTexture(tex->texture()->name);
  resetIsShowing();
}

}  // namespace game
