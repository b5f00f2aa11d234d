/*
 * Carries components through creation, showing, starting, their hooks of each frame, hiding,
 * destruction and freeing. refresh() compares a node's flags with its parent's and calls wake(),
 * sleep() or prepare(), which walk down the subtree. show() and hide() keep a byte of due hooks
 * for each component, and visit() reads it to choose what runs. Destruction goes in steps:
 * remove() unlinks and queues, runDestroyed() runs the last hooks and empties the Ptrs, and free()
 * deletes. Hooks may change the tree themselves, so flags change before a hook is called.
 */
#include "engine/scene/tree.h"

#include <algorithm>

#include "engine/motion/tween.h"

namespace game {

SceneTree& SceneTree::get() {
  // Never deleted, so the tree still exists while other static objects are destroyed at exit.
  static auto* tree = new SceneTree;
  return *tree;
}

SceneTree::SceneTree() {
  root = new Node("Scene");
  kept = new Node("Kept");
  // Set by hand, because refresh() counts a node without a parent as inactive and would never wake
  // these two.
  root->inScene_ = kept->inScene_ = root->created_ = kept->created_ = true;
}

static auto hookPlace(const Component* component, const char* hook) {
  return [component, hook] {
    const Node* node = component->node.get();
    return std::string(classOf(*component).name) + "." + hook + (node ? " at " + node->path() : "");
  };
}

enum FrameHook { frameHook = 1, lateFrameHook = 2, motionHook = 4 };  // the bits of a component's `hooks_`

// The hooks that may run while a component is hidden. Only tweens have one, because `whileHidden` can be set at any
// time.
static uint8_t dueWhileHidden(const Component* component) {
  return dynamic_cast<const Tween*>(component) ? motionHook : 0;
}

uint8_t& SceneTree::due(const Component* component) {
  const size_t place = AnyPtr(component).place;
  // With 10 entries, place 12 makes it 13, and the new bytes are 0. Growing may move the bytes, so
  // don't keep the returned reference while other components are added.
  if (place >= due_.size()) due_.resize(place + 1);
  return due_[place];
}

// ---- entering and leaving the scene

void SceneTree::create(Component* component) {
  if (component->created_) return;
  component->created_ = true;
  components_.push_back(component);
  hooked_.push_back(component);
  due(component) = dueWhileHidden(component);
  guarded(hookPlace(component, "onCreate"), [&] { component->onCreate(); });
}

void SceneTree::show(Component* component) {
  create(component);
  if (component->shown_ || !component->enabled_ || component->dying_ || !component->node->inScene_) return;
  component->shown_ = true;
  due(component) = component->hooks_;
  // A component that is hidden and shown again before runStarts() stands here twice; `started_`
  // makes the second entry harmless.
  if (!component->started_) waitingStart_.push_back(component);
  guarded(hookPlace(component, "onShow"), [&] { component->onShow(); });
}

void SceneTree::hide(Component* component) {
  if (!component->shown_) return;
  component->shown_ = false;
  due(component) = dueWhileHidden(component);
  guarded(hookPlace(component, "onHide"), [&] { component->onHide(); });
}

// Hooks may change the tree meanwhile, so each step checks again whether the node is still where it was.
void SceneTree::wake(Node* node) {
  node->inScene_ = node->created_ = true;
  const auto components = node->components_;
  std::vector<Ptr<Component>> own(components.begin(), components.end());
  for (auto& component : own)
    if (component && component->node.get() == node && node->inScene_) show(component.get());
  const auto below = node->children_;
  std::vector<Ptr<Node>> children(below.begin(), below.end());
  for (auto& child : children)
    if (child && child->parent_ == node && node->inScene_ && child->active_ && !child->inScene_) wake(child.get());
}

void SceneTree::prepare(Node* node) {
  if (node->created_) return;
  node->created_ = true;
  const std::vector<Ptr<Component>> own(node->components_.begin(), node->components_.end());
  for (const auto& component : own)
    if (component) create(component.get());
  const std::vector<Ptr<Node>> children(node->children_.begin(), node->children_.end());
  for (const auto& child : children)
    if (child && child->parent_ == node && child->active_) prepare(child.get());
}

void SceneTree::sleep(Node* node) {
  if (onLeave) onLeave(node);
  // Cleared before the hooks, so that an onHide() that calls show() for a component of this node
  // has no effect.
  node->inScene_ = false;
  std::vector<Ptr<Component>> own(node->components_.begin(), node->components_.end());
  for (auto& component : own)
    if (component) hide(component.get());
  std::vector<Ptr<Node>> children(node->children_.begin(), node->children_.end());
  for (auto& child : children)
    if (child && child->parent_ == node && child->inScene_) sleep(child.get());
}

void SceneTree::refresh(Node* node) {
  const bool isActive = node->active_ && !node->dying_ && node->parent_;
  const bool now = isActive && node->parent_->inScene_;
  if (now && !node->inScene_) wake(node);
  if (!now && node->inScene_) sleep(node);
  // What is added to a window can be filled at once, also while another window hides this one.
  if (isActive && !now && node->parent_->created_) prepare(node);
}

// ---- destroying

void SceneTree::detach(Node* node) {
  if (node->parent_) std::erase(node->parent_->children_, node);
  node->parent_ = nullptr;
}

// Components keep `shown_` until end() hides them. Meanwhile runStarts() and visit() pass them
// over, because they also ask for the node's `inScene_`.
void SceneTree::leave(Node* node) {
  if (onLeave && node->inScene_) onLeave(node);
  node->inScene_ = false;
  for (Node* child : node->children_) leave(child);
}

void SceneTree::remove(Node* node, bool now) {
  if (!node || node == root || node == kept) return;
  if (!node->dying_) {
    detach(node);
    leave(node);
    node->dying_ = true;
    if (!now) destroyedNodes_.push_back(node);
  }
  // Also ends a node that an earlier call has only queued. One that has ended already must not get
  // into the graveyard twice, or free() would delete it twice.
  if (now && AnyPtr(node)) end(node);
}

void SceneTree::remove(Component* component, bool now) {
  if (!component) return;
  if (!component->dying_) {
    component->dying_ = true;
    if (Node* node = component->node.get()) std::erase(node->components_, component);
    if (!now) destroyedComponents_.push_back(component);
  }
  if (now && AnyPtr(component)) end(component);
}

// A hook may end the component or node again, which then is in the graveyard already.
void SceneTree::end(Component* component) {
  const AnyPtr itself(component);
  hide(component);
  if (std::exchange(component->created_, false))
    guarded(hookPlace(component, "onDestroy"), [&] { component->onDestroy(); });
  if (!itself) return;
  component->invalidatePtrs();
  forgotten_ = true;
  graveyard_.push_back(component);
}

void SceneTree::end(Node* node) {
  // First all hooks, parents before children, while every Ptr still works. Then all these Ptrs become empty.
  const AnyPtr itself(node);
  // Plain pointers will do: if a hook ends one of these components, its memory stays until free(),
  // and its cleared flags keep its hooks from running again.
  std::vector<Component*> below = node->all<Component>(true);
  for (Component* component : below) hide(component);
  for (Component* component : below)
    if (std::exchange(component->created_, false))
      guarded(hookPlace(component, "onDestroy"), [&] { component->onDestroy(); });
  if (!itself) return;
  detach(node);  // a hook may have put it back into the scene
  struct Vanish {
    static void all(Node* node) {
      for (Component* component : node->components_) component->invalidatePtrs();
      node->invalidatePtrs();
      for (Node* child : node->children_) all(child);
    }
  };
  Vanish::all(node);
  forgotten_ = true;
  graveyard_.push_back(node);
}

void SceneTree::runDestroyed() {
  // Hooks may destroy more, which goes into the emptied lists and gets its turn in the next round.
  while (!destroyedNodes_.empty() || !destroyedComponents_.empty()) {
    const auto nodes = std::exchange(destroyedNodes_, {});
    const auto components = std::exchange(destroyedComponents_, {});
    // Components come first, so that their onDestroy() can still reach a node that was destroyed
    // in the same round.
    for (const auto& component : components)
      if (component) end(component.get());
    for (const auto& node : nodes)
      if (node && node->dying_) end(node.get());
  }
}

void SceneTree::free() {
  if (InUse::any()) return;
  // Taken out first, so that whatever a destructor adds waits for the next call.
  const auto dead = std::exchange(graveyard_, {});
  for (Thing* thing : dead) delete thing;
}

// ---- hooks that run every frame

void SceneTree::runStarts() {
  for (int round = 0; !waitingStart_.empty(); ++round) {
    // Rounds 0 to 1000 may run. If components still wait after these 1001 rounds, a hook probably
    // shows a new one each time.
    if (round > 1000) fail("start hooks make each other without end");
    const auto waiting = std::exchange(waitingStart_, {});
    for (const auto& component : waiting) {
      if (!component || component->started_ || component->dying_) continue;
      // Whatever is hidden by now drops out of the list; show() enters it again, as `started_` is
      // still false.
      if (!component->shown_ || !component->node->inScene_) continue;
      component->started_ = true;
      guarded(hookPlace(component.get(), "onStart"), [&] { component->onStart(); });
    }
  }
}

template <class Call>
void SceneTree::visit(int hook, const char* name, Call call) {
  const size_t count = hooked_.size();  // components that are added meanwhile wait for the next frame
  // By index, because a hook that creates components may make `hooked_` grow and move. Entries are
  // erased only in runFrames(), before its visit.
  for (size_t i = 0; i < count; ++i) {
    if (!(due_[hooked_[i].place] & hook)) continue;
    Component* component = hooked_[i].get();
    if (!component || component->dying_) continue;
    // `hooks_` may have lost bits since show() copied it. If 7 is due and `hooks_` is 5, 5
    // remains, and a visit for lateFrameHook (2) stops at the next line.
    due(component) &= component->hooks_;
    if (!(due(component) & hook)) continue;
    const bool visible = component->shown_ && component->node->inScene_;
    if (!visible && !(hook == motionHook && component->enabled_ && component->movesWhileHidden())) continue;
    guarded(hookPlace(component, name), [&] { call(component); });
    // Counts a component once: when `hooks_` is 0, the next visit clears its due byte and doesn't
    // get this far.
    unhooked_ += !component->hooks_;
  }
}

void SceneTree::runFrames() {
  if (forgotten_)
    for (auto* list : {&components_, &hooked_}) std::erase_if(*list, [](const auto& component) { return !component; });
  forgotten_ = false;
  // Waits until more than a quarter is useless, so that the list isn't rewritten for each single
  // one: of 100 entries, 26 must be.
  if (unhooked_ > hooked_.size() / 4) {
    std::erase_if(hooked_, [](const auto& component) { return component && !component->hooks_; });
    unhooked_ = 0;
  }
  visit(frameHook, "onFrame", [](Component* component) { component->onFrame(); });
}
// Like runLateFrames(), leaves the tidying to runFrames(); visit() skips entries that have become
// empty since.
void SceneTree::runMotion() {
  visit(motionHook, "onMotion", [](Component* component) { component->onMotion(); });
}
void SceneTree::runLateFrames() {
  visit(lateFrameHook, "onLateFrame", [](Component* component) { component->onLateFrame(); });
}

}  // namespace game
