/*
 * Creates a sample player with one girl for each staff row and shows the girls in cells, pickers
 * and cards. StaffPage makes this player the current one in onCreate, which has to come before the
 * onStart of the derived pages, since they read the list of girls. The pickers of StaffCellPage
 * all report to takePick, which writes the chosen names into a label. StaffCardPage moves an index
 * through the same list and gives its cards new girls at each step.
 */
#include "devtools/gallery/staff_pages.h"

#include "defs/rows/fight.h"
#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "engine/touch/buttons.h"
#include "model/beans/people/fight.h"
#include "model/player/blocks/fight.h"
#include "player/user_bean.h"
#include "staff/cards/small_cards.h"
#include "staff/cards/staff_attr_card.h"
#include "staff/cards/staff_list_given.h"
#include "staff/cards/staff_show.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- the player

static Ref<UserStaff> sampleGirl(int id) {
  using S = UserStaff;
  // Girls take these twelve in turn by their id, so id 13 works as a waiter again, like id 1.
  static constexpr int works[] = {S::TYPE_COOK,        S::TYPE_WAITER,        S::TYPE_PROMOTER,
                                  S::TYPE_REST,        S::TYPE_STAFFROOM,     S::TYPE_FACILITY_TRAINING,
                                  S::TYPE_EXPLORE,     S::TYPE_TAKEOUT,       S::TYPE_BORROWED,
                                  S::TYPE_OUTSOURCING, S::TYPE_FAMILY_COOKER, S::TYPE_REQUESTING_WORK};
  const auto girl = make<UserStaff>();
  girl->id = id;
  // Uids are one higher than ids, which the fight teams in onCreate rely on.
  girl->uid = id + 1;
  girl->workType = works[id % std::size(works)];
  girl->changeWorkTime = ServerTime::now();
  girl->star = girl->quality = 1 + id % 10;
  // Lies midway between two neighbouring rows, so that a level is partly done: between 100 and 200
  // it would be 150. The level table therefore needs at least five rows more than the highest id.
  girl->exp = (StaffLv::datas[3 + id]->Exp + StaffLv::datas[4 + id]->Exp) / 2;
  girl->fightExp = FightStaffLv::datas[id]->Exp;
  // Gives one to four fifths of the limit: id 6 has 3/5. The limit is asked for here, after the
  // star, quality and experience are set.
  girl->energy = float(girl->getEnergyLimit() * (1 + id % 4)) / 5;
  girl->favorability = float(id * id * 24);
  girl->wakeup = bool(StaffAwakening::getStaffAwakeBean(id));
  girl->passiveSkill->templateId = id % 2 ? 7 : 2;
  girl->activeSkill->templateId = 8;
  return girl;
}

void StaffPage::onCreate() {
  const auto data = make<GameData>();
  for (int id = 0; id < StaffDef::datas.size(); ++id) data->staffList.add(sampleGirl(id));
  data->staffList.last()->form = UserStaff::FORM_CAT;
  // These uids belong to the ids 3, 4 and 5, each in a team of her own. StaffCellPage shows the
  // same girls in its fight cells.
  for (int64_t uid : {4, 5, 6}) {
    data->fightBlock->fightTeamList.add(make<PomFightTeam>());
    data->fightBlock->fightTeamList.last()->staffUidList.add(uid);
  }
  player_ = make<UserBean>(data);
  BeanInstance::getInstance()->setUserBean(player_);
  girls = player_->girls.getStaffList();
  for (const auto& potion : P_Article::datas_potion) player_->addItem(potion->Type, potion->ID, 3, false);
  // Gives as many pieces as it takes to compose girl 1. StaffCellPage shows a piece cell for her
  // and one for girl 9, who gets no pieces here.
  player_->addItem(Statics::TYPE_STAFF_PIECE, 1, StaffDef::datas[1]->ComposePiece, false);
}

void StaffPage::onDestroy() {
  // If another page has set its own player in the meantime, that player stays.
  if (UserBean::own() == player_) BeanInstance::getInstance()->setUserBean(nullptr);
}

// ---- cells

