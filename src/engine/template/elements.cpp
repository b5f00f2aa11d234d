// The elements, attributes and events that templates can use without naming a class.
#include "engine/draw/mesh.h"
#include "engine/draw/picture.h"
#include "engine/host/resources.h"
#include "engine/motion/tween.h"
#include "engine/scene/scene.h"
#include "engine/template/template.h"
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

// An element's function runs before the attributes of its tag are read, so that they find the
// component it adds.
static void addElements() {
  element("panel", [](Node& node) { node.add<Panel>(); });
  element("sprite", [](Node& node) { node.add<Sprite>(); });
  element("picture", [](Node& node) { node.add<Picture>(); });
  element("label", [](Node& node) { node.add<Label>(); });
  element("toggle", [](Node& node) { node.add<Toggle>(); });
}

static void addAttributes() {
  attribute<Widget>("size", [](Widget& widget, const std::string& text) {
    const Vec2 size = readVec2(text);
    widget.setSize(toInt(size.x), toInt(size.y));
  });
  // For a label this is found before a "size" of a base class, since the search starts at the
  // component's own class.
  attribute<Label>("size", [](Label& label, const std::string& text) {
    const Vec2 size = readVec2(text);
    label.setFit(LabelFit::shrink);  // the text shrinks until it fits into the size that a template gives
    label.setSize(toInt(size.x), toInt(size.y));
  });
  attribute<Tween>("curve", [](Tween& tween, const std::string& text) {
    // The text replaces all earlier keys: "0,0|1,1" leaves exactly two.
    tween.curve.keys.clear();
    for (const std::string& key : split(text, "|")) tween.curve.keys.push_back(readVec2(key));
  });
}

// Adds `call` to an event of the node's component T; false if the node has none.
template <class T>
static bool listenTo(Node& node, Handlers<> T::* event, const std::function<void(bool)>& call) {
  T* component = node.get<T>();
  // These events carry no finger state, so the listener gets false.
  if (component) (component->*event).add(&node, [call] { call(false); });
  return component != nullptr;
}

// Each function returns whether the node has the event: "click" and "press" accept every node,
// while "change" and "finished" need a component that sends them.
static void addEvents() {
  eventAttribute("click", [](Node& node, std::function<void(bool)> call) {
    touch(&node).click.add(&node, [call](Node*) { call(false); });
    return true;
  });
  eventAttribute("press", [](Node& node, std::function<void(bool)> call) {
    touch(&node).press.add(&node, [call](Node*, bool down) { call(down); });
    return true;
  });
  eventAttribute("change", [](Node& node, std::function<void(bool)> call) {
    // The `||` stops at a toggle, so on a node with both components just the toggle is heard.
    return listenTo(node, &Toggle::change, call) || listenTo(node, &Slider::change, call);
  });
  eventAttribute("finished",
                 [](Node& node, std::function<void(bool)> call) { return listenTo(node, &Tween::finished, call); });
}

// Must run before the first template is read, since a word that isn't registered by then counts as
// unknown. Later registrations under the same name replace these.
void startTemplates() {
  addElements();
  addAttributes();
  addEvents();
  findTemplate = [](const std::string& path) { return templateNode(path); };
}

}  // namespace game
