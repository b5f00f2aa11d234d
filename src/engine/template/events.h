// Calls the methods that templates name for events.
#pragma once
#include <functional>
#include <string>

#include "engine/scene/node.h"

namespace game {

// Returns the first method of this name that works on an object and returns nothing; null if there is none. Own methods
// come first, then those of the base classes.
const Method* findMethod(const Class& type, std::string_view name);
bool hasMethod(const Component& component, const std::string& method);
// The method may take the node that sent the event, and after it whether the finger went down ("press").
void callMethod(Component& component, const std::string& name, Node* sender, bool down = false);

// Calls `call` at each such event; false if the node has no event of this name.
bool listenTo(const std::string& event, Node& node, std::function<void(bool)> call);

}  // namespace game
