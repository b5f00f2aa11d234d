// Pictures of players: the picture itself, the widget that shows it, and the cell with a frame round it.
#pragma once
#include "anim/ui_dov_player.h"

namespace game {

struct ImgNodeData : Record {
  static Ref<ImgNodeData> defaultHead();  // of all who have not chosen a picture

  Ref<Texture> tex;
};

// On a node with a picture widget.
class ImgNode : public Component {
 public:
  void setImageNodeData(const Ref<ImgNodeData>& data);  // none: the picture stays
  void onCreate() override;

  Ref<ImgNodeData> data;
};

class HeadIcon : public Component {
 public:
  void setImgNode(const Ref<ImgNodeData>& imgData, int rectId);
  void setRect(int id);  // the frame
  void initWidget();
  void onCreate() override { initWidget(); }

  Ptr<ImgNode> imgNode;
  Ptr<UIDovPlayer> player;  // draws the frame
  int rectId = -1;
};

}  // namespace game
