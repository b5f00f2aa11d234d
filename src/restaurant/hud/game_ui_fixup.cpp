// The row of buttons for rearranging the room.
#include "api/decoration.h"
#include "api/outcomes.h"
#include "api/shop.h"
#include "api/warehouse.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rules/service.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/hud/game_ui.h"
#include "text/ct_tools.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "text/names/general.h"
#include "ui/core/name_prompt.h"
#include "ui/core/ui_feedback.h"

namespace game {

// Returns null once the player has finished rearranging: the buttons can still be tapped while their row slides out.
static JJConfigNode* rearranging() {
  const MapLayer* map = MapLayer::own();
  return map && map->arranging.configflag ? map->arranging.jjconfignode.get() : nullptr;
}

// ---- what is being rearranged

void GameUIInteface::setModeIndex(int index) {
  modeIndex = index;
  for (int i = 0; i < modeButList.size(); ++i) modeButList[i]->setActive(i == index);
  if (index >= 0 && index < modeButList.size()) MapLayer::own()->arranging.setconfig(true, index);
}

void GameUIInteface::onEvent_FixUp_butMode(Node*) {
  if (rearranging()) setModeIndex((modeIndex + 1) % modeButList.size());
}

// ---- getting and removing furniture

void GameUIInteface::onEvent_FixUp_butStore(Node*) { UIHelp::showStore(); }
void GameUIInteface::onEvent_FixUp_butShop(Node*) { UIHelp::showShop(); }

void GameUIInteface::onEvent_FixUp_butAllClear(Node*) {
  JJConfigNode* room = rearranging();
  if (!room) return;
  const bool isUpstairs = room->maplayer->twocengflag;
  room->askFirst(textOf(isUpstairs ? DialogText::clearRoom : DialogText::clearRoomWithDishes),
                 [room] { room->delall(); });
}

// ---- finishing, buying, and saving a blueprint

void GameUIInteface::onEvent_FixUp_butBack(Node*) {
  if (JJConfigNode* room = rearranging()) room->fanhui();
}

void GameUIInteface::onEvent_FixUp_butShopCar(Node*) {
  if (rearranging()) Decoration::showCart();
}

void GameUIInteface::onEvent_FixUp_CreateBluePrint(Node*) {
  if (rearranging()) MapLayer::own()->arranging.tuzhi();
}

// ---- renaming the restaurant

void GameUIInteface::onEvent_FixUp_butReName(Node*) {
  const auto rename = [](const std::string& name, int agreedPrice) {
    const std::string wanted = trimmed(name);
    if (wanted.empty() || wanted == UserBean::own()->getUserData()->cafe_name) return;
    NetSender::sendSetCafeName(name, false, {}, agreedPrice);
  };
  UIHelp::sellNewName(textOf(DialogText::renameWithCard), textOf(DialogText::renameForCrystals),
                      PellixStatic::reviseCafeNick_crystal, rename);
}

}  // namespace game
