// How a template's events reach methods by name.
#pragma once
#include <functional>
#include <string>

#include "engine/scene/node.h"

namespace game {

bool hasMethod(const Component& component, const std::string& method);
// With the node as its argument if the method takes one.
void callMethod(Component& component, const std::string& method, Node* sender);

// False if the node has no event of this name.
bool listenTo(const std::string& event, Node& node, std::function<void()> call);

}  // namespace game
