// Finding things and people on the map.
#include "model/beans/storage_furniture.h"
#include "model/player/staff_bean.h"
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

}  // namespace game
