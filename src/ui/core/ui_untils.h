// Small helpers that all screens share: numbered label styles, short counts, greying. Features add their own ones to
// this namespace.
#pragma once
#include <string>

#include "engine/text/label.h"

namespace game {

struct RewardBean;

namespace UIUntils {

// Style n is row n of the table of label styles. With a `newSize` below 1 the label gets the size in that row.
// These two have no row; they are only a colour.
inline constexpr int captionStyle = 3000, lockedCaptionStyle = 4100;
void setLabelEffect(Label* label, int typeID, int newSize = -1);
void setLabelEffect(Label* label, int typeID, LabelFit overflow);

void setActive(Node* obj, bool flag);  // `obj` may be null

// Adds up equal items; returns new records.
List<Ref<RewardBean>> getAllRewards(const List<Ref<RewardBean>>& rewardList);
std::string toShortCount(int64_t count);  // 9999, 10k, 2m
// All screens write these in the same way. The edition for the licensing office has Chinese words for the first two.
std::string levelText(int level);    // "Lv.22"
std::string vipText(int level);      // "VIP 3"
std::string timeText(int64_t left);  // for ms: "12:45", "1:02:45", "3天", "3天5小时"
// Removes marks of style such as "[b]", so that no player's text looks special. Colours stay.
std::string removeUiSymbolsEffect(std::string str, bool isAllowEnter);
// Removes marks of colour that have one of these numbers of hexadecimal digits, one length after the other.
std::string withoutColours(std::string text, std::initializer_list<size_t> lengths = {8, 6, 2});

void setToGray(Component* widget, bool isGray = true);  // for labels, sprites, pictures and paint nodes
void setToGrayParent(Node* parent, const List<Ptr<Node>>& listExclude, bool isGray);
void setToDark(const List<Ptr<Component>>& widgets, bool isDark);  // for scripts

inline constexpr Colour kGrey{170 / 255.0f, 170 / 255.0f, 170 / 255.0f, 1};

}  // namespace UIUntils

void startInterface();  // registers what templates can write about the game's own widgets

}  // namespace game
