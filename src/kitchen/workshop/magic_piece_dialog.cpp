#include "kitchen/workshop/magic_piece_dialog.h"

#include "api/feedback.h"
#include "api/research.h"
#include "defs/rows/staff.h"
#include "kitchen/workshop/magic_combin.h"
#include "kitchen/workshop/pieces.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game {

MagicPieceDialog* UIHelp::showMagicPieceDialog(callbackObj callObj, const Array<Ref<PomItem>>& costItems) {
  auto* picker = open<MagicPieceDialog>("MagicDialog/MagicPieceDialog");
  if (picker) picker->init(std::move(callObj), costItems);
  return picker;
}

void MagicPieceDialog::onCreate() {
  setShowAnim(true);
  obj_Item = PrefabLoader::getPrefab("Tip/RewardItem_Count");
  addCloseButton(445, 311);
  but_AutoPick =
      PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::PAPER, "移除碎片", 342, -279, [this](Node*) {
        MagicDialogCombin::instance->clearcostItems();
        UIHelp::removeNotification(this);
      });
  touch(node->child("UserProtocol")).click.set(this, &MagicPieceDialog::switchFilter);
  obj_Toggle->setActive(UIUntils::justShowPiece);
}

// ---- the list

static ItemList storedPiecesBestFirst() {
  ItemList stacks = rowsWith(UserBean::own()->getItems(Statics::TYPE_STAFF_PIECE),
                             [](auto& stack) { return pieces::rarityOf(stack.id) != StaffRareDef::STAFF_RARE_UR; });
  const auto rank = [](int id) {
    return std::tuple(-pieces::rarityOf(id), -pieces::qualityOf(id), pieces::girlOf(id));
  };
  exchangeSort(stacks, [&](auto& one, auto& other) { return rank(one->id) < rank(other->id); });
  return stacks;
}

RewardList MagicPieceDialog::piecesOnOffer() const {
  Ref<PomItem> first;
  for (const Ref<PomItem>& slot : costItems)
    if (!first) first = slot;
  RewardList offered;
  for (const Ref<StorageItem>& stack : storedPiecesBestFirst()) {
    const int left = pieces::leftOutsideSlots(costItems, *stack);
    if (left < 1 || (first && pieces::qualityOf(stack->id) != pieces::qualityOf(first->id))) continue;
    if (!UIUntils::justShowPiece || pieces::hasAllStars(stack->id))
      offered.add(make<RewardBean>(Statics::TYPE_STAFF_PIECE, stack->id, left));
  }
  return offered;
}

void MagicPieceDialog::init(callbackObj onChoice, const Array<Ref<PomItem>>& slots) {
  callObj = std::move(onChoice);
  costItems = slots;
  showRewardBean = piecesOnOffer();
  const auto entries = entriesFor<RewardItem_Count_Data>(showRewardBean, [&](auto& entry, const auto& piece) {
    entry.bean = piece;
    entry.callIntObj = [this](int, const Ref<Record>& tapped) { pick(tapped); };
  });
  refill(*grid, entries, obj_Item);
}

void MagicPieceDialog::switchFilter(Node*) {
  UIUntils::setJustShowPiece(!UIUntils::justShowPiece);
  obj_Toggle->setActive(UIUntils::justShowPiece);
  init(callObj, costItems);
}

// ---- choosing

void MagicPieceDialog::pick(const Ref<Record>& piece) {
  const callbackObj tell = std::exchange(callObj, {});
  if (tell) tell(piece);
  UIHelp::removeNotification(this);
}

void MagicPieceDialog::closeDialog(Node* obj) {
  DialogBehaviour::closeDialog(obj);
  if (callObj) callObj(nullptr);
}

// Takes a piece of each stack in turn, until there are enough or none is left.
static RewardList takenInTurn(const RewardList& shown, int rarity) {
  RewardList stacks, taken;
  for (const Ref<RewardBean>& piece : shown)
    if (piece->finalSum >= 1 && StaffDef::getRare(piece->id) == rarity)
      stacks.add(make<RewardBean>(piece->type, piece->id, piece->finalSum));
  for (int turn = 0; turn < kPiecesToCombine && !stacks.empty(); ++turn) {
    const Ref<RewardBean> stack = stacks[turn % stacks.size()];
    taken.add(stack);
    if (--stack->finalSum == 0) stacks.remove(stack);
  }
  return taken;
}

void MagicPieceDialog::onEvent_AutoPick(Node*) {
  for (int rarity = StaffRareDef::STAFF_RARE_R; rarity <= StaffRareDef::STAFF_RARE_SSR; ++rarity) {
    const RewardList taken = takenInTurn(showRewardBean, rarity);
    if (taken.size() < kPiecesToCombine) continue;
    MagicDialogCombin::instance->setCostItem(taken);
    return UIHelp::removeNotification(this);
  }
  UIHelp::showToast(pieces::noneFits);
}

}  // namespace game
