// The page that gives a girl another star. A star costs girls of a certain rarity and star, or sweets that replace
// them.
#pragma once
#include "staff/cards/slot_page.h"

namespace game {

struct StaffStarBean;

class Train_1StarUp : public SlotPage, public AttributeLines {
 public:
  static inline const Array<std::string> staffSSR = {"", "N", "R", "SR", "SSR", "UR"};  // by rarity

  // Always false: no mark urges the player to give girls away.
  static bool couldUpgrade(const Ref<StaffBean>&) { return false; }

  void setStaffBean(const Ref<StaffBean>& staff) override;
  void refreshInfo();

  void onEvent_AutoAdd(Node*);
  void onEvent_but_Confirm(Node*);
  // For scripts. Only says whether pieces of the girl or coins are missing, as if a star cost both.
  void onEvent_but_Confirm888(Node*);

  void onCreate() override;
  void onFrame() override { refreshInfo(); }

  Ref<StaffStarBean> starDef, nextStarDef;  // `nextStarDef` is null at the girl's limit
  Ptr<Label> label_v_Lv, label_Coins;
  Ptr<Node> obj_Centle;
  Ptr<Train_MaterialItem> needItem;  // the pieces of the girl; always hidden

 private:
  int slotsInUse() const override;
  bool isFilled() const override;
  std::string whatItTakes() const;
  bool isLastNamesake(const PomItem& unit) const;
  void send(const List<Ref<PomItem>>& items);
};

}  // namespace game
