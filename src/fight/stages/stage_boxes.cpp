#include "fight/stages/stage_boxes.h"

#include "api/fight.h"
#include "fight/stages/stage_map.h"
#include "fight/stages/stage_parts.h"
#include "fight/stages/stage_requests.h"
#include "model/player/blocks/fight.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- a chest

void StageBoxItem::onCreate() {
  lingbut = addBigButton(butgen.get(), "领取", [this](Node* obj) { onEvent_btn(obj); });
}

void StageBoxItem::initItem(const Ref<GridItem_Data>& data) {
  mydata = data.as<StageBoxItem_Data>();
  const FightBoxDefBean& box = *mydata->fbdb;
  const RewardList contents = costPieces(box.Reward);
  for (int i = 0; i < rewards.size(); ++i) {
    rewards[i]->node->setActive(i < contents.size());
    if (i < contents.size()) rewards[i]->setReward(contents[i], {});
  }

  const int stars = ownFights().getFightPointStarNum(mydata->bigpoint);
  const bool opens = stars >= box.PreStars, isEmptied = ownFights().havefightBoxRecord(box.ID);
  xinnumlabel->setText((opens ? "[388a3e]" : "[ff0000]") + std::to_string(stars) + "/" + std::to_string(box.PreStars));
  if (opens)
    ButtonState::of(lingbut).claim();
  else
    ButtonState::of(lingbut).lack("mini_star", stars, box.PreStars);
  lingbut->setText(opens ? "领取" : "星星不足");
  lingbut->node->setActive(!isEmptied);
  lingnode->setActive(isEmptied);
}

void StageBoxItem::onEvent_btn(Node*) {
  NetSender::sendFightBoxOpen(mydata->fbdb->ID, [](int code) {
    if (code != Callback::SUCCESS) return;
    if (StageBoxInterface::instance) StageBoxInterface::instance->initlist();
    if (SelectStage* map = SelectStage::getInstance()) map->refreshboxguang();
  });
}

// ---- the dialog

void UIHelp::showStageBox() {
  if (auto* dialog = open<StageBoxInterface>("Fight/stagebox")) dialog->initlist();
}

void StageBoxInterface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(375, 294);
}

void StageBoxInterface::initlist() {
  const int chapter = SelectStage::instance->zhangindex;
  Rows<FightBoxDefBean> boxes = FightBoxDef::getboxlist(chapter);
  initC_OrderDef(boxes);
  GridAdapter::Entries entries;
  for (const Ref<FightBoxDefBean>& box : boxes) {
    const auto entry = make<StageBoxItem_Data>();
    entry->id = entry->index = entries.size();
    entry->fbdb = box;
    entry->bigpoint = chapter + 1;
    entries.add(entry);
  }
  refill(*grid, entries, obj_item);
  grid->resetPosition();
}

void StageBoxInterface::initC_OrderDef(Rows<FightBoxDefBean>& boxes) {
  const GameDataFightBlock& fights = ownFights();
  exchangeSort(boxes, [&](const auto& one, const auto& other) {
    return !fights.havefightBoxRecord(one->ID) && fights.havefightBoxRecord(other->ID);
  });
}

}  // namespace game
