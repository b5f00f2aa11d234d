// Cooking.
#pragma once
#include "engine/core/core.h"

namespace game {

class JiaJu;
class MenuTakeInteface;
class TakeTempeDialog;

namespace UIHelp {

MenuTakeInteface* showMenu(JiaJu* kitchen);
TakeTempeDialog* showTakeTempeDialog(JiaJu* kitchen);  // a stove's heat

}  // namespace UIHelp

}  // namespace game
