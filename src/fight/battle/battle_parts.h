// Helpers to create and remove fighters, bullets, buffs and effects.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"

namespace game {

// Adds a figure under `parent`. It is visible as soon as it plays an action.
APaintNodeSkel* addBattleFigure(Node* parent, const std::string& picture, const std::string& model, int depth);
inline APaintNodeSkel* addFlyFigure(Node* parent, int depth) { return addBattleFigure(parent, "fly", "Fly", depth); }
inline APaintNodeSkel* addBuffFigure(Node* parent, int depth) { return addBattleFigure(parent, "buff", "Buff", depth); }

void playBattleSound(const std::string& name);

inline float signOf(float x) { return x < 0 ? -1.f : 1.f; }

// Removes and destroys all elements for which `isDone` returns true. `isDone` may add elements to the list.
template <class T, class IsDone>
void removeIf(List<Ptr<T>>& list, IsDone isDone) {
  for (int i = 0; i < list.size();) {
    T& one = *list[i];
    if (!isDone(one)) {
      ++i;
      continue;
    }
    list.removeAt(i);
    destroy(one.node.get());
  }
}

template <class T>
void updateAndRemove(List<Ptr<T>>& list, float dt) {
  removeIf(list, [dt](T& one) {
    one.logic(dt);
    return one.over;
  });
}

template <class T>
void removeAll(List<Ptr<T>>& list) {
  removeIf(list, [](T&) { return true; });
}

}  // namespace game
