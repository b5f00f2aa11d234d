#include "engine/scene/node.h"

#include <algorithm>
#include <numbers>

#include "engine/core/log.h"
#include "engine/scene/scene.h"
#include "engine/scene/tree.h"

namespace game {

// ---- placing

Placing Placing::of(Vec3 position, float degrees, Vec3 scale) {
  if (degrees == 0) return {scale.x, 0, 0, scale.y, position.x, position.y};
  const float turn = degrees * std::numbers::pi_v<float> / 180;
  const float s = std::sin(turn), c = std::cos(turn);
  return {c * scale.x, s * scale.x, -s * scale.y, c * scale.y, position.x, position.y};
}

Placing Placing::operator*(const Placing& inner) const {
  return {a * inner.a + c * inner.b, b * inner.a + d * inner.b,     a * inner.c + c * inner.d,
          b * inner.c + d * inner.d, a * inner.x + c * inner.y + x, b * inner.x + d * inner.y + y};
}

Placing Placing::inverse() const {
  const float area = a * d - b * c;
  if (area == 0) return {0, 0, 0, 0, 0, 0};
  const Placing turned{d / area, -b / area, -c / area, a / area, 0, 0};
  const Vec2 moved = turned({x, y});
  return {turned.a, turned.b, turned.c, turned.d, -moved.x, -moved.y};
}

// ---- node: place

Node::Node(std::string name) : name(std::move(name)) {}

Node::~Node() {
  for (Component* component : components_) delete component;
  for (Node* child : children_) delete child;
}

void Node::placeChanged() {
  if (!placingKnown_) return;  // nothing has been computed since the last change, neither here nor below
  placingKnown_ = false;
  for (Node* child : children_) child->placeChanged();
}

void Node::setPosition(Vec3 position) {
  if (position_ == position) return;
  position_ = position;
  placeChanged();
}

void Node::setRotation(Vec3 degrees) {
  if (rotation_ == degrees) return;
  rotation_ = degrees;
  placeChanged();
}

void Node::setScale(Vec3 scale) {
  if (scale_ == scale) return;
  scale_ = scale;
  placeChanged();
}

const Placing& Node::placing() const {
  if (!placingKnown_) {
    const Placing own = Placing::of(position_, rotation_.z, scale_);
    placing_ = parent_ ? parent_->placing() * own : own;
    placingKnown_ = true;
  }
  return placing_;
}

Vec3 Node::worldPosition() const { return {placing().x, placing().y, position_.z}; }

void Node::setWorldPosition(Vec3 position) {
  const Vec2 local = parent_ ? parent_->toLocal(position) : Vec2(position);
  setPosition({local.x, local.y, position.z});
}

Vec3 Node::worldScale() const {
  Vec3 scale = scale_;
  for (const Node* node = parent_; node; node = node->parent_) {
    scale.x *= node->scale_.x;
    scale.y *= node->scale_.y;
    scale.z *= node->scale_.z;
  }
  return scale;
}

// ---- node: tree

bool Node::isUnder(const Node* above) const {
  for (const Node* node = this; node; node = node->parent_)
    if (node == above) return true;
  return false;
}

void Node::setParent(Node* parent) {
  if (!parent) parent = SceneTree::get().root;
  if (this == SceneTree::get().root || this == SceneTree::get().kept) fail("the top of the scene has no parent");
  if (parent == parent_ || parent->isUnder(this)) return;
  if (parent_) std::erase(parent_->children_, this);
  parent_ = parent;
  parent->children_.push_back(this);
  dying_ = false;
  placeChanged();
  placingKnown_ = false;
  SceneTree::get().refresh(this);
  for (Component* component : all<Component>(true)) component->onParentChange();
}

Node* Node::childAt(int index) const {
  if (index < 0 || index >= childCount()) badIndex(index, childCount());
  return children_[size_t(index)];
}

int Node::siblingIndex() const {
  if (!parent_) return 0;
  const auto& all = parent_->children_;
  return int(std::find(all.begin(), all.end(), this) - all.begin());
}

void Node::setSiblingIndex(int index) {
  if (!parent_) return;
  auto& all = parent_->children_;
  std::erase(all, this);
  all.insert(all.begin() + std::clamp(index, 0, int(all.size())), this);
}

std::string Node::path() const { return parent_ && parent_->parent_ ? parent_->path() + "/" + name : name; }

std::string Node::describe() const {
  return components_.empty() ? name : name + " (" + classOf(*components_[0]).name + ")";
}

std::string placeOfCall(const char* kind, const AnyPtr& owner) {
  const std::string place = kind;
  if (const auto* node = dynamic_cast<Node*>(owner.thing())) return place + " at " + node->path();
  const auto* component = dynamic_cast<Component*>(owner.thing());
  if (!component) return place;
  return place + " of " + classOf(*component).name + (component->node ? " at " + component->node->path() : "");
}

void Node::setActive(bool active) {
  if (active_ == active) return;
  active_ = active;
  SceneTree::get().refresh(this);
}

// ---- node: looking up

Ptr<Node> Node::find(std::string_view path) const {
  if (path.empty()) return const_cast<Node*>(this);
  const size_t end = path.find('/');
  const std::string_view first = path.substr(0, end);
  const std::string_view rest = end == path.npos ? std::string_view() : path.substr(end + 1);
  if (first == "..") return parent_ ? parent_->find(rest) : nullptr;
  for (const Node* child : children_)
    if (child->name == first)
      if (auto found = child->find(rest)) return found;
  return nullptr;
}

Node* Node::child(std::string_view childPath) const {
  if (auto found = find(childPath)) return found.get();
  fail("\"" + std::string(childPath) + "\" is missing in " + path() + (source.empty() ? "" : " of template " + source));
}

void Node::missing(std::string_view childPath, const Class& wanted) const {
  fail("\"" + std::string(childPath) + "\" in " + path() + " has no " + wanted.name +
       (source.empty() ? "" : " (template " + source + ")"));
}

Component* Node::get(const Class& wanted) const {
  for (Component* component : components_)
    if (classOf(*component).isA(wanted)) return component;
  return nullptr;
}

// ---- components

Component* Node::add(const Class& made) {
  Thing* thing = made.makeThing ? made.makeThing() : nullptr;
  auto* component = dynamic_cast<Component*>(thing);
  if (!component) {
    delete thing;
    fail(std::string(made.name) + " is no component that can be made");
  }
  attach(component);
  return component;
}

void Node::attach(Component* component) {
  if (component->node) fail("this component has a node");
  std::construct_at(&component->node, this);
  components_.push_back(component);
  if (inScene_) SceneTree::get().show(component);
}

void Component::setEnabled(bool enabled) {
  if (enabled_ == enabled) return;
  enabled_ = enabled;
  if (!node || !node->inScene_) return;
  if (enabled)
    SceneTree::get().show(this);
  else
    SceneTree::get().hide(this);
}

// ---- copies

namespace {

struct Copier {
  std::vector<std::pair<const Thing*, Thing*>> twins;

