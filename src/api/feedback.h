// Short messages to the player, for all layers of the code. Questions and the busy sign are in ui/core/ui_feedback.h.
#pragma once
#include <string>

namespace game::UIHelp {

void showToast(const std::string& content);  // one line that rises and fades

}  // namespace game::UIHelp
