/*
 * Builds the parts that warehouse cards share and looks after the picture's textures. initWidget()
 * has to run first, because the other methods use the nodes it finds. showPicture() then remembers
 * the item and loads its picture. The remembered item outlives a release of the textures, so the
 * same picture can be loaded again later, and it is also what a press on the picture explains.
 */
#include "warehouse/store_row.h"

#include "api/feedback.h"
#include "api/restaurant.h"
#include "defs/reward_bean.h"
#include "engine/touch/touch.h"
#include "text/lan.h"
#include "ui/blocks/cells/goods_card.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"

namespace game {

void StoreRow::initWidget() {
  tipPoint = node->child("Tip");
  label_Title = node->child<Label>("LabelTitle");
  label_Remain = node->child<Label>("Label_Remain");
  paintNode = PrefabLoader::addUIDovPlayer(node.get(), true);
  touch(paintNode->node.get()).press.add(this, &StoreRow::onEvent_Icon);
}

// A button at x = 0 stands alone in its row and gets the wide size.
PellixButton* StoreRow::addButton(const std::string& name, BUTTON_COLOR color, const std::string& text, int x,
                                  ClickCallback clicked) {
  PellixButton* button = PellixButton::addButton(node.get(), x == 0 ? BUTTON_SIZE::BIG : BUTTON_SIZE::NORMAL, color,
                                                 text, x, kButtonRow, std::move(clicked));
  button->node->name = name;
  if (x != 0) button->node->setScale(0.8f);  // so that two fit side by side
  return button;
}

bool StoreRow::maySellOrExplain() {
  if (RestaurantScene::isBeingRearranged()) UIHelp::showToast(Lan::configTip);
  return !RestaurantScene::isBeingRearranged();
}

// ---- the picture

void StoreRow::showPicture(int type, int id) {
  // Must be set before installTempResource() below, which does nothing without it.
  pictured_ = make<RewardBean>(type, id, 0);
  GoodsCard::chooseStage(node.get(), type);
  paintNode->setShowRectLimit(GoodsCard::kPictureSize);
  installTempResource();
  paintNode->node->setPosition(GoodsCard::kPicturePlace);
  paintNode->setDepth(GoodsCard::kPictureDepth);
  GoodsCard::giveTouchBox(paintNode.get());
}

void StoreRow::installTempResource() {
  if (pictured_) UIUntils::initPlayerNode(paintNode, pictured_->type, pictured_->id, true);
}

// Drops just the textures and keeps `pictured_`, from which installTempResource() can restore
// them. The player is checked as well, because a card may be released before it has one.
void StoreRow::uninstallTempResource() {
  if (pictured_ && paintNode->player) paintNode->player->removeTex();
}

void StoreRow::onEvent_Icon(Node* pressed, bool state) { explainWhilePressed(pictured_, pressed, state); }

}  // namespace game
