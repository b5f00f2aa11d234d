// Selects people and furniture on the map.
#include "api/main_screen.h"
#include "model/girls/staff_bean.h"
#include "restaurant/actors/mao.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// `selectpp` and `selectmm` keep who was selected last, for a move or a drop.

void MapLayer::setSelect(bool) {
  setSelectJJ(nullptr);
  setSelectPP(nullptr);
  setSelectMM(nullptr);
}

// Selects `chosen` and deselects the others. A girl who was put down stays selected until the server has replied,
// because a selected girl does nothing by herself while she is hidden.
template <class T>
static void markOnly(const List<Ptr<T>>& actors, Ptr<T> chosen) {
  for (const Ptr<T>& actor : actors)
    if (!actor->ppbean || !actor->maplayer->lifting.isInHand(*actor->ppbean)) actor->setSelect(false);
  if (chosen) chosen->setSelect(true);
}

void MapLayer::setSelectJJ(Ptr<JiaJu> piece) { markOnly(jjlist, piece); }

void MapLayer::setSelectPP(Ptr<People> person) {
  markOnly(pplist, person);
  if (!person) return;
  selectpp = person;
  selectmm = nullptr;
}

void MapLayer::setSelectMM(Ptr<Mao> cat) {
  markOnly(maolist, cat);
  if (!cat) return;
  selectmm = cat;
  selectpp = nullptr;
}

void MapLayer::resetMainScreen() {
  MainScreen::doShowNormal();
  nowchuguiorchufang = nullptr;
}

}  // namespace game
