// Viewers that show one picture on the whole screen until the player taps it. Each is part of its screen's template,
// and hidden until it is needed.
#pragma once
#include "engine/draw/picture.h"

namespace game {

struct P_CollectionBean;
struct Staff_CGBean;
struct StaffBean;

// "uis/cgnode": a picture ("CG") of a story or of the collection.
class WuCGNode : public Component {
 public:
  void setcg(const Ref<Staff_CGBean>& bean);
  void setcg2(const Ref<P_CollectionBean>& bean);
  void onEvent_but(Node*);

  void onCreate() override;

  Ptr<Picture> cgtex;
};

// "uis/lhnode": a girl's still picture ("lihui"), with her name and rarity.
class WuLHNode : public Component {
 public:
  void setcg(const Ref<StaffBean>& bean, bool wakeupflag);
  void onEvent_but(Node*);

  void onCreate() override;

  Ptr<Picture> cgtex;
  Ptr<Picture> jiao0tex, jiao1tex;  // corners: bottom left, top right
  Ptr<Picture> logotex, nametex;
  Ptr<Picture> pingzhi;  // rarity
};

}  // namespace game
