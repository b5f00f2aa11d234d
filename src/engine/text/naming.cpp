#include "engine/draw/naming.h"
#include "engine/host/resources.h"
#include "engine/text/input.h"
#include "engine/text/label.h"

namespace game {

static void nameLabels() {
  // There is one font; its names are the game's.
  resourceKind(typeid(Font), {".font"}, [](const std::string&, const std::string& path) { return make<Font>(path); });

  attribute<Label>("text", &Label::setText);
  attribute<Label>("font", [](Label& one, const std::string& path) { one.setFont(load<Font>(path)); });
  attribute<Label>("fontSize", &Label::setFontSize);
  attribute<Label>("spacing", &Label::setSpacing);
  attribute<Label>("lineSpacing", &Label::setLineSpacing);
  attribute<Label>("marks", &Label::setMarks);
  attribute<Label>("align", &Label::setAlign);
  attribute<Label>("fit", &Label::setFit);
  attribute<Label>("size", [](Label& one, const std::string& text) {
    const Vec2 size = readVec2(text);
    if (one.fit() == LabelFit::grow) one.setFit(LabelFit::shrink);
    one.setSize(toInt(size.x), toInt(size.y));
  });
  attribute<Label>("effect", &Label::setEffect);
  attribute<Label>("effectColour", &Label::setEffectColour);
  attribute<Label>("effectDistance", &Label::setEffectDistance);
  attribute<Label>("gradient", &Label::setGradient);
  attribute<Label>("gradientTop", &Label::setGradientTop);
  attribute<Label>("gradientBottom", &Label::setGradientBottom);
  element("label", [](Node& node) { node.add<Label>(); });

  attribute<TextInput>("text", &TextInput::setText);
  attribute<TextInput>("placeholder", &TextInput::setPlaceholder);
  attribute<TextInput>("masked", &TextInput::setMasked);
  element("input", [](Node& node) {
    node.add<TextInput>();  // before the label, so that `text` is what the player has typed
    node.add<Label>();
  });
}

[[maybe_unused]] static const bool labelsNamed = (nameLabels(), true);

}  // namespace game
