// The picture that a lesson shows at its end, until the player closes it.
#pragma once
#include "engine/draw/picture.h"

namespace game {

class Label;
class MapLayer;

class TeachTip : public Component {
 public:
  void create(MapLayer* mapLayer, const std::string& picture, Node* parent);
  void show(bool visible);  // false: fades out and is destroyed

  // The picture that the player hasn't closed yet, or an empty text. It is shown again when the restaurant has been
  // built anew, or after the next start of the game.
  static void setUnread(const std::string& picture);
  static std::string unread();

  void onStart() override;

  Ptr<Label> text;
  Ptr<Picture> tex;
  Ptr<Node> closebut;
  Ptr<Node> bg;  // dims the screen when the picture has appeared
  Ptr<MapLayer> mapLayer;
};

}  // namespace game
