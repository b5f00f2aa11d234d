/*
 * Opens the special-customer screen through showUnwritten, with one path for any tanrenwuid.
 */
#include "api/restaurant.h"
#include "unbuilt/unwritten.h"

namespace game {

CustomInterface* UIHelp::showCustomInterface(int tanrenwuid) {
  return showUnwritten("Prefabs/uis/custom/CustomInterface", "特殊顾客", "icon_smile");
}

}  // namespace game
