// The engine's own view of the node tree: who is in the scene, whose hooks are due, what is to be freed.
#pragma once
#include "engine/scene/node.h"

namespace game {

class SceneTree {
 public:
  static SceneTree& get();

  Node* root = nullptr;                // of the shown scene
  Node* kept = nullptr;                // beside it, survives scene changes
  std::function<void(Node*)> leaving;  // told before a node hides or ends

  void wake(Node* node);     // it and what is below became active in the scene
  void sleep(Node* node);    // or ceased to be
  void refresh(Node* node);  // compares with the parents and wakes or puts to sleep
  void show(Component* component);
  void hide(Component* component);

  void detach(Node* node);
  void remove(Node* node, bool now);
  void remove(Component* component, bool now);

  void runStarts();  // until nobody waits for it
  void runFrames();
  void runMotion();
  void runLateFrames();
  void runDestroyed();  // hooks of what was destroyed in this frame
  void free();          // the memory of it

  template <class Call>
  void forAll(Call call) {  // every component that has been created and lives
    const auto list = components_;
    for (const auto& component : list)
      if (component && component->created_) call(component.get());
  }

 private:
  SceneTree();
  void create(Component* component);
  void leave(Node* node);  // no longer in the scene, without hooks yet
  void end(Node* node);
  void end(Component* component);
  uint8_t& due(const Component* component);
  template <class Call>
  void visit(int hook, const char* name, Call call);

  std::vector<Ptr<Component>> components_;  // in order of creation
  std::vector<Ptr<Component>> hooked_;      // without those whose class is known to write no hook of every frame
  // By the place of a component's Ptr, the hooks that it may want now. Of the thousands in a restaurant few want any,
  // and fetching each from memory to ask it would be a tenth of the frame.
  std::vector<uint8_t> due_;
  std::vector<Ptr<Component>> waitingStart_;
  std::vector<Ptr<Node>> destroyedNodes_;
  std::vector<Ptr<Component>> destroyedComponents_;
  std::vector<Thing*> graveyard_;
  bool forgotten_ = false;  // some entries of these two are empty
  size_t unhooked_ = 0;     // so many of hooked_ turned out to write none
};

}  // namespace game
