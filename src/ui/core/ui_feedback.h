// Short messages to the player: the busy sign, toasts and questions.
#pragma once
#include "api/feedback.h"
#include "ui/blocks/dialogs/tip.h"
#include "ui/core/ui_toast.h"

namespace game {

namespace UIHelp {

// ---- the busy sign. It takes all touches at once, becomes visible after `delayTime` ms and closes after `lastTime` ms
void showLoading(const std::string& text, int64_t delayTime, int64_t lastTime, bool couldCancel, bool notAllowClose);
void hideLoading();

// ---- the toast itself, for `ToastPool`
UIToast* showToast(const Ref<ToastPoolDat>& poolDat);

// ---- questions
// The answer is 1 for the confirm button, 0 for the second button, 2 for the close button. Without a text for the
// second button there is only the first.
Ref<TipPoolDat> showTip(const std::string& text, ButtonText confirmText, ButtonText cancelText, TipDelegate onAnswer,
                        callbackInt tipEnableCallback = {});
Ref<TipPoolDat> showTip_NoTitle(const std::string& text, ButtonText confirmText, ButtonText cancelText,
                                TipDelegate onAnswer, callbackInt tipEnableCallback = {});
Ref<TipPoolDat> showTip_NoTitle2(const std::string& text, ButtonText confirmText, ButtonText cancelText,
                                 TipDelegate onAnswer,
                                 callbackInt tipEnableCallback = {});  // the confirm button is red
Ref<TipPoolDat> showTip_NoTitle(const Ref<TipPoolDat>& poolDat);
// Asks before it calls `action`. The question has a checkbox "今日不再提醒" (no more reminders today): once that is
// ticked, `action` is called without a question until the day ends. `silentDay` is the day that user_info.h stores for
// this question, and `silence` sets it.
void askUnlessSilent(int silentDay, void (*silence)(int day), const std::string& text, ButtonText confirmText,
                     ButtonText cancelText, std::function<void()> action);

// For long texts.
Ref<TipPoolDat> showTipFont(const std::string& text, ButtonText confirmText, ButtonText cancelText,
                            TipDelegate onAnswer);
Tip* showTip(const Ref<TipPoolDat>& poolDat);  // called when it is the question's turn in the queue

// ---- not enough crystals
void showCrystalLassTip();
void showBoughtCrystalLassTip(const std::string& msg);

}  // namespace UIHelp

}  // namespace game
