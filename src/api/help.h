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

void jump_ToID(int id, const Ref<Record>& ob = {});

}  // namespace MonitorJumper

}  // namespace game
