// Screens and parts of screens are XML files under content/ui/, named by their path.
//   small letter  a child node with its widget        <sprite name="bg" sprite="panel_cream" size="680,520"/>
//   capital       a component of the node around it   <LoginDialog account="Account/Input"/>
//   use, set      another template with changes; as the root of a file, a variant of it
// Unknown elements and attributes are logged with file, line and a suggestion; the rest of the template is still made.
#pragma once
#include <functional>
#include <string>

#include "engine/scene/node.h"

namespace game {

// Returns the template itself, a node outside the scene. Its file is read only once. "Cover/Login" is also looked for
// under "NUIPrefab/". Null if there is no such file; throws if it isn't valid XML.
Node* templateNode(const std::string& path);
Node* neededTemplate(const std::string& path);  // throws if there is no such file

// Destroys a template; the next one who asks for it gets it from its file again.
void forgetTemplate(const std::string& path);

// Registers the engine's own elements, attributes and events, and lets scenes find their templates.
void startTemplates();

// ---- for authors of components. An attribute sets the public field of its name, or calls setX with one value

// Registers an attribute that is neither of these.
using SetAttribute = std::function<void(Component& component, const std::string& text)>;
void attribute(const std::type_info& type, const std::string& name, SetAttribute set);
template <class T, class Set>
void attribute(const std::string& name, Set set) {
  attribute(typeid(T), name,
            [set](Component& component, const std::string& text) { set(static_cast<T&>(component), text); });
}

// Registers an element with a small letter; `make` adds its components to the node.
void element(const std::string& name, std::function<void(Node& node)> make);

// Registers an event that a template can bind to a method: "click", "press", "change", "finished". `call` takes whether
// the finger went down (only for "press").
using Listen = std::function<bool(Node& node, std::function<void(bool)> call)>;  // false if the node has no such event
void eventAttribute(const std::string& name, Listen listen);

// ---- values as templates write them
Vec2 readVec2(const std::string& text);
Rect readArea(const std::string& text);  // "w,h" with the origin in the middle, or "x,y,w,h" with x,y in the middle

}  // namespace game
