#include "engine/draw/naming.h"

#include "engine/core/log.h"
#include "engine/draw/picture.h"
#include "engine/host/resources.h"

namespace game {

static Vec4 readSides(const std::string& text) {
  const auto pieces = split(text, ",");
  if (pieces.size() != 4) fail("\"" + text + "\" should be \"left,bottom,right,top\"");
  const auto side = [&](size_t i) { return float(parseFloat(pieces[i])); };
  return {side(0), side(1), side(2), side(3)};
}

static void nameResources() {
  resourceKind(typeid(Texture), {".png", ".jpg"}, [](const std::string& bytes, const std::string& path) {
    auto texture = Texture::fromFile(bytes);
    texture->name = path.substr(path.rfind('/') + 1);
    return texture;
  });
  resourceKind(typeid(Atlas), {".atlas"},
               [](const std::string&, const std::string& path) { return Atlas::load(path); });
}

static void nameWidgets() {
  attribute<Panel>("depth", &Panel::setDepth);
  attribute<Panel>("alpha", &Panel::setAlpha);
  attribute<Panel>("softness", &Panel::setSoftness);
  attribute<Panel>("clipOffset", &Panel::setClipOffset);

  attribute<Widget>("size", [](Widget& one, const std::string& text) {
    const Vec2 size = readVec2(text);
    one.setSize(toInt(size.x), toInt(size.y));
  });
  attribute<Widget>("width", &Widget::setWidth);
  attribute<Widget>("height", &Widget::setHeight);
  attribute<Widget>("depth", &Widget::setDepth);
  attribute<Widget>("pivot", &Widget::setPivot);
  attribute<Widget>("colour", &Widget::setColour);
  attribute<Widget>("alpha", &Widget::setAlpha);
  attribute<Widget>("shader", &Widget::setShader);

  attribute<Picture>("texture", [](Picture& one, const std::string& path) {
    one.setTexture(load<Texture>(path));
    if (!one.texture()) Log::write(Log::warning, "no picture " + path);
  });
  attribute<Picture>("uv", [](Picture& one, const std::string& text) {
    const Vec4 part = readSides(text);
    one.setUv({part.x, part.y, part.z, part.w});
  });
  attribute<Picture>("border", [](Picture& one, const std::string& text) { one.setBorder(readSides(text)); });

  attribute<Sprite>("atlas", [](Sprite& one, const std::string& path) { one.setAtlas(load<Atlas>(path)); });
  attribute<Sprite>("sprite", [](Sprite& one, const std::string& name) {
    one.setSprite(name);
    if (!name.empty() && !one.picture()) Log::write(Log::warning, "no sprite " + name);
  });
  attribute<Sprite>("type", &Sprite::setType);
  attribute<Sprite>("amount", &Sprite::setAmount);
  attribute<Sprite>("way", &Sprite::setWay);
  attribute<Sprite>("invert", &Sprite::setInvert);
  attribute<Sprite>("flip", &Sprite::setFlip);

  element("panel", [](Node& node) { node.add<Panel>(); });
  element("widget", [](Node& node) { node.add<Widget>(); });
  element("picture", [](Node& node) { node.add<Picture>(); });
  element("sprite", [](Node& node) { node.add<Sprite>(); });
}

[[maybe_unused]] static const bool drawingNamed = (nameResources(), nameWidgets(), true);

}  // namespace game
