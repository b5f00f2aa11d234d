// The openers of the dialogs that stand between the cover and the game.
#pragma once
#include "api/callback.h"

namespace game {

enum class PolicyPage { privacy, agreement, both };

namespace UIHelp {

void show_Cover_Login();
void show_Cover_Reg();
void showYinSiDialog(PolicyPage type, callbackInt callInt = {}, bool youjujue = false);  // "with refusal"
void showQuanXianDialog(callbackInt callInt);

}  // namespace UIHelp

}  // namespace game
