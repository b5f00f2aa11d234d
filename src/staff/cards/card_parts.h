// What the cells and cards of the girls have in common.
#pragma once
#include "engine/scene/node.h"

namespace game {

class Label;
struct StaffBean;

inline constexpr int kStarsInARow = 5;  // stars 6 to 10 give them another colour, from the left
inline constexpr int kRarities = 5;

// Rows of `Type_IconDef`, for signs that explain themselves. The rarities follow each other from N to UR.
enum class Explained { energy, cook, charm, speed, firstRarity, favour = 9 };

// The children `name`0, `name`1 ...
List<Ptr<Node>> numbered(const Node& parent, const std::string& name, int count);
void showOnly(const List<Ptr<Node>>& nodes, int index);
const char* starSprite(int stars, int slot);  // of a small row

// Where an arrow beside her card leads; the list goes round. None if she isn't in it.
Ref<StaffBean> neighbourOf(const StaffBean& girl, const List<Ref<StaffBean>>& girls, bool next);

// Lets the player type a new name for her. If it is allowed, she has it at once, and so has the label.
void askForName(const Ref<StaffBean>& girl, Ptr<Label> label);

}  // namespace game
