// What the cards of the shop and of the warehouse share.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/rows/furniture.h"

namespace game::GoodsCard {

inline const Vec3 kPicturePlace{0, 92};
inline constexpr int kPictureSize = 180, kPictureDepth = 100;
inline constexpr int kItemSize = 110;  // of items, whose pictures are small and have to be enlarged

void adaptCounter(const Node* screen);  // fits "bg" and the two strips of tabs to the screen

// Draws the background on which a thing of this type stands, lies or hangs.
void chooseStage(const Node* card, int type);
// Gives the picture a touch area of a fixed size, however small the picture is.
void giveTouchBox(UIDovPlayer* picture);
UIDovPlayer* addThemeBadge(Node* card, int themeId);

// Shows "ExpAdd" and "PowerAdd" if the piece brings them, at these heights. Returns how many are shown.
size_t showDailyGains(const Node* card, const FurnitureDefBean& piece, std::initializer_list<float> heights);

}  // namespace game::GoodsCard
