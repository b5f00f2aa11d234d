// lin, "to lift": the copy of a girl or cat that hangs from the player's finger, and the warning before a cook is taken
// from her stove.
#pragma once
#include <optional>

#include "engine/scene/node.h"
#include "ui/core/request_origin.h"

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
  void setCloth(int skin);  // for a cat
  void onFrame() override;

  Ptr<APaintNodeSkelT> spaintnode;  // the figure of a cat, or null
  Ptr<SPaintNode> renpaintnode;     // the figure of a girl, or null
  Ptr<Node> yingzi;
  Ref<StaffBean> girl;
};

class LinTip : public Component {
 public:
  void create(MapLayer* mapLayer, Node* parent);
  void show(bool visible);
  static std::string keyOfSilenced();  // name of the preference by which this player has switched the warning off
  bool takeYes(int64_t uid);           // the player has just agreed to lift this cook, which counts for one lift

  void onStart() override;

  Ptr<Toggle> typecheck0;  // "don't ask again"
  Ptr<Label> text;
  Ptr<Node> closebut, yes;
  Ptr<MapLayer> mapLayer;
  int64_t cookUid = -1;  // whom the warning is about

 private:
  void close(Node*);
  std::optional<RequestOrigin> agreed_;  // outdated once the player does something else
};

}  // namespace game
