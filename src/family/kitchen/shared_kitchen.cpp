#include "family/kitchen/shared_kitchen.h"

#include "defs/rows/kitchen.h"
#include "defs/server_time.h"
#include "engine/draw/panel.h"
#include "engine/motion/tween.h"
#include "engine/touch/touch.h"
#include "family/kitchen/bench_menu.h"
#include "family/kitchen/bench_rebuilding.h"
#include "family/property/property_requests.h"
#include "restaurant/actors/bubbles.h"
#include "text/names/family.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/dish_card.h"
#include "ui/core/item_icons.h"
#include "ui/core/staff_figure.h"
#include "ui/core/ui_untils.h"

namespace game {

FamilyWorkSpaceInteface* UIHelp::showFamilyWorkSpaceInteface() {
  return open<FamilyWorkSpaceInteface>("TavrFamily/FamilyWorkSpace");
}

void FamilyScene::refreshKitchen() {
  if (FamilyWorkSpaceInteface::instance) FamilyWorkSpaceInteface::instance->refresh();
  if (FamilyWorkSpaceRebuildList::instance) FamilyWorkSpaceRebuildList::instance->refresh();
  if (auto* rebuilding = FamilyWorkSpaceReBuild::instance.get()) rebuilding->refresh(rebuilding->wzindex);
}

void FamilyWorkSpaceInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  touch(closebut.get()).click.add(this, &FamilyWorkSpaceInteface::closeDialog);
  PellixButton::addButton(butgen.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::NEW, "管理", 0, 0,
                          [](Node*) { UIHelp::showFamilyWorkSpaceRebuildList(); });
  for (int i = 0; i < items.size(); ++i) items[i]->setindex(i);
}

// The player can get or lose the right to build while the kitchen is open.
void FamilyWorkSpaceInteface::onFrame() {
  DialogBehaviour::onFrame();
  butgen->setActive(mayBuild());
}

void FamilyWorkSpaceInteface::refresh() {
  for (int i = 0; i < items.size(); ++i) items[i]->refresh(i);
}

// ---- a workbench

enum { kCookStands = 0, kCookStirs = 13 };

void FamilyWorkSpaceItem::onCreate() {
  constexpr int kSteam = 2, kCountdownStyle = 20, kCountdownSize = 30;
  UIUntils::initPlayerNode(shejiaopaopaintnode, "qipao2", Bubble::plain, 0);
  UIUntils::initPlayerNode(paopaintnode, "qipao2", Bubble::plain, 0);
  yanpaintnode->setText("texiao");
  yanpaintnode->setAction(kSteam, -1);
  for (const auto& part : {shejiaopaopaintnode, paopaintnode, caipaintnode, yanpaintnode}) part->node->setActive(false);
  UIUntils::setLabelEffect(shejiaopaolabel.get(), kCountdownStyle, kCountdownSize);
  renpaintnode->create2(renroot.get());
  touch(but.get()).click.add(this, &FamilyWorkSpaceItem::onEvent_but_Click);
  refresh(index);
}

// Finds the player's batch on this workbench. It keeps the type that the workbench had when cooking began.
void FamilyWorkSpaceItem::findBatch() {
  seq = firstRow(UserBean::own()->gameData->familyBlock->dishSeqList, [this](auto& batch) {
    return batch.familyId == ownFamily().family->id && batch.kitchenIndex == index + 1;
  });
  if (seq) type = seq->kitchenType;
}

void FamilyWorkSpaceItem::refresh(int) {
  if (!zuobut) {
    const auto add = [this](const std::string& text) {
      return PellixButton::addButton(butgen.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, text, 0, 0,
                                     [this](Node* button) { onEvent_button(button); });
    };
    zuobut = add(textOf(FamilyText::addGirl));
    lingbut = add("领取");
    ButtonState::of(lingbut).claim();
  }
  zuobut->node->setActive(false);
  type = workbench::typeAt(index);
  findBatch();
  if (seq) selectstaffbean = UserBean::own()->girls.getStaff(seq->staffUid);
  const bool isOpen = type >= 1;
  workbench::draw(paintnodearray, type);
  agroot1->setActive(isOpen);
  but->setActive(isOpen);
  node->child("Closed")->setActive(!isOpen);
  namelabel->setText(isOpen ? workbench::nameOf(type) +
                                  UIUntils::levelText(ownFamily().building->getKitchenLevel(index + 1))
                            : textOf(FamilyText::notOpen));
  refreshren();
  refreshseq();
}

