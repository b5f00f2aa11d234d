#include "kitchen/workshop/magic_combin.h"

#include "anim/skeleton/apaint_node_skel.h"
#include "api/feedback.h"
#include "api/pop_ups.h"
#include "api/research.h"
#include "defs/rows/global.h"
#include "defs/rows/staff.h"
#include "kitchen/workshop/pieces.h"
#include "kitchen/workshop/workshop_requests.h"
#include "text/lan.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"

namespace game {

static constexpr Vec2 kOverTheCircle{-115, 17};

static Ref<PomItem> onePiece(int type, int id) { return make<PomItem>(type, id, 1); }

// ---- set-up

void MagicDialogCombin::onCreate() {
  instance = this;
  label_Tip->setText(GlobalDef::getValueString("MASTER_COMPOSE_PIECEDESC_VALUE"));
  but_Combin = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, "合成", 325, -300,
                                       [this](Node*) { combine(); });
  but_add = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::NEW, "一键添加", 118, -300,
                                    [this](Node*) { fillAtOnce(); });
  // At full size they would overlap.
  for (const Ptr<PellixButton>& button : {but_Combin, but_add}) button->node->setScale(0.84f);
  selectlabel->setText(selectstr[selectid]);
  touch(selectbut.get()).click.set(this, [this](Node*) {
    selectid = (selectid + 1) % selectstr.size();
    selectlabel->setText(selectstr[selectid]);
  });
  touch(node->child("tap0")).click.set(this, [this](Node*) {
    if (!isBusy()) MagicDialogInteface::instance->onEventTab(MagicDialogInteface::smelting);
  });
  costItems = pieces::Slots(kPiecesToCombine);
  rewardItems = Array<Ptr<RewardItem_Count>>(kPiecesToCombine);
  for (int slot = 0; slot < kPiecesToCombine; ++slot) addSlot(slot);
  resetData();
}

void MagicDialogCombin::addSlot(int slot) {
  auto* cell = PrefabLoader::add<RewardItem_Count>(node.get(), "Tip/RewardItem_Count");
  cell->node->name = filled("Reward{0}", slot);
  cell->node->setPosition(obj_item[slot]->position());
  rewardItems[slot] = cell;
  touch(obj_item[slot].get()).click.set(this, [=, this](Node*) { openPicker(slot); });
}

void MagicDialogCombin::onStart() {
  addEffect([this] { confirm(); });
}

void MagicDialogCombin::onFrame() {
  skelEffect->logic();
  label_CostCoins->setText(std::to_string(combiningPrice(selectQuality)));
}

// ---- the slots

void MagicDialogCombin::resetData() {
  for (int slot = 0; slot < kPiecesToCombine; ++slot) {
    const Ref<PomItem> piece = costItems[slot];
    RewardItem_Count& cell = *rewardItems[slot];
    obj_item[slot]->setActive(!piece);
    cell.node->setActive(bool(piece));
    if (!piece) continue;
    cell.setReward(make<RewardBean>(piece->type, piece->id, 1), [=, this](int, auto) { openPicker(slot); });
    cell.paintNode->node->name = filled("player{0}", slot);
    selectQuality = pieces::qualityOf(piece->id);
  }
  ButtonState::of(but_Combin)
      .lack("", std::ranges::count_if(costItems.raw(), [](auto& piece) { return bool(piece); }), kPiecesToCombine);
}

void MagicDialogCombin::clearcostItems() {
  costItems[selectitemid] = nullptr;
  resetData();
}

void MagicDialogCombin::setCostItem(const RewardList& beans) {
  for (int slot = 0; slot < std::min(beans.size(), kPiecesToCombine); ++slot)
    costItems[slot] = onePiece(beans[slot]->type, beans[slot]->id);
  resetData();
}

void MagicDialogCombin::openPicker(int slot) {
  if (isBusy()) return;
  selectitemid = slot;
  const auto take = [slot, panel = Ptr(this)](const Ref<Record>& chosen) {
    if (!panel) return;
    if (const auto piece = chosen.as<RewardBean>()) panel->costItems[slot] = onePiece(piece->type, piece->id);
    panel->resetData();
  };
  UIHelp::showMagicPieceDialog(take, costItems);
}

void MagicDialogCombin::fillAtOnce() {
  if (isBusy()) return;
  const int rarity = StaffRareDef::STAFF_RARE_R + selectid;
  const ItemList stored = UserBean::own()->getItems(Statics::TYPE_STAFF_PIECE);
  List<Ref<PomItem>> spare;
  for (int i = stored.size() - 1; i >= 0; --i) {
    StorageItem& stack = *stored[i];
    if (pieces::rarityOf(stack.id) != rarity || !pieces::hasAllStars(stack.id)) continue;
    for (int left = pieces::leftOutsideSlots(costItems, stack); left > 0 && spare.size() < kPiecesToCombine; --left)
      spare.add(onePiece(stack.type, stack.id));
  }
  if (spare.empty()) return UIHelp::showToast(pieces::noneFits);
  for (int slot = 0, next = 0; slot < kPiecesToCombine; ++slot)
    if (!costItems[slot] || pieces::qualityOf(costItems[slot]->id) != rarity)
      costItems[slot] = next < spare.size() ? spare[next++] : nullptr;
  resetData();
}

// ---- combining

void MagicDialogCombin::combine() {
  if (isBusy()) return;
  List<Ref<PomItem>> offered;
  for (const Ref<PomItem>& piece : costItems) {
    if (!piece || pieces::qualityOf(piece->id) != pieces::qualityOf(costItems[0]->id))
      return UIHelp::showToast("请补全三个相同品质的碎片");
    offered.add(piece);
  }
  NetSender::sendMgic_Combine(offered, {}, [panel = Ptr(this)](const RewardList& results) {
    if (panel && panel->node->activeInScene() && !results.empty()) return panel->reveal(results.first());
    if (panel) panel->confirm();
    UIHelp::showReward(results, "");
  });
}

void MagicDialogCombin::reveal(const Ref<RewardBean>& result) {
  setResult(result);
  for (const Ptr<RewardItem_Count>& cell : rewardItems) tween<ScaleTween>(cell->node.get(), 0.16f, Vec3{0, 0, 0});
  if (!isAddEvent) {
    isAddEvent = true;
    listen();
  }
  play(fusing, inFront, kOverTheCircle);
}

void MagicDialogCombin::listen() {
  skelEffect->addEvent(this, [this](std::string event, int, std::string) {
    if (event == appears || event == "xiaoshi") isPlaying = true;  // "xiaoshi": the pieces vanish
    if (event == appears) showResult();
  });
  skelEffect->zhengstate->complete.add(this, [this](std::string) {
    showResult();
    isPlaying = false;
    play(afterglow, inFront, kOverTheCircle);
  });
}

void MagicDialogCombin::confirm() {
  rewardBean = nullptr;
  finishReward->node->setActive(false);
  for (int slot = 0; slot < kPiecesToCombine; ++slot) {
    costItems[slot] = nullptr;
    rewardItems[slot]->node->setPosition(obj_item[slot]->position());
    rewardItems[slot]->node->setScale(1);
  }
  resetData();
}

}  // namespace game
