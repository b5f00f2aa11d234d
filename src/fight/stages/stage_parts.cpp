#include "fight/stages/stage_parts.h"

#include "api/feedback.h"
#include "engine/values/texts.h"
#include "model/player/blocks/fight.h"
#include "player/user_bean.h"
#include "ui/core/item_icons.h"

namespace game {

// ---- the player

GameDataFightBlock& ownFights() { return *UserBean::own()->gameData->fightBlock; }

Ref<PomFightPoint> recordOf(const FightPointDefBean& stage) {
  return ownFights().getFightPoint(stage.Point, stage.PointChild);
}

List<int64_t> savedTeam(int team) {
  const auto& teams = ownFights().fightTeamList;
  return team < teams.size() ? teams[team]->staffUidList : List<int64_t>();
}

int countOfCost(const std::string& cost) { return countedReward(cost)->finalSum; }

int ownTickets(int article) { return int(UserBean::own()->getItemSum(Statics::TYPE_CONSUMABLE, article)); }

bool hasTicketsOrExplain(const FightPointDefBean& stage, int battles) {
  const bool enough = ownTickets(kFightTicket) >= battles * countOfCost(stage.Spend);
  if (!enough) UIHelp::showToast("没有足够的亚提拉护符");
  return enough;
}

// ---- texts and pictures

std::string starGoal(const FightPointDefBean& stage, int index) {
  const auto entry = [=](const std::string& cell) { return split(cell, "|").at(size_t(index)); };
  return replaced(entry(stage.StarsDesc), "[#1]", entry(stage.StarsValue));
}

void showStarGoal(Sprite& star, const std::string& goal, bool earned) {
  star.setSprite(earned ? "dianyuan_juesebiaotixing" : "dianyuan_juesebiaotixingkong");  // "kong": empty
  star.node->all<Label>(true).at(0)->setText(goal);
}

void showFoeHead(const Ptr<UIDovPlayer>& icon, const FightEnemyDefBean& foe, int depth) {
  UIUntils::initPlayerNode(icon, "Icon_Staff", foe.HeadActionType - 1, foe.HeadActionID);
  icon->setDepth(depth);
}

// ---- buttons

PellixButton* addBigButton(Node* holder, const std::string& caption, ClickCallback click, BUTTON_COLOR colour) {
  return PellixButton::addButton(holder, BUTTON_SIZE::BIG, colour, caption, 0, 0, std::move(click));
}

void followTabs(const Component* owner, const List<Ptr<Toggle>>& tabs, std::function<void(int)> chosen) {
  for (int index = 0; index < tabs.size(); ++index)
    tabs[index]->change.add(owner, [=] {
      if (Toggle::current()->value()) chosen(index);
    });
}

}  // namespace game
