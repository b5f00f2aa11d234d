// The dialog in which the player chooses what to spend on a level or a star.
#pragma once
#include "staff/cards/material_selector.h"
#include "text/names/staff.h"

namespace game {

class ExpBookSelector : public MaterialSelector {
 public:
  static constexpr int FOR_LEVEL = 0, FOR_STAR = 1;

  static inline Ptr<ExpBookSelector> instance;
  static ExpBookSelector* getInstance() { return instance.get(); }

  void setExpBookInfo(callbackObj call, const List<Ref<PomItem>>& hidden, int most, const Ref<StaffBean>& girl,
                      int kind);
  void initList() override;

  void onCreate() override;

  Ref<StaffBean> staffbean;
  int type = FOR_LEVEL;

 private:
  StaffText textForTooMany() const override {
    return type == FOR_LEVEL ? StaffText::tooManyForLevel : StaffText::tooManyForStar;
  }
};

}  // namespace game
