#include "fight/results/battle_figures.h"

#include "api/fight.h"
#include "engine/values/numbers.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fighters/fight_object.h"
#include "fight/stages/stage_parts.h"
#include "model/girls/staff_bean.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- a fighter

void FightResultDataItem::setattr(FightObject* fighter) {
  constexpr int kHeadSize = 80, kHeadDepth = 100;
  fobj = fighter;
  paintNode->setShowRectLimit(kHeadSize);
  if (!fighter->staffbean) return showFoeHead(paintNode, *fighter->enemydefbean, kHeadDepth);
  UIUntils::initPlayerNode(paintNode, "Icon_Staff", 0, fighter->staffbean->getId());
  paintNode->setDepth(kHeadDepth);
}

void FightResultDataItem::setmax(int dealt, int healed, int taken) {
  maxda = dealt;
  maxzhi = healed;
  maxbeida = taken;
}

void FightResultDataItem::settype(int type) {
  const FightAttr& done = *fobj->attr;
  const std::pair<float, int> figures[] = {
      {done.datongji, maxda}, {done.zhitongji, maxzhi}, {done.beidatongji, maxbeida}};
  tiao->setSprite("fight_xxtiao" + std::to_string(type));
  if (type < 0 || type >= std::ssize(figures)) return;
  const auto [value, most] = figures[type];
  zi->setText(general(value));
  tiao->setAmount(most == 0 ? 0 : value / float(most));
}

// ---- the dialog

void UIHelp::showFightResultData(FightControl* fightControl) {
  if (auto* dialog = open<FightResultDataInterface>("Fight/fightresultxx")) dialog->setresult(fightControl);
}

// The tab that is switched on calls `setlisttype` when it starts. By then the rows have their fighters.
void FightResultDataInterface::onCreate() {
  setShowAnim(true);
  addCloseButton(359, 343);
  followTabs(this, {typecheck0, typecheck1, typecheck2}, [this](int kind) { setlisttype(kind); });
}

void FightResultDataInterface::setresult(FightControl* control) {
  fc = control;
  int rowsOfSide[2] = {};
  for (const Ptr<FightObject>& fighter : fc->fightlist) {
    if (!fighter->mainflag) continue;
    const int row = rowsOfSide[fighter->zhen]++;
    if (row < kGirlsInATeam) item[fighter->zhen * kGirlsInATeam + row]->setattr(fighter.get());
    maxda = std::max(maxda, toInt(fighter->attr->datongji));
    maxzhi = std::max(maxzhi, toInt(fighter->attr->zhitongji));
    maxbeida = std::max(maxbeida, toInt(fighter->attr->beidatongji));
  }
  for (const Ptr<FightResultDataItem>& row : item) {
    row->node->setActive(bool(row->fobj));
    row->setmax(maxda, maxzhi, maxbeida);
  }
}

void FightResultDataInterface::setlisttype(int type) {
  for (const Ptr<FightResultDataItem>& row : item)
    if (row->fobj) row->settype(type);
}

}  // namespace game
