// Registers what templates can use for drawing: elements, kinds of resources, and attributes that aren't plain setters.
#include "engine/core/log.h"
#include "engine/draw/picture.h"
#include "engine/host/resources.h"
#include "engine/template/template.h"
#include "engine/values/numbers.h"

namespace game {

static void nameDrawing() {
  resourceKind(typeid(Texture), {".png", ".jpg"}, [](const std::string& bytes, const std::string& path) {
    auto texture = Texture::fromFile(path, bytes);
    texture->name = path.substr(path.rfind('/') + 1);
    return texture;
  });
  resourceKind(typeid(Atlas), {".atlas"},
               [](const std::string&, const std::string& path) { return Atlas::load(path); });

  element("panel", [](Node& node) { node.add<Panel>(); });
  element("widget", [](Node& node) { node.add<Widget>(); });
  element("picture", [](Node& node) { node.add<Picture>(); });
  element("sprite", [](Node& node) { node.add<Sprite>(); });

  attribute<Widget>("size", [](Widget& one, const std::string& text) {
    const Vec2 size = readVec2(text);
    one.setSize(toInt(size.x), toInt(size.y));
  });
  // A picture for which the template gives no size gets that of its file.
  attribute<Sprite>("sprite", [](Sprite& one, const std::string& name) {
    one.setSprite(name);
    one.picture();  // logs a wrong name now, not only when this part of the template is shown
    if (!one.hasSize()) one.pixelPerfect();
  });
  attribute<Picture>("texture", [](Picture& one, const std::string& path) {
    one.setTexture(load<Texture>(path));
    if (!one.texture()) Log::warnMissing("picture " + path);
    if (!one.hasSize()) one.pixelPerfect();
  });
}

[[maybe_unused]] static const bool drawingNamed = (nameDrawing(), true);

}  // namespace game
