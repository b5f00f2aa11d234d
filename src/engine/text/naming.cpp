#include "engine/host/resources.h"
#include "engine/template/template.h"
#include "engine/text/input.h"
#include "engine/text/label.h"
#include "engine/values/numbers.h"

namespace game {

static void nameLabels() {
  // All fonts but the standard one consist of pictures: an atlas whose sprites are named by their letters.
  resourceKind(typeid(Font), {".atlas"}, [](const std::string&, const std::string& path) {
    auto font = make<PictureFont>(Atlas::load(path), "");
    font->name = path;
    return font;
  });

  element("label", [](Node& node) { node.add<Label>(); });
  element("input", [](Node& node) {
    node.add<TextInput>();  // first, so that the attribute `text` sets the field's text, not the label's
    node.add<Label>();
  });
  attribute<Label>("size", [](Label& one, const std::string& text) {
    const Vec2 size = readVec2(text);
    if (one.fit() == LabelFit::grow) one.setFit(LabelFit::shrink);
    one.setSize(toInt(size.x), toInt(size.y));
  });
}

[[maybe_unused]] static const bool labelsNamed = (nameLabels(), true);

}  // namespace game
