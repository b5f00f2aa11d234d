// The short answers of the game: busy sign, one-line notices, questions.
#pragma once
#include "api/feedback.h"
#include "ui/blocks/dialogs/tip.h"
#include "ui/core/ui_toast.h"

namespace game {

namespace UIHelp {

// ---- the busy sign: takes all touches at once, shows itself after `delayTime` ms and gives up after `lastTime`
void showLoading(const std::string& text, int64_t delayTime, int64_t lastTime, bool couldCancel, bool notAllowClose);
void hideLoading();

// ---- a toast whose turn has come
UIToast* showToast(const Ref<ToastPoolDat>& poolDat);

// ---- questions. The answer is 1 for the confirm button, 0 for the second one, 2 for the close button. Without a word
// for the second button there is only one.
Ref<TipPoolDat> showTip(const std::string& text, TipWord confirmText, TipWord cancelText, TipDelegate onAnswer,
                        callbackInt tipEnableCallback = {});
Ref<TipPoolDat> showTip_NoTitle(const std::string& text, TipWord confirmText, TipWord cancelText, TipDelegate onAnswer,
                                callbackInt tipEnableCallback = {});
Ref<TipPoolDat> showTip_NoTitle2(const std::string& text, TipWord confirmText, TipWord cancelText, TipDelegate onAnswer,
                                 callbackInt tipEnableCallback = {});  // red for yes
Ref<TipPoolDat> showTip_NoTitle(const Ref<TipPoolDat>& poolDat);
// long texts
Ref<TipPoolDat> showTipFont(const std::string& text, TipWord confirmText, TipWord cancelText, TipDelegate onAnswer);
Tip* showTip(const Ref<TipPoolDat>& poolDat);  // the queue's turn

// ---- not enough crystals
void showCrystalLassTip();
void showBoughtCrystalLassTip(const std::string& msg);

int wordsSoFar();  // how many toasts and questions there have been: so whoever has called others knows if he was told

}  // namespace UIHelp

}  // namespace game
