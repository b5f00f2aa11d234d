#include "api/blueprints.h"

#include "restaurant/scene/map_layer.h"
#include "unbuilt/unwritten.h"

namespace game {

BluePrintDialog* UIHelp::showBluePrintDialog() {
  return showUnwritten("BluePrint/BluePrintDialog", "图纸", "icon_house");
}
BluePrintDetailsDialog* UIHelp::showBluePrintDetailsDialog(const Ref<PomBlueprint>&, int, const Array<byte>&) {
  return showUnwritten("BluePrint/BluePrintDetailsDialog", "图纸", "icon_house");
}
BlueUnlockDialog* UIHelp::showBlueUnlockDialog(const Ref<BlueprintLimitDefBean>&, callbackInt) {
  return showUnwritten("BluePrint/BlueUnlockDialog", "图纸", "icon_house");
}

void Blueprints::renewManager() {}
void Blueprints::releaseThumbnails() {}

// ---- decoration/map_blueprints.cpp
void MapLayer::tuzhi() {}
Routine MapLayer::suoluetu() { co_return; }
void MapLayer::yulantu() {}
void MapLayer::getyulantu(const Ref<PomBlueprint>& blueprint, const Ref<Texture>& tex) {}

}  // namespace game