  Thing* twin(const Thing* original) const {
    for (auto& [from, to] : twins)
      if (from == original) return to;
    return nullptr;
  }

  Node* tree(const Node* original) {
    Node* made = new Node(original->name);
    twins.push_back({original, made});
    made->tag = original->tag;
    made->source = original->source;
    made->layer = original->layer;
    made->setPosition(original->position());
    made->setRotation(original->rotation());
    made->setScale(original->scale());
    made->setActive(original->active());
    for (const Component* component : original->components()) {
      const Class& type = classOf(*component);
      if (!type.makeThing) fail(std::string(type.name) + " can't be copied");
      auto* twin = static_cast<Component*>(type.makeThing());
      twins.push_back({component, twin});
      twin->setEnabled(component->enabled());
      made->attach(twin);
    }
    for (const Node* child : original->children()) tree(child)->setParent(made);
    return made;
  }

  // References inside the copied tree point into the copy; all others stay.
  AnyPtr moved(AnyPtr pointer) const {
    Thing* inside = twin(pointer.thing());
    return inside ? AnyPtr(inside) : pointer;
  }

  void field(const Type& type, void* from, void* to) const {
    const bool known = type.handling && type.kind != Kind::function;
    if (!known) return;  // handlers and the state of running work aren't copied
    if (type.kind == Kind::thing) {
      *static_cast<AnyPtr*>(to) = moved(*static_cast<AnyPtr*>(from));
    } else if (type.kind == Kind::list || type.kind == Kind::array) {
      elements(type, from, to);
    } else {
      type.handling->assign(to, from);
    }
  }

  // Copies the elements, so that the two lists don't share them.
  void elements(const Type& type, void* from, void* to) const {
    if (type.handling->isNull(from)) return type.handling->assign(to, from);
    const int count = type.handling->count(from);
    type.handling->resize(to, count);
    auto* source = static_cast<char*>(type.handling->items(from));
    auto* target = static_cast<char*>(type.handling->items(to));
    for (int i = 0; i < count; ++i)
      field(*type.element, source + i * type.element->size, target + i * type.element->size);
  }

  void fields() const {
    for (auto& [from, to] : twins) {
      auto* source = dynamic_cast<const Component*>(from);
      if (!source) continue;
      auto* target = static_cast<Component*>(to);
      for (const Class* type = &classOf(*source); type; type = type->base) {
        if (std::string_view(type->name) == "Component") break;
        for (const Field& one : type->fields)
          if (!one.isStatic()) field(*one.type, one.in(const_cast<Component*>(source)), one.in(target));
      }
      target->copyFrom(*source);
    }
  }
};

Node* copyTree(const Node* original) {
  Copier copier;
  Node* made = copier.tree(original);
  copier.fields();
  if (!made->name.ends_with("(Clone)")) made->name += "(Clone)";
  return made;
}

void setLayer(Node* node, int layer) {
  node->layer = layer;
  for (Node* child : node->children()) setLayer(child, layer);
}

}  // namespace

Node* copy(const Node* original) {
  if (!original) fail("nothing to copy");
  Node* made = copyTree(original);
  made->setParent(SceneTree::get().root);
  return made;
}

Node* addChild(Node* parent, const Node* original) {
  if (!original) fail("nothing to copy");
  Node* made = copyTree(original);
  made->setPosition({});
  made->setRotation({});
  made->setScale(1);
  if (parent) setLayer(made, parent->layer);
  made->setParent(parent);
  return made;
}

Node* addChild(Node* parent, std::string name) {
  Node* made = new Node(std::move(name));
  if (parent) made->layer = parent->layer;
  made->setParent(parent);
  return made;
}

Node* newTemplate(std::string name) { return new Node(std::move(name)); }

void destroy(Node* node) { SceneTree::get().remove(node, false); }
void destroy(Component* component) { SceneTree::get().remove(component, false); }
void destroyNow(Node* node) { SceneTree::get().remove(node, true); }
void destroyNow(Component* component) { SceneTree::get().remove(component, true); }
void destroy(Node* node, double seconds) {
  after(node, seconds, [node] { destroy(node); });
}

}  // namespace game
