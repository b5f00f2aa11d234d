#include "staff/cards/wide_list.h"

#include "engine/draw/picture.h"
#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

void widenStaffList(Node* contentGroup, GridAdapter* list) {
  const int more = AdaptiveUI::pixel_OffsetX / 4;
  auto* ground = contentGroup->child<Sprite>("Container/ContentItem");
  ground->setWidth(ground->width() + 2 * more);
  auto* window = list->getScrollPanel()->get<Panel>();
  const Vec2 seen = window->viewSize();
  window->setBaseRegion({0, 0, seen.x + float(2 * more), seen.y});
  list->setCell(int(list->cellWidth) + 2 * more / list->maxColumeLimit, int(list->cellHeight));
  const auto move = [&](const char* part, AdaptiveType way) {
    if (const Ptr<Node> found = contentGroup->find(part)) AdaptiveUI::adjustAdapter(found.get(), way);
  };
  for (const char* part : {"UpTabGroup/TopTable", "Container/popupList", "Container/popupList1"})
    move(part, AdaptiveType::TYPE_LEFT_1z4);
  for (const char* part : {"Container/StaffLimit", "Container/CatCount"}) move(part, AdaptiveType::TYPE_RIGHT_1z4);
}

}  // namespace game
