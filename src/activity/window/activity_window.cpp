#include "activity/window/activity_window.h"

#include "activity/pages/standing_pages.h"
#include "activity/pages/wheel_page.h"
#include "activity/window/active_image.h"
#include "activity/window/activity_requests.h"
#include "api/feedback.h"
#include "api/tasks.h"
#include "defs/numbers/statics.h"
#include "defs/rows/activities.h"
#include "device/sound_eventer.h"
#include "engine/host/resources.h"
#include "engine/touch/touch.h"
#include "model/beans/lists.h"
#include "model/player/blocks/tasks.h"
#include "model/player/blocks/various.h"
#include "requests/arrival.h"
#include "requests/net_sender.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"
#include "ui/core/user_info.h"

namespace game {

void UIHelp::showActivity(std::function<void(ActivityInterface*)> callObj) {
  const Ptr window = open<ActivityInterface>("Activity/Activity");
  if (!window) return;
  window->setNetReadyFlag(false);
  NetSender::send_Activity_GetActivity([=](int) {
    if (window) callBack(callObj, window.get());
  });
}

bool Activities::isOpen() { return ActivityInterface::getInstance(); }

bool Activities::popUp() {
  if (!isOpen()) UIHelp::showActivity({});  // else the player has opened the daily wheel from there
  return true;
}

// ---- kinds

static bool isLinkActivity(const PomActive& activity) { return activity.getFirstMonitType() == Monitor::linkedLevel; }

// Null for a kind without a page.
static const char* pageTemplateOf(const PomActive& activity) {
  switch (activity.activeType) {
    case PomActive::ACTIVE_TYPE_1:
    case PomActive::ACTIVE_TYPE_11: return "Activity/Mode_Dan";
    case PomActive::ACTIVE_TYPE_2: return "Activity/Mode_RollWheel";
    case PomActive::ACTIVE_TYPE_3: return "Activity/Mode_Rank";
    case PomActive::ACTIVE_TYPE_4: return "Activity/Mode_Convert";
    case PomActive::ACTIVE_TYPE_5: return "Activity/Mode_CheckIn";
    case PomActive::ACTIVE_TYPE_6: return "Activity/Mode_NewPlayer";
    case PomActive::ACTIVE_TYPE_7:
    case PomActive::ACTIVE_TYPE_8:
      return isLinkActivity(activity) ? "Activity/Mode_Link" : "Activity/Mode_FirstRechage";
    case PomActive::ACTIVE_TYPE_10: return "Activity/Mode_ConvertMore";
    case PomActive::ACTIVE_CATTTT: return "Activity/Mode_CatCryStal";
    case PomActive::ACTIVE_AD: return "Activity/Mode_AD";
    default: return nullptr;
  }
}

static Ref<PomActive> localActivity(int kind) {
  const auto activity = make<PomActive>();
  activity->activeType = kind;
  if (!ActivityInterface::isShowRect(kind)) activity->uid = "#*#" + std::to_string(kind);
  return activity;
}

bool ActivityInterface::isLocalActive(int activeType) {
  return activeType >= PomActive::ACTIVE_CHECK && activeType <= PomActive::ACTIVE_AD;
}

bool ActivityInterface::isShowRect(int activeType) {
  return activeType == PomActive::ACTIVE_CHECK || activeType == PomActive::ACTIVE_WHEEL;
}

bool ActivityInterface::isInActivePreTime(const Ref<PomActive>& pomActive, bool showToast) {
  if (!pomActive->isInPreShowTime()) return false;
  if (showToast) UIHelp::showToast("活动尚未正式开启，敬请期待");
  return true;
}

// ---- the window

void ActivityInterface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(620, 381);
  gridAdapter = node->child<GridAdapter>("LeftTitle/Grid");
  gridRect = node->child<Sprite>("LeftTitle/Rect");
  titleItem = PrefabLoader::getPrefab("Activity/Activity_TitleItem");
  toggle = node->child<Toggle>("UserProtocol");
  toggle->change.add(this, [this] { onEvent_toggleChange(); });
  toggle->setValue(UIUntils::isSilent(UIUntils::nonActivityTip));
}

void ActivityInterface::onEvent_toggleChange() {
  UIUntils::setNonActivityTip(toggle->value() ? UIUntils::today() : -1);
}

void ActivityInterface::closeDialog(Node* obj) {
  DialogBehaviour::closeDialog(obj);
  NetSender::tryShowGetReward();
}

void ActivityInterface::listActivities() {
  const GameData& data = *UserBean::own()->gameData;
  removeAllWith(data.taskBlock->actives, [](auto& one) {
    return !one.isShow || !one.isInShowTime() || (!Statics::ENABLE_ERWEIMA && isLinkActivity(one));
  });
  ActiveImage::dropOthers(data.taskBlock->actives);
  actives = data.taskBlock->actives.copy();
  if (Mode_CatCrystal::isOpening()) actives.add(localActivity(PomActive::ACTIVE_CATTTT));
  if (data.baseBlock->adOn) actives.add(localActivity(PomActive::ACTIVE_AD));
}

static Ref<PomActive> withUid(const List<Ref<PomActive>>& activities, const std::string& uid) {
  return firstRow(activities, [&](auto& one) { return one.uid == uid; });
}

