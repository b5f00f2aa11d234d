#include "script/lessons/trail.h"

#include <span>

#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/blocks/lists/grid_attach.h"

namespace game {

namespace {

// How far a trail has been followed: to a thing, to a list, or to nothing.
struct Reached {
  Thing* thing = nullptr;
  const Type* listType = nullptr;
  const void* list = nullptr;

  Node* node() const {
    const auto* component = dynamic_cast<Component*>(thing);
    return component ? component->node.get() : dynamic_cast<Node*>(thing);
  }
};

Reached valueAt(const Type& type, const void* at) {
  if (type.kind == Kind::thing) return {static_cast<const AnyPtr*>(at)->thing()};
  return type.element ? Reached{nullptr, &type, at} : Reached{};
}

Reached fieldOf(Thing& thing, std::string_view name) {
  const Field* field = classOf(thing).anyField(name);
  return field ? valueAt(*field->type, field->in(dynamic_cast<void*>(&thing))) : Reached{};
}

// Returns a field of a thing. For a node, this is a field of one of its components.
Reached follow(const Reached& from, std::string_view name) {
  if (!from.thing) return {};
  const auto* node = dynamic_cast<Node*>(from.thing);
  if (!node) return fieldOf(*from.thing, name);
  for (Component* component : node->components())
    if (classOf(*component).anyField(name)) return fieldOf(*component, name);
  return {};
}

template <class Rows>
Reached rowOf(const Rows& rows, int index) {
  return {index < rows.size() ? rows[index].get() : nullptr};
}

Reached elementOf(const Reached& from, int index) {
  if (const auto* grid = dynamic_cast<GridAdapter*>(from.thing)) return rowOf(grid->getTransList(), index);
  if (const auto* grid = dynamic_cast<GridAttach*>(from.thing)) return rowOf(grid->getTransList(), index);
  if (const auto* tabs = dynamic_cast<IconTable*>(from.thing)) return rowOf(tabs->GetChildList(), index);
  if (!from.list) return {};
  const Handling& list = *from.listType->handling;
  if (index >= list.count(from.list)) return {};
  const Type& element = *from.listType->element;
  return valueAt(element, static_cast<const char*>(list.items(from.list)) + size_t(index) * element.size);
}

}  // namespace

Node* nodeAtEndOf(std::string_view trail) {
  const size_t slash = trail.find('/');
  std::vector<std::string> steps = split(trail.substr(0, slash), ".");
  const Class* first = findClass(steps[0]);
  if (!first) return nullptr;
  if (first->info) steps.insert(steps.begin() + 1, "instance");
  const Field* beginning = first->anyField(steps.at(1));
  if (!beginning || !beginning->isStatic()) return nullptr;

  Reached reached = valueAt(*beginning->type, beginning->address);
  for (const std::string& step : std::span(steps).subspan(2))
    reached = std::isdigit(step[0]) ? elementOf(reached, parseInt(step)) : follow(reached, step);
  Node* node = reached.node();
  return node && slash != trail.npos ? node->find(trail.substr(slash + 1)).get() : node;
}

}  // namespace game
