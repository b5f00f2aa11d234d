// Small parts of screens; each shows one aspect of a girl or of a costume. Each finds its widgets in the template that
// contains it. Gallery/StaffCards.xml has an example of each.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"
#include "engine/text/label.h"
#include "model/girls/staff_bean.h"

namespace game {

// A girl's figure with her name, stars and energy.
class StaffCard : public Component {
 public:
  void setStaffBean(const Ref<StaffBean>& bean, int layer);
  void onEvent_Rename(Node*);

  void onCreate() override;
  void onStart() override;
  void onFrame() override { paintnode->logic(); }

  Ref<StaffBean> staffBean;
  List<Ptr<Node>> cardColor;  // backgrounds, by quality
  List<Ptr<Node>> starList;
  Ptr<Label> label_Vit, label_StaffName;  // "vit": energy
  Ptr<Sprite> progresSprite;
  Ptr<APaintNodeSkel> paintnode;
};

// A girl's attributes as plain numbers, and five hearts.
class StaffInfoCard : public Component {
 public:
  void setStaffLabel(const Ref<StaffBean>& bean);
  void onCreate() override;

  Ptr<Label> label_Cook, label_Speed, label_Server;  // "server": charm
  List<Ptr<Sprite>> favorList;
};

// A girl's profile.
class StaffBaseInfo : public Component {
 public:
  void setInfo(const Ref<StaffBean>& staffBean);
  void onCreate() override;
  void onStart() override;

  Ptr<Label> label_Name;
  Array<Ptr<Label>> labelInfo = Array<Ptr<Label>>(5);
};

// A girl's attributes and free points, and what a higher level would add to them.
class StaffProperty : public Component {
 public:
  // Adds further gains, e.g. from stones. Call it before setStaffBean().
  void setPowerShow(int cook, int speed, int charm);
  void setStaffBean(const Ref<StaffBean>& staffBean, int lv);
  void onCreate() override;

  Ptr<Label> label_Cook, label_Server, label_Speed, label_Point;
  int propsAddCook = 0, propsAddSpeed = 0, propsAddCharm = 0;
};

// What a costume adds to the three attributes.
class Cloth_Property : public Component {
 public:
  void setProPerty(int cook, int speed, int charm);  // can be called before the row is shown
  void onCreate() override { findLabels(); }

  Ptr<Label> label_Cook, label_Speed, label_Charm;

 private:
  void findLabels();
};

}  // namespace game
