// For things that are drawn between the map and the dialogs.
#pragma once

namespace game::UIHelp {

inline constexpr int underButtons = 999'999;  // depth of a panel over the map, below the main screen's buttons
bool isWindowOpen();                          // whether a dialog is open that takes the taps beside it

}  // namespace game::UIHelp
