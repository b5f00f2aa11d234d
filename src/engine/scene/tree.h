// The engine's own view of the node tree: which nodes are in the scene, which hooks must run, what must be freed.
#pragma once
#include "engine/scene/node.h"

namespace game {

class SceneTree {
 public:
  static SceneTree& get();

  Node* root = nullptr;                // of the present scene
  Node* kept = nullptr;                // for nodes that survive scene changes
  std::function<void(Node*)> onLeave;  // called before a node is hidden or destroyed

  void wake(Node* node);   // the node and what is below it have become active in the scene
  void sleep(Node* node);  // the node and what is below it are no longer active in the scene
  // Calls wake(), sleep() or prepare() if the node's own state and that of its parents ask for it.
  void refresh(Node* node);
  void create(Component* component);  // calls onCreate() unless it has run; show() does that, too
  void prepare(Node* node);           // creates all components that wake() would show, but doesn't show them
  void show(Component* component);
  void hide(Component* component);

  void detach(Node* node);
  void remove(Node* node, bool now);
  void remove(Component* component, bool now);

  void runStarts();  // until no component waits for onStart()
  void runFrames();
  void runMotion();
  void runLateFrames();
  void runDestroyed();  // hooks of what was destroyed in this frame
  void free();          // frees the memory of what was destroyed

  template <class Call>
  void forAll(Call call) {  // every component that has been created and isn't destroyed
    const auto list = components_;
    for (const auto& component : list)
      if (component && component->created_) call(component.get());
  }

 private:
  SceneTree();
  void leave(Node* node);  // the node is no longer in the scene; hooks run later
  void end(Node* node);
  void end(Component* component);
  uint8_t& due(const Component* component);
  template <class Call>
  void visit(int hook, const char* name, Call call);

  std::vector<Ptr<Component>> components_;  // in order of creation
  std::vector<Ptr<Component>> hooked_;  // without those whose class is known to override no hook that runs every frame
  // Which hooks each component may need now. The index is the `place` of the component's Ptr. Of the thousands of
  // components in a restaurant only a few need any. To fetch them all from memory and ask each would take a tenth of
  // the frame.
  std::vector<uint8_t> due_;
  std::vector<Ptr<Component>> waitingStart_;
  std::vector<Ptr<Node>> destroyedNodes_;
  std::vector<Ptr<Component>> destroyedComponents_;
  std::vector<Thing*> graveyard_;
  bool forgotten_ = false;  // components_ and hooked_ have empty entries
  size_t unhooked_ = 0;     // how many in hooked_ have turned out to override no such hook
};

void stepRoutines();
void stepDrawnRoutines();  // the same, for routines that wait for frameDrawn()

}  // namespace game
