#include "api/blueprints.h"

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

}  // namespace game
