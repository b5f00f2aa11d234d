#include "api/kitchen.h"

#include "unbuilt/unwritten.h"

namespace game {

MenuTakeInteface* UIHelp::showMenu(JiaJu*) { return showUnwritten("Menu/Menu", "菜谱", "icon_book"); }
TakeTempeDialog* UIHelp::showTakeTempeDialog(JiaJu*) {
  return showUnwritten("Menu/TakeTempeDialog", "菜谱", "icon_book");
}

}  // namespace game
