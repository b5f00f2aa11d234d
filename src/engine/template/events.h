// How a template's events reach methods by name.
#pragma once
#include <functional>
#include <string>

#include "engine/scene/node.h"

namespace game {

const Method* findMethod(const Class& type, std::string_view name);  // own first, then those of the bases
bool hasMethod(const Component& component, const std::string& method);
// Methods may take the node, and after it whether a press went down.
void callMethod(Component& component, const std::string& name, Node* sender, bool down = false);

// False if the node has no event of this name.
bool listenTo(const std::string& event, Node& node, std::function<void(bool)> call);

}  // namespace game
