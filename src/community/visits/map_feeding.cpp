// Feeds a fish to a friend's box. If the friend would give one back automatically but the player couldn't receive it,
// the player is asked first.
#include "api/trees.h"
#include "defs/rows/global.h"
#include "defs/rows/shops.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/belongings/wish.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/various.h"
#include "player/user_bean.h"
#include "restaurant/scene/bursts.h"
#include "restaurant/scene/map_layer.h"
#include "text/names/general.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/user_info.h"

namespace game {

// Asks the player before feeding. Each question can be switched off for the rest of the day.
static void warnBeforeFeeding(Ptr<MapLayer> map, LabelText text, int silentDay, void (*silence)(int day)) {
  UIHelp::askUnlessSilent(silentDay, silence, textOf(text), "是", "否", [map] {
    if (map) map->visit.zhenfish();
  });
}

void MapVisit::fishboxfish() {
  if (!map.visitbean->getUserData()->autoRefish) return zhenfish();
  const Ref<PomCatBox> own = UserBean::own()->gameData->baseBlock->catBox;
  if (own->resId == -1)
    return warnBeforeFeeding(&map, LabelText::noFishBox, UIUntils::fish2TipDay, UIUntils::setfish2TipDay);
  if (CatBoxDef::getman(own))
    return warnBeforeFeeding(&map, LabelText::fishBoxIsFullyGrown, UIUntils::fish3TipDay, UIUntils::setfish3TipDay);
  if (own->dailySum < GlobalDef::getValue("CATBOX_FEEDED_DAILYLIMIT_VALUE")) return zhenfish0();
  warnBeforeFeeding(&map, LabelText::enoughFishToday, UIUntils::fish1TipDay, UIUntils::setfish1TipDay);
}

void MapVisit::zhenfish0() {
  if (map.visitbean->getUserData()->storageFish != 0) return zhenfish();
  warnBeforeFeeding(&map, LabelText::friendHasNoFish, UIUntils::fish0TipDay, UIUntils::setfish0TipDay);
}

void MapVisit::zhenfish() {
  NetSender::sendFishBoxFish(map.visitbean->getUserId(), 1, [box = map.scenery.fishbox](int code) {
    if (code != Callback::SUCCESS || !box) return;
    box->setshejiaopao(/*shown=*/false, 0, 0, nullptr, /*iconvisible=*/false);
    Bursts::pop(box, [] { UIHelp::showToast("投喂成功"); });
  });
}

}  // namespace game
