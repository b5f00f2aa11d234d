// Small pictures by name, cut from one large one.
#pragma once
#include <map>

#include "engine/draw/texture.h"

namespace game {

struct AtlasSprite : Record {
  std::string name;
  Ref<Texture> texture;
  Vec4 border;  // widths of the left, bottom, right and top edges, which keep their size when the picture is stretched
  int width() const { return texture->width(); }
  int height() const { return texture->height(); }
};

class Atlas : public Record {
 public:
  // `text` begins with "page W H". Then follows a line "name x y w h [left bottom right top]" for each sprite, with x
  // and y from the top left. Throws at any other line.
  Atlas(std::string_view text, const Pixels& page);
  // A packaged file, without extension; empty if it is missing or damaged.
  static Ref<Atlas> load(const std::string& path);

  std::string name;
  Ref<AtlasSprite> find(const std::string& sprite) const;  // null if there is none
  bool empty() const { return order_.empty(); }            // e.g. because its file couldn't be read
  std::vector<std::string> names() const;                  // in the order of the text

  static Ref<Atlas> interface();  // used by sprites that name no other atlas

 private:
  std::map<std::string, Ref<AtlasSprite>, std::less<>> sprites_;
  std::vector<std::string> order_;
};

}  // namespace game
