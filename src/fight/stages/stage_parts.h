// What the dialogs before and after a battle have in common.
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
Ref<PomFightPoint> recordOf(const FightPointDefBean& stage);  // none until he has won it
List<int64_t> savedTeam(int team);                            // empty if he has never saved it
int countOfCost(const std::string& cost);                     // of "type_id_count"
int ownTickets(int article);
bool hasTicketsFor(const FightPointDefBean& stage, int battles);  // tells him if he hasn't

// ---- texts and pictures
std::string starGoal(const FightPointDefBean& stage, int index);
void showStarGoal(Sprite& star, const std::string& goal, bool earned);  // its label lies below it
void showFoeHead(const Ptr<UIDovPlayer>& icon, const FightEnemyDefBean& foe, int depth);

// ---- buttons
PellixButton* addBigButton(Node* holder, const std::string& caption, ClickCallback click,
                           BUTTON_COLOR colour = BUTTON_COLOR::YELLOR);
// `chosen` hears of the tab that is switched on, and of the one that is on when they start.
void followTabs(const Component* owner, const List<Ptr<Toggle>>& tabs, std::function<void(int)> chosen);

}  // namespace game
