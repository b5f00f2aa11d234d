#include "ui/core/ui_feedback.h"

#include "api/pop_ups.h"
#include "api/staff_room.h"
#include "api/story.h"
#include "engine/core/log.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/cells/touch_effects.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/toast_place.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_loading.h"
#include "ui/core/user_info.h"

namespace game {

namespace UIHelp {

// ---- the busy sign

void showLoading(const std::string& text, int64_t delayTime, int64_t lastTime, bool couldCancel, bool notAllowClose) {
  hideLoading();
  Node* sign = PrefabLoader::addCopy(parentForNotice(getUIRoot()), "Loading");
  PlatformTools::orderPanelDeath(sign, maxDepth);
  sign->get<UILoading>()->setContent(text, delayTime, lastTime, couldCancel, notAllowClose);
}

void hideLoading() {
  if (UILoading* sign = UILoading::getInstance()) sign->closeDialog();
}

// ---- toasts

void showToast(const std::string& content) { ToastPool::addToast(make<ToastPoolDat>(content)); }

UIToast* showToast(const Ref<ToastPoolDat>& poolDat) {
  auto* toast = PrefabLoader::add<UIToast>(parentForNotice(getTopRoot()), "Tip/Toast", 0, 200);
  toast->setText(poolDat);
  return toast;
}

// ---- effects under the finger

// Unlike parentForNotice(), this prefers the story to the girl's room, because here the story covers the room.
static Node* addTouchEffect(const std::string& name, float x, float y) {
  Node* parent = Story::isStoryRunning() ? Story::dialogRoot() : StaffRoom::dialogRoot();
  Node* effect = PrefabLoader::addCopy(parent ? parent : getTopRoot(), name);
  effect->setPosition({x, y});
  return effect;
}

void showClickDown(float x, float y) { addTouchEffect("ClickDown", x, y); }
ClickDragShow* showClickDrag(float x, float y) { return addTouchEffect("ClickDrag", x, y)->get<ClickDragShow>(); }

// ---- questions

static Ref<TipPoolDat> question(const std::string& text, ButtonText confirmText, ButtonText cancelText,
                                TipDelegate onAnswer, callbackInt tipEnableCallback) {
  auto tip = make<TipPoolDat>();
  tip->text = text;
  tip->confirmText = std::move(confirmText);
  tip->centleText = std::move(cancelText);
  tip->dele = std::move(onAnswer);
  tip->tipEnableCallback = std::move(tipEnableCallback);
  return tip;
}

Ref<TipPoolDat> showTip_NoTitle(const Ref<TipPoolDat>& poolDat) {
  DialogPool::addDialog(poolDat);
  return poolDat;
}
Ref<TipPoolDat> showTip(const std::string& text, ButtonText confirmText, ButtonText cancelText, TipDelegate onAnswer,
                        callbackInt tipEnableCallback) {
  return showTip_NoTitle(question(text, confirmText, cancelText, onAnswer, tipEnableCallback));
}
Ref<TipPoolDat> showTip_NoTitle(const std::string& text, ButtonText confirmText, ButtonText cancelText,
                                TipDelegate onAnswer, callbackInt tipEnableCallback) {
  return showTip_NoTitle(question(text, confirmText, cancelText, onAnswer, tipEnableCallback));
}
Ref<TipPoolDat> showTip_NoTitle2(const std::string& text, ButtonText confirmText, ButtonText cancelText,
                                 TipDelegate onAnswer, callbackInt tipEnableCallback) {
  const auto tip = question(text, confirmText, cancelText, onAnswer, tipEnableCallback);
  tip->button1_Color = BUTTON_COLOR::RED;
  tip->button2_Color = BUTTON_COLOR::YELLOR;
  return showTip_NoTitle(tip);
}
void askUnlessSilent(int silentDay, void (*silence)(int day), const std::string& text, ButtonText confirmText,
                     ButtonText cancelText, std::function<void()> action) {
  if (UIUntils::isSilent(silentDay)) {
    Log::write(Log::normal, "今日不再提醒");
    return action();
  }
  const auto silenceIfTicked = [silence, today = UIUntils::today()](int box) {
    if (box == Tip::TIP_ENABLE_SELECTED) silence(today);
  };
  showTip(text, confirmText, cancelText, ifConfirmed(std::move(action)), silenceIfTicked);
}

Ref<TipPoolDat> showTipFont(const std::string& text, ButtonText confirmText, ButtonText cancelText,
                            TipDelegate onAnswer) {
  const auto tip = question(text, confirmText, cancelText, onAnswer, {});
  tip->TipType = TipPoolDat::TIP_TYPE_TIPFONT;
  return showTip_NoTitle(tip);
}

Tip* showTip(const Ref<TipPoolDat>& poolDat) {
  static const char* const templates[] = {"Tip/Tip", "Tip/TipFont", "Tip/TipNoTitle"};
  Tip* tip = open<Tip>(templates[poolDat->TipType]);
  if (!tip->node->isUnder(Story::otherroot())) TutoriaInteface::object_tipDialog = tip->node;
  tip->setText(poolDat);
  return tip;
}

void showBoughtCrystalLassTip(const std::string& msg) { showTip_NoTitle(msg, Lan::but_confirm, {}, {}); }

void showCrystalLassTip() { showBoughtCrystalLassTip(textOf(GeneralText::tooFewCrystals)); }

}  // namespace UIHelp

}  // namespace game
