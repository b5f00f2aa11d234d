// What the dialogs before and after a battle share.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/rows/fight.h"
#include "engine/touch/buttons.h"
#include "model/beans/people/fight.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

struct GameDataFightBlock;

// ---- the player
GameDataFightBlock& ownFights();
Ref<PomFightPoint> recordOf(const FightPointDefBean& stage);  // null until the player has won the stage
List<int64_t> savedTeam(int team);                            // empty if the team was never saved
int countOfCost(const std::string& cost);                     // the count in "type_id_count"
int ownTickets(int article);
bool hasTicketsOrExplain(const FightPointDefBean& stage, int battles);  // shows a toast if there are too few

// ---- texts and pictures
std::string starGoal(const FightPointDefBean& stage, int index);
void showStarGoal(Sprite& star, const std::string& goal, bool earned);  // `star` has a label for the text
void showFoeHead(const Ptr<UIDovPlayer>& icon, const FightEnemyDefBean& foe, int depth);

// ---- buttons
PellixButton* addBigButton(Node* holder, const std::string& caption, ClickCallback click,
                           BUTTON_COLOR colour = BUTTON_COLOR::YELLOR);
// Calls `chosen` with the index of each tab that is switched on, and at the start with that of the one that is on.
void followTabs(const Component* owner, const List<Ptr<Toggle>>& tabs, std::function<void(int)> chosen);

}  // namespace game
