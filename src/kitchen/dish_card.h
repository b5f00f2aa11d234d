// What the screens for cooking and research, and their cards of dishes, have in common.
#pragma once
#include "api/callback.h"
#include "defs/cells.h"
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

namespace dish_card {

inline constexpr int foodTypes = 5;
Node* addFoodTabs(IconTable& strip, const IconGroup& icons, callbackInt onChoice);  // gives a tab's template

// ---- the dish
void showPicture(const Ptr<UIDovPlayer>& picture, const MenuDefBean& dish);
void colourTitle(Node& card, const MenuDefBean& dish);  // dishes for parties stand out
void showStars(const Array<Ptr<Sprite>>& stars, int star);
void showExperience(UIProgressNormal& bar, const DishBean& dish);
std::string heldText(const DishBean& dish);
void explainWhilePressed(const DishBean& dish, Node* icon, bool isDown);

// ---- what it takes; an item may be none
std::string heldOf(int held, int needed, bool isEnough);
void showIngredient(Node& group, const Ref<RewardBean>& item);
void countIngredient(Label& label, const Ref<RewardBean>& item);
void tellWhereToGet(const RewardList& lacking, const std::string& shopQuestion);

}  // namespace dish_card

}  // namespace game
