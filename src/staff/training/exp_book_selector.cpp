#include "staff/training/exp_book_selector.h"

#include "api/training.h"
#include "staff/training/spare_materials.h"
#include "ui/core/ui_help.h"

namespace game {

ExpBookSelector* UIHelp::showExpBookSelector(callbackObj callObj, const List<Ref<PomItem>>& remItems, int maxCount,
                                             const Ref<StaffBean>& girl, int kind) {
  auto* dialog = open<ExpBookSelector>("ExpBookSelector");
  if (dialog) dialog->setExpBookInfo(std::move(callObj), remItems, maxCount, girl, kind);
  return dialog;
}

void ExpBookSelector::onCreate() {
  instance = this;
  MaterialSelector::onCreate();
}

void ExpBookSelector::setExpBookInfo(callbackObj call, const List<Ref<PomItem>>& hidden, int most,
                                     const Ref<StaffBean>& girl, int kind) {
  staffbean = girl;
  type = kind;
  MaterialSelector::setExpBookInfo(std::move(call), hidden, most);
}

void ExpBookSelector::initList() {
  if (type == FOR_LEVEL) {
    fill(*grid_Props, Spare::stones());
    fill(*grid_ExpBook, Spare::books());
    fill(*grid_NStaff, Spare::commonGirls());
  } else if (type == FOR_STAR) {
    fill(*grid_Props, {});
    fill(*grid_ExpBook, Spare::itemsForStar(*staffbean));
    fill(*grid_NStaff, Spare::girlsForStar(*staffbean), ExpBookSelectorItem_Data::girlForStar);
  }
  stackLists();
}

}  // namespace game
