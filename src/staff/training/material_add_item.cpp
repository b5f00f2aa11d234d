#include "staff/training/material_add_item.h"

#include "api/training.h"
#include "staff/training/exp_book_selector.h"
#include "staff/training/level_page.h"
#include "staff/training/star_page.h"

namespace game {

void Train_MaterialAddItem::setLevelUp(Train_4LevelUp* page, int place) {
  levelUp = page;
  index = place;
}

void Train_MaterialAddItem::setStarUp(Train_1StarUp* page, int place) {
  starUp = page;
  index = place;
}

SlotPage& Train_MaterialAddItem::page() const { return levelUp ? static_cast<SlotPage&>(*levelUp) : *starUp; }

void Train_MaterialAddItem::openSelector(callbackObj take) {
  UIHelp::showExpBookSelector(std::move(take), page().getExceptBooks(), page().getCloudSelectCount(), page().staffBean,
                              levelUp ? ExpBookSelector::FOR_LEVEL : ExpBookSelector::FOR_STAR);
}

}  // namespace game
