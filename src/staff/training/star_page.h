// A star costs girls of a certain rarity and star, or the sweets that stand for them.
#pragma once
#include "staff/cards/slot_page.h"

namespace game {

struct StaffStarBean;

class Train_1StarUp : public SlotPage, public AttributeLines {
 public:
  static inline const Array<std::string> staffSSR = {"", "N", "R", "SR", "SSR", "UR"};  // by rarity

  static bool couldUpgrade(const Ref<StaffBean>&) { return false; }  // nobody is urged to give girls away

  void setStaffBean(const Ref<StaffBean>& staff) override;
  void refreshInfo();

  void onEvent_AutoAdd(Node*);
  void onEvent_but_Confirm(Node*);
  void onEvent_but_Confirm888(Node*);  // for scripts; from when stars cost pieces: it only tells what is lacking

  void onCreate() override;
  void onFrame() override { refreshInfo(); }

  Ref<StaffStarBean> starDef, nextStarDef;  // no next one at her limit
  Ptr<Label> label_v_Lv, label_Coins;
  Ptr<Node> obj_Centle;
  Ptr<Train_MaterialItem> needItem;  // of those pieces; always hidden

 private:
  int slotsInUse() const override;
  bool isFilled() const override;
  std::string whatItTakes() const;
  bool isLastOfHerKind(const PomItem& unit) const;
  void send(const List<Ref<PomItem>>& items);
};

}  // namespace game
