// lin, "to lift": the copy of a girl or cat that hangs from the finger, and the warning before a cook is taken away.
#pragma once
#include "engine/scene/node.h"

namespace game {

class APaintNodeSkelT;
class Label;
class MapLayer;
class SPaintNode;
class Toggle;
struct StaffBean;

class LinNode : public Component {
 public:
  void create(MapLayer* mapLayer, Node* target, const Ref<StaffBean>& girl);
  void setCloth(int layer, const Ref<StaffBean>& girl);
  void addCloth(int layer, int id);
  void setCloth(int skin);  // of a cat
  void onFrame() override;

  Ptr<APaintNodeSkelT> spaintnode;  // a cat ...
  Ptr<SPaintNode> renpaintnode;     // ... or a girl
  Ptr<Node> yingzi;
  Ref<StaffBean> girl;
};

class LinTip : public Component {
 public:
  void create(MapLayer* mapLayer, Node* parent);
  void show(bool visible);
  static std::string silenced();  // the preference of whoever plays: he wants no more warnings
  bool takeYes();                 // he has agreed, which counts for one lift

  void onStart() override;

  Ptr<Toggle> typecheck0;  // not again
  Ptr<Label> text;
  Ptr<Node> closebut, yes;
  Ptr<MapLayer> mapLayer;

 private:
  void close(Node*);
  bool hasAgreed_ = false;
};

}  // namespace game
