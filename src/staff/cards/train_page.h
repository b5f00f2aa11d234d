// Base of the training pages, for work and for fights.
#pragma once
#include "defs/reading/cells.h"
#include "staff/cards/material_cells.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

struct Skill_workBean;
struct Staff_SkillBean;

class TrainPage : public Component {
 public:
  virtual void setStaffBean(const Ref<StaffBean>& staff) = 0;

  Ref<StaffBean> staffBean;
  Ptr<TrainStaffIcon> headIcon;

 protected:
  // ---- set-up
  void preparePage(int helpEntry);                                     // a row of `HelpJump`
  void addConfirm(Node* bar, TrainText caption, ClickCallback click);  // at the right end of the bar
  PellixButton* addLoneButton(Node* bar, TrainText caption, int y, ClickCallback click);

  void setGirl(const Ref<StaffBean>& staff);

  // ---- texts and pictures
  static std::string withGain(int value, int gain) {
    return std::to_string(value) + "[54873f] +" + std::to_string(gain);
  }
  static std::string atMost(int value) { return std::to_string(value) + " (Max)"; }
  static void showSkillPicture(const Ptr<UIDovPlayer>& icon, const Skill_workBean& row, int depth);
  static void showSkillPicture(const Ptr<UIDovPlayer>& icon, const Staff_SkillBean& row, int depth);

  // ---- costs
  void showMaterials(const List<Ptr<Train_MaterialItem>>& rows, const RewardList& materials);
  void markConfirm(bool enough);  // shows on the button whether there is enough
  static bool areEnough(const List<Ptr<Train_MaterialItem>>& rows);
  static bool ownsAll(const RewardList& materials);
  static bool hasCoinsOrExplain(int price);  // if not, a message says so

  Ptr<PellixButton> confirm_;
};

// The lines with the three attributes. Each page adds a fourth line of its own.
class AttributeLines {
 public:
  Ptr<Label> label_v_cook, label_v_serv, label_v_speed;  // "serv": charm

 protected:
  void findAttributeLines(const Node& top);
  void writeAttributes(const StaffBean& girl, const std::function<std::string(int value, STAFF_PROPERTYPE kind)>& text);
};

}  // namespace game
