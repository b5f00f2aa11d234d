// What the cards of dishes share, on the screens for cooking (at home and in the family) and for research.
#pragma once
#include "api/callback.h"
#include "defs/reading/cells.h"
#include "engine/scene/node.h"

namespace game {

class IconGroup;
class IconTable;
class Label;
class Sprite;
class UIDovPlayer;
class UIProgressNormal;
struct DishBean;
struct MenuDefBean;
struct StaffBean;

namespace dish_card {

inline constexpr int foodTypes = 5;
Node* addFoodTabs(IconTable& strip, const IconGroup& icons, callbackInt onChoice);  // returns the template of a tab

// ---- the dish
void showPicture(const Ptr<UIDovPlayer>& picture, const MenuDefBean& dish);
void colourTitle(Node& card, const MenuDefBean& dish);  // dishes for parties have another colour
void showStars(const Array<Ptr<Sprite>>& stars, int star);
void showExperience(UIProgressNormal& bar, const DishBean& dish);
std::string heldText(const DishBean& dish);
void explainWhilePressed(const DishBean& dish, Node* icon, bool isDown);

// ---- ingredients, and what the cook needs; an item may be null
std::string heldOf(int held, int needed, bool isEnough);
void showIngredient(Node& group, const Ref<RewardBean>& item);
void countIngredient(Label& label, const Ref<RewardBean>& item);
void showWhereToGet(const RewardList& lacking, const std::string& shopQuestion);
// Returns a text that is shown instead of the cook's energy if she lacks the skill, because a rest wouldn't help.
std::string skillNeeded(int skill);
bool hasSkillOrExplain(StaffBean& cook, int needed);                        // if not, a toast says what to do
bool hasEnergyOrExplain(const Ref<StaffBean>& cook, const DishBean& dish);  // if not, a message says what to do

// ---- locked dishes
std::string lockText(const DishBean& dish);  // says how to unlock the dish; empty if it is unlocked
void showLock(Node& banner, const std::string& words);
void explainLock(const DishBean& dish);

}  // namespace dish_card

}  // namespace game
