// The picture that a lesson leaves behind, until the player closes it.
#pragma once
#include "engine/draw/picture.h"

namespace game {

class Label;
class MapLayer;

class TeachTip : public Component {
 public:
  void create(MapLayer* mapLayer, const std::string& picture, Node* parent);
  void show(bool visible);  // once he has closed it, it doesn't come back

  // The picture that he hasn't closed yet. It waits until the restaurant has been built anew, or for the next start.
  static void setUnread(const std::string& picture);
  static std::string unread();

  void onStart() override;

  Ptr<Label> text;
  Ptr<Picture> tex;
  Ptr<Node> closebut;
  Ptr<Node> bg;  // dims the screen once it has come
  Ptr<MapLayer> mapLayer;
};

}  // namespace game
