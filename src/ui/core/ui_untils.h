// Small helpers that all screens share: numbered label styles, short counts, greying. Features reopen it for theirs.
#pragma once
#include <string>

#include "engine/text/label.h"

namespace game {

struct RewardBean;

namespace UIUntils {

// Style n is a row of the table of label styles; a size below 1 means the row's own.
void setLabelEffect(Label* label, int typeID, int newSize = -1);
void setLabelEffect(Label* label, int typeID, LabelFit overflow);

void setActive(Node* obj, bool flag);  // none is fine

List<Ref<RewardBean>> getAllRewards(const List<Ref<RewardBean>>& rewardList);  // equal items joined, as new records
std::string toShortCount(int64_t count);                                       // 9999, 10k, 2m
// One writing for all screens. The edition for the licensing office spells the first two out.
std::string levelText(int level);    // "Lv.22"
std::string vipText(int level);      // "VIP 3"
std::string timeText(int64_t left);  // of milliseconds: "12:45", "1:02:45", "3天", "3天5小时"
// Without the marks of style, so that nobody's text looks special; colours stay.
std::string removeUiSymbolsEffect(std::string str, bool isAllowEnter);
// Without the marks of colour that have so many hexadecimal digits, one length after the other.
std::string withoutColours(std::string text, std::initializer_list<size_t> lengths = {8, 6, 2});

void setToGray(Component* widget, bool isGray = true);  // label, sprite, picture, paint node: each in its way
void setToGrayParent(Node* parent, const List<Ptr<Node>>& listExclude, bool isGray);
void setToDark(const List<Ptr<Component>>& widgets, bool isDark);  // for scripts

inline constexpr Colour kGrey{170 / 255.0f, 170 / 255.0f, 170 / 255.0f, 1};

}  // namespace UIUntils

void startInterface();  // what templates may write about the game's own widgets

}  // namespace game
