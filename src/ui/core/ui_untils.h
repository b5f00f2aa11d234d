// Small helpers that all screens share: numbered label styles, short counts, greying. Features reopen it for theirs.
#pragma once
#include <string>

#include "engine/scene/node.h"

namespace game {

class Label;

namespace UIUntils {

// Style n is a row of the table of label styles; a size below 1 means the row's own.
void setLabelEffect(Label* label, int typeID, int newSize = -1);
std::string toShortCount(int64_t count);  // 9999, 10k, 2m
// Without the marks of style, so that nobody's text looks special; colours stay.
std::string removeUiSymbolsEffect(std::string str, bool isAllowEnter);

void setToGray(Component* widget, bool isGray = true);  // labels, sprites and pictures each in their way
void setToGrayParent(Node* parent, const List<Ptr<Node>>& listExclude, bool isGray);
void setToDark(const List<Ptr<Component>>& widgets, bool isDrak);

inline constexpr float kGrey = 170 / 255.0f;

}  // namespace UIUntils

void startInterface();  // what templates may write about the game's own widgets

}  // namespace game