void StaffCellPage::onStart() {
  Node* cells = node->child("Cells");
  // Adds a cell for a girl or, when the girl is null, for pieces of the girl with pieceId, which
  // is otherwise ignored. The cell is returned so that the caller can still change it.
  const auto add = [&](const Ref<StaffBean>& girl, SHOW_TYPE view, int pieceId = 0) {
    const auto entry = make<StaffThumb_Data>();
    entry->bean = girl;
    if (!girl) entry->pieceBean = make<StorageItem>(Statics::TYPE_STAFF_PIECE, pieceId, 1);
    entry->showType = view;
    entry->givenType = GIVEN_MULT;
    entry->isShowName = true;
    auto* cell = PrefabLoader::add<StaffThumb>(cells, "Staff/StaffHeadCard");
    cell->node->name = std::to_string(cell->node->siblingIndex());
    cell->showEntry(entry);
    return cell;
  };
  // Set before the cells are made, so that they find the mark when they show her.
  girls[3]->setNewRolled(true);
  // Alternates by id between the job view and the one that follows it in the enum.
  for (const Ref<StaffBean>& girl : girls) add(girl, SHOW_TYPE(SHOW_TYPE_JOB + girl->getId() % 2));
  add(girls[7], SHOW_TYPE_HEART)->setSelected(true);
  add(girls[1], SHOW_TYPE_CHARM);
  add(girls[2], SHOW_TYPE_SPEED);
  add(girls[0], SHOW_TYPE_Cook)->setTip(girls[0]->getEnergyLimit());
  add(girls[3], SHOW_TYPE_FightAndTeam);
  add(girls[4], SHOW_TYPE_Fight);
  add(girls[5], SHOW_TYPE_FightAndName);
  for (int pieceId : {1, 9}) add(nullptr, SHOW_TYPE_NONE, pieceId);
  cells->get<Grid>()->layout();
}

void StaffCellPage::takePick(const Ref<Record>& picked) {
  UIHelp::removeNotification(StaffListGiven::getInstance());
  // The pick may be null, one girl or a group. Null gives the fixed word, and both casts below
  // then fail and leave it alone. A group's names are joined with a separator before each name but
  // the first, and an empty group gives an empty label.
  std::string names = picked ? "" : "下阵";
  if (const auto* one = dynamic_cast<StaffBean*>(picked.get())) names = one->getName();
  if (const auto* several = dynamic_cast<PickedStaff*>(picked.get()))
    for (const Ref<StaffBean>& girl : several->staffList) names += (names.empty() ? "" : "、") + girl->getName();
  node->child<Label>("Picked")->setText(names);
}

void StaffCellPage::pickOne() {
  StaffListGiven::offerOrders({StaffListGiven::byRarity, StaffListGiven::byStar, StaffListGiven::byLevel,
                               StaffListGiven::byQuality, StaffListGiven::byCharm, StaffListGiven::bySpeed,
                               StaffListGiven::byEnergy, StaffListGiven::byCook});
  UIHelp::showStaffListGiven(girls, 0, GIVEN_SOLO, SHOW_TYPE_JOB, [this](auto& picked) { takePick(picked); });
}

void StaffCellPage::pickSeveral() {
  UIHelp::showStaffListGiven(girls, 0, GIVEN_MULT, SHOW_TYPE_JOB, [this](auto& picked) {
    takePick(picked);
  })->setMaxSelect(0, 3);
}

void StaffCellPage::pickFighter() {
  StaffListGiven::offerOrders({StaffListGiven::byFightPower, StaffListGiven::byFightLevel});
  StaffListGiven::isTeam = true;
  UIHelp::showStaffListGiven(girls, 0, GIVEN_SOLO, SHOW_TYPE_FightAndTeam, [this](auto& picked) { takePick(picked); });
}

void StaffCellPage::refill() { UIHelp::showPowerDialog(girls[1], {}); }

// ---- cards

void StaffCardPage::showNext() {
  // The index starts at 4, so the page opens with girl 5. With twenty girls, she goes to most
  // cards, girl 9 to the energy card and girl 3 to the figure.
  shown = (shown + 1) % girls.size();
  const Ref<StaffBean> girl = girls[shown], other = girls[(shown + 4) % girls.size()];
  node->child<StaffShow>("Level")->setStaffBean(girl, 1);
  // Takes back the gain that previewTraining may have shown for the girl before.
  node->child<StaffShow>("Level")->setExpBuff(0);
  node->child<StaffShow>("Energy")->setShowType(STAFFSHOW::POWER);
  node->child<StaffShow>("Energy")->setStaffBean(other, 1);
  node->child<StaffAttrCard>("Value")->init();
  node->child<StaffAttrCard>("Value")->setStaffBean(girl);
  node->child<StaffBaseInfo>("Profile")->setInfo(girl);
  node->child<StaffInfoCard>("Info")->setStaffLabel(girl);
  node->child<StaffProperty>("Gains")->setStaffBean(girl, girl->getLevel() + 5);
  node->child<Cloth_Property>("Costume")->setProPerty(12, 0, 8);
  // The remainder keeps to the first five girls, to whom sampleGirl gives the qualities 1 to 5.
  node->child<StaffCard>("Figure")->setStaffBean(girls[(shown + 3) % 5], 1);  // this card only knows five qualities
}

void StaffCardPage::previewTraining() { node->child<StaffShow>("Level")->setExpBuff(2.6f); }

void StaffCardPage::addStar() {
  const Ref<StaffBean> girl = girls[shown];
  // Goes from 1 to 10 and then back to 1: 4 becomes 5, and 10 becomes 1. The change is made to the
  // girl in the shared list, so she still has it when her turn comes again.
  girl->setStar(girl->getStar() % 10 + 1);
  node->child<StaffShow>("Level")->showStarAnim(girl->getStar());
}

}  // namespace game
