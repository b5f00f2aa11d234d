// Saved and shared layouts of the restaurant.
#pragma once
#include "api/callback.h"

namespace game {

class BluePrintDetailsDialog;
class BluePrintDialog;
class BlueUnlockDialog;
struct BlueprintLimitDefBean;
struct PomBlueprint;

namespace UIHelp {

BluePrintDialog* showBluePrintDialog();
BluePrintDetailsDialog* showBluePrintDetailsDialog(const Ref<PomBlueprint>& bluePrint, int showType,
                                                   const Array<byte>& imagebytes);
BlueUnlockDialog* showBlueUnlockDialog(const Ref<BlueprintLimitDefBean>& defBean, callbackInt callInt);

}  // namespace UIHelp

namespace Blueprints {

void renewManager();       // drops all blueprints that were fetched
void releaseThumbnails();  // frees the small pictures of the blueprints

}  // namespace Blueprints

}  // namespace game
