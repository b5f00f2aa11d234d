// The parts that show how strong a girl is in a fight: her attributes, what a higher level would add, and her two
// skills.
#pragma once
#include "anim/ui_dov_player.h"
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "fight/battle/fighters/fight_attr.h"
#include "model/girls/staff_bean.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

class FightSkillIcon : public Component {
 public:
  void setRewardBean(const Ref<StaffBean>& girl, int skill);  // her skill 1 or 2

  void onEvent_player_Press(Node* obj, bool state);
  void onEvent_player_Click(Node* obj);  // on the page for skills, chooses this one for training

  void onCreate() override;

  Ptr<Sprite> bgSprite;
  Ptr<UIDovPlayer> iconPlayer;
  Ptr<Label> label_Lv;
  Ref<StaffBean> staffBean;
  int index = 0;
};

// A girl's card with her attributes, such as "FightStaff/StaffValue". "Tiao": row.
class FightStaffAttrCard : public GridItem {
 public:
  void setStaffBean(const Ref<StaffBean>& bean);
  void refreshAttr();

  // ---- the frame around the skill that is being trained, if the card has one
  void setskillrect(bool shown);  // begins with the first skill
  void setskillrectindex(int id);

  void onEvent_but_Add(Node*);  // shows or hides the further attributes

  void onCreate() override;

  // ---- set by the template
  List<Ptr<Node>> baseattrtiao, exattrtiao;
  Ptr<Node> exattrnode, exattrbut;
  Ptr<Node> skillrect;

  List<Ptr<FightSkillIcon>> skillIcon;
  int selectskillindex = 0;
  Ref<StaffBean> staffBean;
  Ref<FightAttr> attr;
  Array<int> battrid = {0, 1, 2, 0, 1, 2, 3, 4};  // index: row; the first three are the basic attributes
  Array<int> eattrid = {5, 6, 8, 9, 10, 11, 12, 15, 16, 17, 18};

 private:
  std::string baseValue(int row) const;
  std::string furtherValue(int row) const;
};

// Shows the three basic attributes.
class FightStaffProperty : public Component {
 public:
  void setStaffBean(const Ref<StaffBean>& girl, int lv);  // includes what this level would add
  void setPowerShow(int cook, int speed, int charm);

  void onCreate() override;

  Ptr<Label> label_Cook, label_Server, label_Speed, label_Point;  // strength, intelligence, agility
  int propsAddCook = 0, propsAddSpeed = 0, propsAddCharm = 0;
};

}  // namespace game
