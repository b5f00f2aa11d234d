// Small pictures by name, cut from one large one.
#pragma once
#include <map>

#include "engine/draw/texture.h"

namespace game {

struct AtlasSprite : Record {
  std::string name;
  Ref<Texture> texture;
  Vec4 border;  // left, bottom, right, top: what stays as it is when the picture is stretched
  int width() const { return texture->width(); }
  int height() const { return texture->height(); }
};

class Atlas : public Record {
 public:
  // Text: "page W H", then a line "name x y w h [left bottom right top]" for each, x and y from the top left.
  // Throws on a line that makes no sense.
  Atlas(std::string_view text, const Pixels& page);
  static Ref<Atlas> load(const std::string& path);  // packaged, without extension; empty if missing

  std::string name;
  Ref<AtlasSprite> find(const std::string& sprite) const;  // none if there is none
  bool empty() const { return order_.empty(); }            // as one that couldn't be read
  std::vector<std::string> names() const;                  // in the order of the text

  static Ref<Atlas> interface();  // the one that sprites use when none is named

 private:
  std::map<std::string, Ref<AtlasSprite>, std::less<>> sprites_;
  std::vector<std::string> order_;
};

}  // namespace game
