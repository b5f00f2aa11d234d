/*
 * Lets an event call a method by its name through the class tables: findMethod chooses it, and
 * callMethod fills its arguments by their types from the sender and the finger state.
 */
#include "engine/template/events.h"

#include "engine/tables/method.h"

namespace game {

const Method* findMethod(const Class& type, std::string_view name) {
  for (const Class* one = &type; one; one = one->base)
    for (const Method& method : one->methods)
      if (method.name == name && !method.isStatic && method.result->kind == Kind::nothing && method.callable())
        return &method;
  return nullptr;
}

bool hasMethod(const Component& component, const std::string& method) { return findMethod(classOf(component), method); }

void callMethod(Component& component, const std::string& name, Node* sender, bool down) {
  const Method* method = findMethod(classOf(component), name);
  if (!method) fail(std::string(classOf(component).name) + " has no method " + name);
  Ptr<Node> held = sender;
  std::vector<void*> values{&component};
  for (const Type* type : method->arguments) {
    // A reference is filled like the type it refers to, so `const bool&` is treated as `bool`.
    if (type->kind == Kind::reference) type = type->element;
    // An argument for a base class of Node takes the sender too.
    const bool isNode = type->of && classOf<Node>().isA(*type->of);
    if (isNode && type->kind == Kind::thing)
      values.push_back(&held);
    else if (isNode && type->kind == Kind::pointer)
      values.push_back(&sender);
    else if (type->kind == Kind::boolean)
      values.push_back(&down);
    else
      fail(name + " takes a " + type->name + ", which an event can't give");
  }
  // The list holds addresses, the object's first. No place for a result is needed, because
  // findMethod accepts only methods that return nothing.
  method->call(values.data(), nullptr);
}

}  // namespace game
