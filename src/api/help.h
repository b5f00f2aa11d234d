// Help pages, and jumps to where a thing is done.
#pragma once
#include "engine/core/core.h"

namespace game {

class HelpInteface;

namespace UIHelp {

HelpInteface* showHelpInteface();

}  // namespace UIHelp

namespace HelpJumper {

void showHelper(int iconIndex, int tabIndex);
void jumpTo(int id);  // a row of `HelpJump`

}  // namespace HelpJumper

namespace MonitorJumper {

inline constexpr int toCrystalDraw = 20, toCoinDraw = 21;
inline constexpr int toPackages = 65;  // turns the open warehouse to them

void jump_ToID(int id, const Ref<Record>& ob = {});

}  // namespace MonitorJumper

}  // namespace game
