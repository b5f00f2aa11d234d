#include "staff/recruitment/summoning.h"

#include "api/pop_ups.h"
#include "api/recruitment.h"
#include "common/logger.h"
#include "common/tool.h"
#include "defs/numbers/statics.h"
#include "defs/rows/staff.h"
#include "device/project_setting.h"
#include "device/sound_eventer.h"
#include "engine/host/resources.h"
#include "engine/touch/touch.h"
#include "engine/values/texts.h"
#include "model/girls/staff_bean.h"
#include "resources/res_manager.h"
#include "staff/recruitment/draw_results.h"
#include "staff/recruitment/entrance.h"
#include "ui/core/request_origin.h"
#include "ui/core/staff_figure.h"
#include "ui/core/ui_help.h"

namespace game {

static constexpr int kSummoningDepth = 10;

// ---- the queue of draws

List<Ref<Record>> UIHelp::ListRandom(const List<Ref<Record>>& myList) {
  List<Ref<Record>> list = myList;  // shares its elements with `myList`, so that is shuffled, too
  if (list.size() < 2) return list;
  for (int i = 0; i < list.size(); ++i) std::swap(list[i], list[Tool::getRandom(list.size() - 1)]);
  return list;
}

bool isDrawOnShow() { return RecuritAnimation::getInstance() || StaffRecruitShowInteface::getInstance(); }

bool RecuritAnimation_Data::isBeingRevealed() const {
  return isDrawOnShow() || StaffRecruitStaffAnimation::getInstance();
}

void RecuritAnimation_Data::open() {
  UIHelp::recuritDates.remove(Ref(this));
  RewardDialogLoopDat::open();
}

static RewardList asRewards(const List<Ref<Record>>& items) {
  RewardList rewards;
  for (const Ref<Record>& item : items) {
    const auto* girl = dynamic_cast<const StaffBean*>(item.get());
    rewards.add(girl ? make<RewardBean>(Statics::TYPE_STAFF, girl->getId(), 1) : item.as<RewardBean>());
  }
  return rewards;
}

void UIHelp::addRecuritDates(const List<Ref<Record>>& items, bool isCrystalRoll) {
  if (!isDrawOnShow() && ReplyScope::isStale()) return showReward(asRewards(items), "");
  const auto draw = make<RecuritAnimation_Data>();
  draw->items = ListRandom(items);
  draw->isCrystalRoll = isCrystalRoll;
  draw->rewardList = asRewards(items);
  recuritDates.add(draw);
  showRecuritAnimation(true);
  DialogPool::addDialog(draw);
}

// A draw and the entrance of a girl from elsewhere wait for each other. If the results lay over such an entrance,
// nobody could end it, and the entrances of the drawn girls would wait for it for ever.
void UIHelp::showRecuritAnimation(bool tryShow) {
  if (tryShow && (isDrawOnShow() || StaffRecruitStaffAnimation::getInstance())) return;
  if (recuritDates.empty()) return showRemainStaffAniBufs();
  const Ref<RecuritAnimation_Data> next = recuritDates.first();
  recuritDates.removeAt(0);
  showRecuritAnimation(next);
}

RecuritAnimation* UIHelp::showRecuritAnimation(const Ref<RecuritAnimation_Data>& data) {
  const ReplyScope apart;  // opens the show even if a stale reply is being handled
  auto* show = open<RecuritAnimation>("Staff/RecuritAnimation");
  show->poolEntry = data;
  show->setBean(data->items, data->isCrystalRoll);
  return show;
}

void UIHelp::clearRecuritDates() { recuritDates.clear(); }

// ---- the show

void RecuritAnimation::onCreate() {
  instance = this;
  setShowAnim(true);
  setClickOutZoneClose(false);
  touch(node->child("Texture")).click.add(this, &RecuritAnimation::closeDialog);
  skelEffect = ResManager::getGameObject("allpre", "vapaintnodeskel")->get<APaintNodeSkel>();
  skelEffect->create1(node.get(), "summon", "summon");
  skelEffect->setdepth(kSummoningDepth);
  skelEffect->node->setScale(0.65f);
}

void RecuritAnimation::onStart() {
  constexpr int kFrameRateOfShows = 60;
  panelDepth = node->get<Panel>()->depth();
  skelEffect->setdepth(panelDepth + kSummoningDepth);
  front->setDepth(panelDepth + kSummoningDepth + 1);
  ProjectSetting::setFps(kFrameRateOfShows);
}

void RecuritAnimation::onFrame() {
  if (skelEffect) skelEffect->logic();
}

// The results set the usual frame rate again. If a change of scene ends the show before they open, it is set here.
void RecuritAnimation::onDestroy() {
  if (!isPlayEnd) ProjectSetting::setFps(ProjectSetting::usualFps);
}

void RecuritAnimation::setBean(const List<Ref<Record>>& items, bool isCrystalRoll) {
  constexpr int kPlainShow = 2, kGrandShow = 3;
  items_ = items;
  if (StaffRecruitShowInteface::limaflag) {
    showResults();
    return closeDialog(nullptr);
  }
  showRarestSilhouette();
  SoundEventer::play(SoundEventer::snd_roll_open_box);
  skelEffect->playAction(isCrystalRoll ? kGrandShow : kPlainShow, false);
  skelEffect->addEvent(this, [this](const std::string& name, int, const std::string&) {
    if (name != "Transition") return;
    Logger::Log("transiotn==================");
    showResults();
  });
  skelEffect->zhengstate->complete.add(this, [this](const std::string&) {
    Logger::Log("变身=================");
    showResults();  // also if the animation lacks the event "Transition"
    closeDialog(nullptr);
  });
}

void RecuritAnimation::showRarestSilhouette() {
  constexpr const char* kLace[] = {"#E2D3C4", "#A5D7EC", "#C5ADE8", "#FFCF5C", "#FFFFFF"};  // for the rarities N to UR
  Ref<StaffBean> rarest;
  for (const Ref<Record>& entry : items_)
    if (const auto girl = girlIn(entry); girl && (!rarest || girl->getDef()->Rare > rarest->getDef()->Rare))
      rarest = girl;
  if (!rarest) return;
  const Ref<Texture> herself = UIUntils::largePictureOf(*rarest);
  for (const Ptr<Picture>& shape : shapes) shape->setTexture(herself);
  const int rarity = rarest->getDef()->Rare;
  lace->setColour(parseColour(kLace[rarity - StaffRareDef::STAFF_RARE_N]));
  if (rarity == StaffRareDef::STAFF_RARE_UR) lace->setTexture(load<Texture>("NUI/StaffRecurit/lace_ur"));
}

void RecuritAnimation::showResults() {
  if (!isPlayEnd) {
    isPlayEnd = true;
    UIHelp::showStaffRecruitShow(items_)->poolEntry = poolEntry;
  }
}

void RecuritAnimation::closeDialog(Node* obj) {
  if (!isPlayEnd) return;
  DialogBehaviour::closeDialog(obj);
  if (getInstance() != this) return;
  instance = nullptr;
  UIHelp::showRecuritAnimation(true);  // a draw may have been added after the results were closed
}

}  // namespace game
