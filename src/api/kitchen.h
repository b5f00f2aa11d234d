// Cooking.
#pragma once
#include "engine/core/core.h"

namespace game {

class JiaJu;
class MenuTakeInteface;
class TakeTempeDialog;
class UICF;

namespace UIHelp {

MenuTakeInteface* showMenu(JiaJu* kitchen);
TakeTempeDialog* showTakeTempeDialog(JiaJu* kitchen);  // a stove's heat

}  // namespace UIHelp

namespace Kitchen {

void refreshKitchen();  // the lists of stoves in the screens for cooking and research, where they are open
void addxg(const Ptr<UICF>& closeUp, int bk, int sk, int ok);  // `UICF::addxg`, if it is shown

}  // namespace Kitchen

}  // namespace game
