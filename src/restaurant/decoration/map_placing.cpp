// Furnishing a whole floor by a blueprint.
#include "model/beans/lists.h"
#include "restaurant/scene/map_layer.h"
#include "text/lan.h"
#include "ui/core/ui_feedback.h"

namespace game {

bool MapLayer::youzuocai() const {
  return anyWith(eventlist, [](const CTEvent& event) {
    return event.eid == CTEvent::EID_ZUOCAI || event.eid == CTEvent::EID_ZUOCAI2;
  });
}

void MapLayer::yijianbuzhi(const Ref<PomBlueprint>& blueprint) {
  if (!youzuocai()) return zhenbuzhi(blueprint);
  const auto& words = Lan::zhongwen[29];
  UIHelp::showTip(words[0], words[1], words[2], [blueprint, map = Ptr(this)](int button) {
    if (button == Tip::TIP_CONFIRM && map) map->zhenbuzhi(blueprint);
  });
}

}  // namespace game
