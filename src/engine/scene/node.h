// The tree of everything on the screen. A node has a place, children and components; the components do the work.
#pragma once
#include "engine/core/core.h"
#include "engine/scene/handlers.h"
#include "engine/scene/routine.h"
#include "engine/scene/values.h"
#include "engine/tables/class.h"

namespace game {

class Component;

class Node final : public Thing {
 public:
  explicit Node(std::string name = "");
  ~Node();

  std::string name;
  std::string tag;
  std::string source;  // the template it was made from, for error messages
  int layer = 0;       // taken over by children that are made under it; no effect on drawing

  // ---- place. Only x, y and the rotation about z have an effect
  Vec3 position() const { return position_; }
  Vec3 rotation() const { return rotation_; }  // degrees, counter-clockwise
  Vec3 scale() const { return scale_; }
  void setPosition(Vec3 position);
  void setRotation(Vec3 degrees);
  void setScale(Vec3 scale);
  void setScale(float factor) { setScale(Vec3(factor, factor, factor)); }
  Vec3 worldPosition() const;
  void setWorldPosition(Vec3 position);
  Vec3 worldScale() const;
  Vec2 toWorld(Vec2 local) const { return placing()(local); }
  Vec2 toLocal(Vec2 world) const { return placing().inverse()(world); }
  const Placing& placing() const;  // converts from the node's units to the world

  // ---- tree
  Node* parent() const { return parent_; }
  void setParent(Node* parent);  // keeps the local place; does nothing if `parent` is this node or one below it
  std::vector<Node*> children() const { return children_; }  // a copy, so a loop may destroy as it goes
  int childCount() const { return int(children_.size()); }
  Node* childAt(int index) const;
  int siblingIndex() const;
  void setSiblingIndex(int index);
  bool isUnder(const Node* above) const;  // true for the node itself, too
  std::string path() const;
  std::string describe() const;  // name and class of the first component

  // ---- shown or not
  bool active() const { return active_; }
  void setActive(bool active);
  bool activeInScene() const { return inScene_; }  // the node and all its parents are active and in the scene

  // ---- looking up. "A/B (1)/C" is a path down from this node; inactive nodes are found, too
  Ptr<Node> find(std::string_view path) const;
  Node* child(std::string_view childPath) const;  // throws if it is missing, with node, template and path
  template <class T>
  T* child(std::string_view childPath) const {
    T* found = child(childPath)->template get<T>();
    if (!found) missing(childPath, classOf<T>());
    return found;
  }

  // ---- components. These return the first that is a T or derived from it
  template <class T>
  T* get() const {
    for (Component* component : components_)
      if (auto* found = dynamic_cast<T*>(component)) return found;
    return nullptr;
  }
  Component* get(const Class& wanted) const;
  template <class T>
  std::vector<T*> all(bool inactiveToo = false) const {  // depth first, this node first
    std::vector<T*> found;
    collect<T>(found, inactiveToo);
    return found;
  }
  template <class T>
  T* nearest() const {  // of this node or the nearest parent that has one
    for (const Node* node = this; node; node = node->parent_)
      if (T* found = node->get<T>()) return found;
    return nullptr;
  }
  template <class T>
  T* add() {
    T* component = new T;
    attach(component);
    return component;
  }
  template <class T>
  T* ensure() {
    T* found = get<T>();
    return found ? found : add<T>();
  }
  Component* add(const Class& made);
  void attach(Component* component);  // adds a new component, which the node then owns
  const std::vector<Component*>& components() const { return components_; }

 private:
  friend class Component;
  friend class SceneTree;
  [[noreturn]] void missing(std::string_view childPath, const Class& wanted) const;
  template <class T>
  void collect(std::vector<T*>& found, bool inactiveToo) const;
  void placeChanged();

  Node* parent_ = nullptr;
  std::vector<Node*> children_;
  std::vector<Component*> components_;
  Vec3 position_, rotation_, scale_{1, 1, 1};
  mutable Placing placing_;
  mutable bool placingKnown_ = false;
  bool active_ = true;
  bool inScene_ = false;
  bool created_ = false;  // whether onCreate() has run for the components that it came with
  bool dying_ = false;
};

// Does the work of a node. A subclass overrides only the hooks that it needs.
class Component : public Thing {
 public:
  const Ptr<Node> node;  // set by Node::attach()

  bool enabled() const { return enabled_; }
  void setEnabled(bool enabled);
  bool shown() const { return shown_; }  // active in the scene and enabled

  // What the component is for drawing. Stored here, because drawing visits the whole tree in every frame, and asking
  // for the class would be too slow.
  enum class Drawn : uint8_t { nothing, panel, widget, renderer };
  Drawn drawnAs() const { return drawn_; }

  // Called once, inside the call that first makes it active in the scene. In a copy that is added below a hidden
  // parent, this call is addChild() if the parent has been visible before.
  virtual void onCreate() {}
  virtual void onShow() {}  // called when shown() becomes true
  virtual void onHide() {}
  virtual void onStart() {}  // once, before its first frame; whoever has made it has set it up by then
  // Called in each frame. The empty versions of onFrame() and onLateFrame() switch themselves off at their first call.
  virtual void onFrame() { hooks_ &= ~1; }
  virtual void onLateFrame() { hooks_ &= ~2; }
  virtual void onDestroy() {}
  virtual void onPause(bool paused) {}
  virtual void onFocus(bool focus) {}
  virtual void onQuit() {}

  // Runs after onFrame(), for engine components that move things: springs, tweens, scroll views, particles.
  virtual void onMotion() { hooks_ &= ~4; }
  virtual bool movesWhileHidden() const { return false; }
  // This node, or one above it, has got another parent.
  virtual void onParentChange() {}
  // Copies what a copy needs besides the public fields.
  virtual void copyFrom(const Component& source) {}

 protected:
  Drawn drawn_ = Drawn::nothing;

 private:
  friend class Node;
  friend class SceneTree;
  bool enabled_ = true;
  bool created_ = false;
  bool shown_ = false;
  bool started_ = false;
  bool dying_ = false;
  uint8_t hooks_ = 7;
};

// ---- creating and destroying
// Puts a copy into the scene, at the place that the template has.
Node* copy(const Node* original);
// Adds a copy as last child of `parent`, at position 0, not turned, with scale 1 and the parent's layer.
Node* addChild(Node* parent, const Node* original);
// Adds a new, empty node as last child of `parent`.
Node* addChild(Node* parent, std::string name = "");

// Takes the node out of the tree at once. Its hooks run at the end of the frame; until then all below it can still be
// used.
void destroy(Node* node);
void destroy(Component* component);
void destroy(Node* node, double seconds);
// Destroys at once: when this returns, the hooks have run and every Ptr is empty.
void destroyNow(Node* node);
void destroyNow(Component* component);

// ---- templates: nodes outside the scene, on which no hook ever runs
Node* newTemplate(std::string name);

template <class T>
void Node::collect(std::vector<T*>& found, bool inactiveToo) const {
  if (!inactiveToo && !active_) return;
  for (Component* component : components_)
    if (auto* match = dynamic_cast<T*>(component)) found.push_back(match);
  for (const Node* child : children_) child->collect<T>(found, inactiveToo);
}

}  // namespace game