void ActivityInterface::initList() {
  setNetReadyFlag(true);
  depth = node->get<Panel>()->depth();
  gridAdapter->clear();
  closePages();
  listActivities();
  pomObjs = Array<Ptr<Node>>(actives.size());

  List<Ref<PomActive>> tabs = actives.copy();
  for (const int kind : {PomActive::ACTIVE_CHECK, PomActive::ACTIVE_WHEEL}) tabs.add(localActivity(kind));
  const auto entries = entriesFor<ActivietyItem_Data>(tabs, [this](auto& entry, auto& activity) {
    entry.pomActive = activity;
    entry.callObj = [this](const Ref<Record>& tapped) { onTab(tapped.as<PomActive>()); };
  });
  gridAdapter->setListData(entries, titleItem.get(), GRID_TYPE_NONE, true);
  gridRect->node->setActive(false);
  gridAdapter->toStart();
  if (actives.empty()) return;
  const auto stillThere = pomActive00 ? withUid(actives, pomActive00->uid) : nullptr;
  showPomActive(stillThere ? stillThere : actives.first());
}

void ActivityInterface::onTab(const Ref<PomActive>& tapped) {
  if (tapped->activeType == PomActive::ACTIVE_WHEEL && isWheelTurning()) return;
  if (pomActive00 && !isShowRect(tapped->activeType)) {
    NetSender::sendDelectNewFlag(pomActive00, {});
    if (tapped != pomActive00) NetSender::sendDelectNewFlag(tapped, {});
  }
  showPomActive(tapped);
}

bool ActivityInterface::isWheelTurning() const {
  return std::ranges::any_of(node->all<Mode_RollWheel>(true), [](auto* wheel) { return wheel->isRolling; });
}

// ---- the pages

// Ends all spins on `pages` and shows their prizes at once, because the light on a hidden page doesn't move.
static void endSpins(const Node& pages) {
  for (auto* wheel : pages.all<Mode_RollWheel>(true)) wheel->showRewardFinish();
}

void ActivityInterface::showPomActive(const Ref<PomActive>& pomActive) {
  gridRect->node->setActive(false);
  if (isShowRect(pomActive->activeType)) {
    pomActive00 = nullptr;
    if (pomActive->activeType == PomActive::ACTIVE_WHEEL) return NetSender::showRollWheelDialog(true);
    UIHelp::showCheckIn();
    return;
  }
  const int chosen = firstIndexWith(actives, [&](auto& one) { return one.uid == pomActive->uid; });
  for (int index = 0; index < pomObjs.size(); ++index) {
    if (index != chosen && pomObjs[index]) endSpins(*pomObjs[index]);
    UIUntils::setActive(pomObjs[index].get(), index == chosen);
  }
  if (chosen >= 0) guarded("the page of " + pomActive->uid, [&] { showPage(chosen); });
}

void ActivityInterface::showPage(int index) {
  pomActive00 = actives[index];
  const char* name = pageTemplateOf(*pomActive00);
  if (!name) return UIHelp::showToast("未知的活动类型===" + std::to_string(pomActive00->activeType));
  gridRect->node->setActive(true);
  gridRect->node->setPosition(gridAdapter->node->position() + gridAdapter->getTransList()[index]->node->position());
  if (pomObjs[index]) return;
  pomObjs[index] = PrefabLoader::addCopy(node.get(), name, 237, -21);
  if (auto* page = pomObjs[index]->get<ActivityPage>()) page->setData(pomActive00);
}

// Ends running spins and destroys the pages. This happens when the window closes, but not when the whole scene is
// destroyed: then the prizes couldn't be shown.
void ActivityInterface::closePages() {
  endSpins(*node);
  for (Ptr<Node>& page : pomObjs) {
    destroy(page.get());
    page = nullptr;
  }
}

// ---- a tab

void ActivietyItem::onCreate() {
  tex_BG = node->child<Picture>("BG");
  label_Title = node->child<Label>("Title");
  obj_Flag_Reward = node->child("Flag/Flag0");
  obj_Flag_New = node->child("Flag/Flag1");
  obj_Flag_Time = node->child("Flag/Flag2");
  obj_Flag_Pre = node->child("Flag/Flag3");
  UIUntils::setLabelEffect(label_Title.get(), 34, 24);
  touch(node.get()).press.add(this, [](Node*, bool down) {
    if (down) SoundEventer::play_Tab();
  });
  touch(node.get()).click.add(this, [this](Node*) { callBack(callObj, pomActive); });
}

void ActivietyItem::initItem(const Ref<GridItem_Data>& data) {
  const ActivietyItem_Data& entry = *data.as<ActivietyItem_Data>();
  setTitleBean(entry.pomActive, entry.callObj);
}

void ActivietyItem::setTitleBean(const Ref<PomActive>& activity, callbackObj onTap) {
  static const std::array<std::string, 4> localBanners = {"qiandao", "dazhuanpan", "active_cat", "guanggaoft"};
  pomActive = activity;
  callObj = std::move(onTap);
  label_Title->setText(pomActive->activeTitle);
  if (ActivityInterface::isLocalActive(pomActive->activeType))
    return tex_BG->setTexture(
        load<Texture>("NUI/Active/" + localBanners[pomActive->activeType - PomActive::ACTIVE_CHECK]));
  pomActive->initImage();
  showFlags();
}

void ActivietyItem::uiUpdate() {
  if (!pomActive || ActivityInterface::isLocalActive(pomActive->activeType)) return;
  if (const Ref<Texture> banner = pomActive->getActiveImage()->getActiveImageTitle()) tex_BG->setTexture(banner);
  showFlags();
}

void ActivietyItem::showFlags() {
  const bool isAnnounced = pomActive->isInPreShowTime();
  obj_Flag_Pre->setActive(isAnnounced);
  obj_Flag_New->setActive(!isAnnounced && pomActive->isNew);
  obj_Flag_Reward->setActive(!isAnnounced && !pomActive->isNew && pomActive->isHaveReward());
  obj_Flag_Time->setActive(false);
}

void ActivietyItem::onDestroy() {
  if (pomActive) pomActive->destoryActiveImage();
}

}  // namespace game
