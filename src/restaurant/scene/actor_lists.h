// Functions that search the lists of actors of a `MapLayer`.
#pragma once
#include "engine/values/numbers.h"
#include "restaurant/actors/role.h"

namespace game {

template <class T, class Test>
T* firstActor(const List<Ptr<T>>& actors, Test test) {
  for (const Ptr<T>& actor : actors.raw())
    if (test(*actor)) return actor.get();
  return nullptr;
}

template <class T>
T* actorOnCell(const List<Ptr<T>>& actors, int x, int y) {
  return firstActor(actors, [&](const T& actor) { return actor.cellx == x && actor.celly == y; });
}

template <class T, class Test>
List<Ptr<T>> actorsWith(const List<Ptr<T>>& actors, Test test) {
  List<Ptr<T>> found;
  for (const Ptr<T>& actor : actors)
    if (test(*actor)) found.add(actor);
  return found;
}

// Returns a random actor that passes `test`, each with the same chance, or null. They are tried in a random order, so a
// costly test rarely runs for all of them.
template <class T, class Test>
T* anyActor(const List<Ptr<T>>& actors, Test test) {
  for (List<Ptr<T>> left = actors.copy(); !left.empty();) {
    Ptr<T>& drawn = left[Random::range(0, left.size())];
    if (test(*drawn)) return drawn.get();
    drawn = left.last();
    left.removeAt(left.size() - 1);
  }
  return nullptr;
}

inline Vec2 cellOfActor(const Role& actor) { return {float(actor.cellx), float(actor.celly)}; }

inline bool areSideBySide(const Role& one, const Role& other) {
  const Vec2 apart = cellOfActor(one) - cellOfActor(other);
  return std::abs(apart.x) + std::abs(apart.y) == 1;
}

}  // namespace game