void FamilyWorkSpaceItem::refreshren() {
  enum { pot = 1, cookWanted = 3 };  // indices of the bubbles' icons
  renroot->setActive(type >= 1 && selectstaffbean);
  if (type < 1) return;
  if (selectstaffbean) setPersonAnim(selectstaffbean);
  paopaintnode->node->setActive(true);
  caipaintnode->node->setActive(false);
  paoiconpaintnode->node->setActive(true);
  UIUntils::initPlayerNode(paoiconpaintnode, "qipao2", Bubble::icons, selectstaffbean ? pot : cookWanted);
  zuobut->setText(textOf(selectstaffbean ? FamilyText::changeGirl : FamilyText::addGirl));
  zuobut->setColor(selectstaffbean ? BUTTON_COLOR::NEW : BUTTON_COLOR::YELLOR);
  zuobut->node->setActive(true);
}

void FamilyWorkSpaceItem::refreshseq() {
  findBatch();
  const bool cooks = seq && ServerTime::now() < seq->overTime;
  if (renroot->active()) renpaintnode->playAction(cooks ? kCookStirs : kCookStands, true, 0);
  shejiaopaopaintnode->node->setActive(cooks);
  zuocai(cooks);
  lingbut->node->setActive(seq && !cooks);
  if (!seq) return;
  zuobut->node->setActive(false);
  workbench::draw(paintnodearray, type);
  paopaintnode->node->setActive(!cooks);
  paoiconpaintnode->node->setActive(false);
  caipaintnode->node->setActive(!cooks);
  dish_card::showPicture(cooks ? shejiaocaipaintnode : caipaintnode, *MenuDef::datas[seq->menuId]);
}

void FamilyWorkSpaceItem::zuocai(bool flag) {
  if (zuocaiflag == flag) return;
  zuocaiflag = flag;
  Node* front = paintnodearray[1]->node.get();
  yanpaintnode->node->setActive(flag);
  destroyNow(front->get<ScaleTween>());
  front->setScale(1);
  if (flag) tween<ScaleTween>(front, 0.33f, Vec3{1, 0.95f, 1})->repeat = Repeat::pingPong;
}

void FamilyWorkSpaceItem::setPersonAnim(const Ref<StaffBean>& bean) {
  constexpr int kBehindTheBench = 10;
  UIUntils::dress(*renpaintnode, *bean);
  renpaintnode->setdepth(kBehindTheBench);
  renpaintnode->playAction(kCookStands, true, 0);
}

void FamilyWorkSpaceItem::onFrame() {
  if (seq) followBatch();
  if (!renroot->active()) return;
  renpaintnode->logic(0.03f);
  renpaintnode->setAlpha(int(node->nearest<Panel>()->alpha() * 255));
}

void FamilyWorkSpaceItem::followBatch() {
  const std::string& dish = MenuDef::datas[seq->menuId]->Name;
  const int64_t left = seq->overTime - ServerTime::now();
  namelabel->setText(dish + (left > 0 ? textOf(FamilyText::isCooking) : "x" + std::to_string(seq->dishSum)));
  if (left > 0)
    shejiaopaolabel->setText(UIUntils::timeText(left));
  else if (shejiaopaopaintnode->node->active())
    refreshseq();
}

// ---- taps

void FamilyWorkSpaceItem::selectren() {
  const auto isAtNoOtherBench = [this](const Ref<StaffBean>& girl) {
    for (const auto& bench : FamilyWorkSpaceInteface::instance->items)
      if (bench.get() != this && bench->selectstaffbean == girl) return false;
    return true;
  };
  workbench::pickCook(isAtNoOtherBench, SHOW_TYPE_POWER, [bench = Ptr(this)](const Ref<StaffBean>& girl) {
    bench->selectstaffbean = girl;
    bench->refreshren();
  });
}

void FamilyWorkSpaceItem::onEvent_but_Click(Node*) {
  if (seq) {
    if (seq->overTime < ServerTime::now()) collect();
  } else if (selectstaffbean) {
    UIHelp::showFamilyWorkSpaceMenu()->refresh(type, index, selectstaffbean);
  } else {
    selectren();
  }
}

void FamilyWorkSpaceItem::onEvent_button(Node* button) {
  if (button == zuobut->node.get())
    selectren();
  else
    collect();
}

void FamilyWorkSpaceItem::collect() {
  FamilyNetSender::send_Family_CookFinish(ownFamily().family->id, seq, [bench = Ptr(this)](int code) {
    if (code != Callback::SUCCESS || !bench) return;
    bench->selectstaffbean = nullptr;
    bench->refresh(bench->index);
  });
}

}  // namespace game
