// Small parts that the cells and cards of the girls share.
#pragma once
#include "engine/scene/node.h"

namespace game {

class Label;
struct StaffBean;

inline constexpr int kStarsInARow = 5;  // stars 6 to 10 change the colour of the first five, from the left
inline constexpr int kRarities = 5;

// Rows of `Type_IconDef`: icons that explain themselves in a bubble. The rarities are one after the other, from N to
// UR.
enum class Explained { energy, cook, charm, speed, firstRarity, favour = 9 };

// Returns the children `name`0, `name`1 and so on.
List<Ptr<Node>> numbered(const Node& parent, const std::string& name, int count);
void showOnly(const List<Ptr<Node>>& nodes, int index);
const char* starSprite(int stars, int slot);  // for a small row of stars

// Returns the next or previous girl, for the arrows beside a girl's card. The list is circular. Null if the girl isn't
// in it.
Ref<StaffBean> neighbourOf(const StaffBean& girl, const List<Ref<StaffBean>>& girls, bool next);

// Asks the player for a new name of the girl. Once the server has accepted it, the girl's record and the label change.
void askForName(const Ref<StaffBean>& girl, Ptr<Label> label);

}  // namespace game
