// Screens and parts of screens are written as XML under content/ui/ and found by the game's own path.
//   small letter  a child node with its widget        <sprite name="bg" sprite="panel_cream" size="680,520"/>
//   capital       a component of the node around it   <LoginDialog account="Account/Input"/>
//   use, set      another template with changes; as the root of a file, a variant of it
// What the loader doesn't know it refuses with file, line and a hint; the rest of the template is still made.
#pragma once
#include <functional>
#include <string>

#include "engine/scene/node.h"

namespace game {

// The template itself, a node outside the scene, read once. "Cover/Login" is also looked for under "NUIPrefab/".
// None if nobody has written it. A file that is no XML ends the step that asks for it.
Node* templateNode(const std::string& path);
Node* neededTemplate(const std::string& path);  // throws in place of none

// Destroys a template that has been read: whoever asks next gets it from its file again.
void forgetTemplate(const std::string& path);

// The engine's own elements and events; takes over as the finder of scenes.
void startTemplates();

// ---- for those who make components. An attribute sets the public field of its name, or calls setX with one value.

// One that is neither.
using SetAttribute = std::function<void(Component& component, const std::string& text)>;
void attribute(const std::type_info& type, const std::string& name, SetAttribute set);
template <class T, class Set>
void attribute(const std::string& name, Set set) {
  attribute(typeid(T), name,
            [set](Component& component, const std::string& text) { set(static_cast<T&>(component), text); });
}

// An element with a small letter and the components it brings.
void element(const std::string& name, std::function<void(Node& node)> make);

// An attribute that binds an event of a node to a method: "click", "press", "change", "finished". The call takes
// whether a press went down.
using Listen = std::function<bool(Node& node, std::function<void(bool)> call)>;  // false if the node has no such event
void eventAttribute(const std::string& name, Listen listen);

// ---- values as templates write them
Vec2 readVec2(const std::string& text);
Rect readArea(const std::string& text);  // "w,h" round the middle, or "x,y,w,h"

}  // namespace game
