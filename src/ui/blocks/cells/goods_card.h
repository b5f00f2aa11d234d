// What the cards of the shop and those of the warehouse have in common.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/rows/furniture.h"

namespace game::GoodsCard {

inline const Vec3 kPicturePlace{0, 92};
inline constexpr int kPictureSize = 180, kPictureDepth = 100;

void adaptCounter(const Node* screen);  // "bg" and the two strips of tabs, to the shape of the screen

void chooseStage(const Node* card, int type);  // behind such a thing: where it stands, lies or hangs
void giveTouchBox(UIDovPlayer* picture);       // of its own, however small the picture is
UIDovPlayer* addThemeBadge(Node* card, int themeId);

// "ExpAdd" and "PowerAdd", as far as the piece gives them, at these heights in turn. Tells how many are shown.
size_t showDailyGains(const Node* card, const FurnitureDefBean& piece, std::initializer_list<float> heights);

}  // namespace game::GoodsCard
