// Finding things and people on the map.
#include "api/restaurant.h"
#include "model/player/user_bean.h"
#include "restaurant/grid/cell_data.h"
#include "restaurant/scene/map_layer.h"

namespace game {

template <class T, class Test>
static T* firstActor(const List<Ptr<T>>& actors, Test test) {
  for (const Ptr<T>& actor : actors)
    if (test(*actor)) return actor.get();
  return nullptr;
}

template <class T>
static int countOfKind(const List<Ptr<T>>& actors, int kind) {
  int count = 0;
  for (const Ptr<T>& actor : actors) count += actor->bigkind == kind && actor->visible;
  return count;
}

JiaJu* MapLayer::getJiaJu(int64_t beanid) const {
  return firstActor(jjlist, [&](const JiaJu& piece) { return piece.jjbean && piece.jjbean->uid == beanid; });
}

JiaJu* MapLayer::getJiaJuByPos(int x, int y) const {
  return firstActor(jjlist, [&](const JiaJu& piece) { return piece.cellx == x && piece.celly == y; });
}

JiaJu* MapLayer::firstOfKind(int kind) const {
  return firstActor(jjlist, [&](const JiaJu& piece) { return piece.bigkind == kind; });
}

int MapLayer::getJiaJuNum(int kind) const { return countOfKind(jjlist, kind); }

People* MapLayer::getFuWuYuanByUid(int64_t uid) const {
  return firstActor(pplist, [&](const People& person) { return person.ppbean && person.ppbean->getUid() == uid; });
}

People* MapLayer::getFuWuYuanById(int id) const {
  return firstActor(pplist, [&](const People& person) { return person.ppbean && person.ppbean->getId() == id; });
}

int MapLayer::getFuWuYuanNum(int kind) const { return countOfKind(pplist, kind); }

// ---- how good a rest upstairs is

static FurnitureRows ownPiecesUpstairs(int type) {
  FurnitureRows rows;
  for (const auto& piece : UserBean::own()->gameData->storageFurnitureList)
    if (piece->type == type && piece->useType == StorageFurniture::USE_IN_STAFFROOM)
      rows.add(UserBean::getFurnitureDefBean(piece));
  return rows;
}

float MapLayer::getjiacheng(int k) {
  int bonus = 0;
  for (const auto& row : ownPiecesUpstairs(Statics::TYPE_F_SECONDFLOOR))
    if (const auto event = rowById(Furniture_EventDef::datas, row->eventId))
      bonus += k == Furniture_EventDef::POWER_ADD ? event->getPowerAdd() : event->getExpAdd();
  return float(bonus);
}

float MapLayer::getshushidu() {
  int cells = 0;
  for (int type : {Statics::TYPE_DECO, Statics::TYPE_F_SECONDFLOOR})
    for (const auto& row : ownPiecesUpstairs(type)) cells += row->XTile * row->YTile;
  return float(cells) / float(CellData::roomwidth * CellData::roomheight);
}

bool UpperFloor::isThere() { return MapLayer::getInstance() && UserBean::own(); }
float UpperFloor::coveredShare() { return MapLayer::getshushidu(); }
float UpperFloor::bonusADay(int effect) { return MapLayer::getjiacheng(effect); }

}  // namespace game
