#include "fight/stages/fight_team.h"

#include "api/feedback.h"
#include "api/fight.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "fight/battle/fight_control.h"
#include "fight/stages/stage_parts.h"
#include "fight/stages/stage_requests.h"
#include "fight/training/fighters.h"
#include "player/user_bean.h"
#include "requests/at_logout.h"
#include "staff/cards/staff_list_given.h"
#include "ui/blocks/buttons/price_tag.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_help.h"

namespace game {

static int girlsIn(const FightTeamInterface::Team& team) {
  int count = 0;
  for (const Ref<StaffBean>& girl : team) count += bool(girl);
  return count;
}

// ---- set-up

void UIHelp::showFightTeamInterface(const Ref<FightPointDefBean>& fightPointDefBean) {
  if (auto* dialog = open<FightTeamInterface>("FightStaff/fightTeam")) dialog->setdata(fightPointDefBean);
}

void FightTeamInterface::onCreate() {
  instance = this;
  setShowAnim(true);
  addButtons();
  duiindex = jinfightteamindex;
  for (int team = 0; team < checkboxarray.size(); ++team) checkboxarray[team]->setValue(team == duiindex);
  followTabs(this, checkboxarray, [this](int team) { setduiindex(team); });
  preparePlaces();
  readTeams();
  refreshAddStaffButton();
}

static const AtLogout forgetTeam([] { FightTeamInterface::jinfightteamindex = 0; });

void FightTeamInterface::addButtons() {
  addCloseButton(495, 260);
  const auto gather = [this](Node* obj) { onEvent_QuickTeam(obj); };
  kuaisubianduibutton = addBigButton(but0gen.get(), "快速编队", gather, BUTTON_COLOR::NEW);
  button = PellixButtonCurrency::addButton(but1gen.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::Fight, "出发", 0, 0,
                                           [this](Node* obj) { onEvent_Depart(obj); });
  const auto clear = [this](Node* obj) { onEvent_Clear(obj); };
  addBigButton(but2gen.get(), "清空编队", clear, BUTTON_COLOR::PAPER);
}

void FightTeamInterface::preparePlaces() {
  for (int slot = 0; slot < butarray.size(); ++slot) {
    touch(butarray[slot].get()).click.set(this, [this, slot](Node*) { showStaffListGiven(slot); });
    SoundEventer::add_But_ClickSound(butarray[slot].get());
    auto* card = PrefabLoader::add<StaffThumb>(node.get(), "Staff/StaffHeadCard");
    card->node->name = "Girl" + std::to_string(slot);
    card->node->setPosition(butsgen->position() + butarray[slot]->position());
    card->node->setActive(false);
    staffThumbs.add(card);
  }
}

void FightTeamInterface::readTeams() {
  teamStaff = Array<Team>(kFightTeams);
  for (int team = 0; team < kFightTeams; ++team) {
    const List<int64_t> uids = savedTeam(team);
    teamStaff[team] = Team(kGirlsInATeam);
    for (int slot = 0; slot < std::min(uids.size(), kGirlsInATeam); ++slot)
      teamStaff[team][slot] = UserBean::own()->girls.getStaff(uids[slot]);
  }
  Fighters::renewPowers();
}

void FightTeamInterface::setdata(const Ref<FightPointDefBean>& stage) {
  fightPointDefBean = stage;
  const int price = countOfCost(stage->Spend);
  button->setPrice(float(price));
  PriceTag::of(button.get()).setTooDear(ownTickets(kFightTicket) < price);
}

// ---- the teams

void FightTeamInterface::setduiindex(int index) {
  duiindex = jinfightteamindex = index;
  sortorder();
  refreshAddStaffButton();
}

bool FightTeamInterface::isinteam(const Ref<StaffBean>& staff) const {
  return std::ranges::any_of(teamStaff.raw(), [&](const Team& team) { return team.contains(staff); });
}

void FightTeamInterface::teamChanged() {
  sortorder();
  sendtoserver();
  refreshAddStaffButton();
}

void FightTeamInterface::sortorder() {
  for (Team& team : teamStaff)
    exchangeSort(team, [](const Ref<StaffBean>& one, const Ref<StaffBean>& other) {
      return one && (!other || one->getfightdis() < other->getfightdis());
    });
}

void FightTeamInterface::sendtoserver() {
  List<Ref<PomFightTeam>> teams;
  for (const Team& team : teamStaff) {
    teams.add(make<PomFightTeam>());
    for (const Ref<StaffBean>& girl : team)
      if (girl) teams.last()->staffUidList.add(girl->getUid());
  }
  NetSender::sendFightTeamNew(teams, [dialog = Ptr(this)](int code) {
    if (code == Callback::SUCCESS || !dialog) return;
    dialog->readTeams();
    dialog->setduiindex(dialog->duiindex);
  });
}

void FightTeamInterface::refreshAddStaffButton() {
  int power = 0;
  for (int slot = 0; slot < kGirlsInATeam; ++slot) {
    const Ref<StaffBean> girl = shownTeam()[slot];
    butarray[slot]->setActive(!girl);
    staffThumbs[slot]->node->setActive(bool(girl));
    if (!girl) continue;
    staffThumbs[slot]->setStaffBean(girl, nullptr, SHOW_TYPE_FightAndName, GIVEN_SOLO,
                                    [this, girl](const Ref<Record>&) { showStaffListGiven2(girl); });
    power += Fighters::powerOf(girl);
  }
  zhanlinode->all<Label>(true).at(0)->setText(std::to_string(power));
}

// ---- choosing a girl for a place

void FightTeamInterface::showStaffListGiven(int slot) {
  renindex = slot;
  StaffList others = Fighters::among(UserBean::own()->girls.getStaffList());
  for (const Ref<StaffBean>& girl : shownTeam()) others.remove(girl);
  StaffListGiven::offerOrders({StaffListGiven::byFightPower, StaffListGiven::byFightLevel});
  StaffListGiven::isTeam = true;
  const auto picked = [dialog = Ptr(this)](const Ref<Record>& girl) {
    StaffCards::closePicker();
    if (dialog) dialog->place(girl.as<StaffBean>());
  };
  UIHelp::showStaffListGiven(others, 0, GIVEN_SOLO, SHOW_TYPE_FightAndTeam, picked);
}

void FightTeamInterface::showStaffListGiven2(const Ref<StaffBean>& staff) {
  if (const int slot = shownTeam().indexOf(staff); slot >= 0) showStaffListGiven(slot);
}

void FightTeamInterface::place(const Ref<StaffBean>& girl) {
  if (girl && shownTeam().contains(girl)) return;
  for (Team team : teamStaff)
    if (const int slot = team.indexOf(girl); slot >= 0) team[slot] = nullptr;
  shownTeam()[renindex] = girl;
  teamChanged();
}

// ---- the three buttons

void FightTeamInterface::onEvent_QuickTeam(Node*) {
  StaffList free;
  for (const Ref<StaffBean>& girl : UserBean::own()->girls.getStaffList())
    if (!UserBean::own()->girls.isBorrowedByMe(girl->getUid()) && !isinteam(girl)) free.add(girl);
  free = StaffListOrder::orderStaffList(free, StaffListOrder::STAFF_ORDER_FightPower_DESC, false);
  if (free.empty()) return UIHelp::showToast("没有可用的店员");
  Team team = shownTeam();
  if (girlsIn(team) == kGirlsInATeam) return UIHelp::showToast("队伍已满");
  for (int slot = 0, next = 0; slot < kGirlsInATeam && next < free.size(); ++slot)
    if (!team[slot]) team[slot] = free[next++];
  teamChanged();
}

void FightTeamInterface::onEvent_Clear(Node*) {
  if (girlsIn(shownTeam()) == 0) return;
  teamStaff[duiindex] = Team(kGirlsInATeam);
  teamChanged();
}

void FightTeamInterface::onEvent_Depart(Node*) {
  if (!hasTicketsOrExplain(*fightPointDefBean, 1)) return;
  if (girlsIn(shownTeam()) == 0) return UIHelp::showToast("至少添加一名店员");
  FightControl::fightteamindex = duiindex;
  FightControl::fightPointDefBean = fightPointDefBean;
  FightControl::fightlimittime = float(fightPointDefBean->TimeLimit);
  UIUntils::enterFight();
}

}  // namespace game
