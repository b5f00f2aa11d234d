// A row of buttons along the bottom edge. Only one row is shown at a time: `showGroup` slides the present row down,
// button after button, and then the new one up. From the request on, a finger touches the new buttons where they will
// stand, and the old ones no more.
#pragma once
#include "engine/motion/tween.h"

namespace game {

class GameIconGroups : public Record {
 public:
  static constexpr int Icon_Group_Hide = 0, ICON_GROUP_NORMAL = 1, ICON_GROUP_FORUM = 2, ICON_GROUP_MANAGER = 3,
                       ICON_GROUP_STAFF = 4, ICON_GROUP_FIXUP = 5, ICON_GROUP_STAFFINFO = 6, ICON_GROUP_CONTAINER = 7;
  static constexpr float durationT = 0.12f;  // seconds that one button slides
  static constexpr float delayT = 0.02f;     // seconds between the starts of two buttons

  // ---- all rows
  static void addIconGroup(Node* rootObject, const List<Ptr<Node>>& objs, int groupId);
  static void clearGroup() { allIcons.clear(); }
  // Shows a row, or none if the id has no row. While the room is being rearranged, shows ICON_GROUP_FIXUP instead of
  // ICON_GROUP_NORMAL.
  static void showGroup(int groupId);
  static bool isShowGroup(int groupId) { return groupId == showGroupId; }
  static Ref<GameIconGroups> getGameIconGroups(int groupId);

  static inline List<Ref<GameIconGroups>> allIcons;
  static inline int showGroupId = -1;  // the row that was requested last; it may not have arrived yet

  // ---- one row
  void showGroup();
  // Shows `next` when this row has gone, unless it is null.
  void hideGroup(const Ref<GameIconGroups>& next);

  Ptr<Node> rootObject;  // active while the row is shown or slides
  List<Ptr<PositionTween>> icons;
  int groupId = 0;

 private:
  // Whether this is the girl's card, which is higher than the buttons.
  bool isCard(int slot) const { return groupId == ICON_GROUP_STAFFINFO && slot == 0; }
  float shownY(int slot) const;
  float hiddenY(int slot) const;  // just below the screen
  // Slides the buttons in when another row has left, which takes `wait` seconds. They can be touched at once.
  void slideIn(float wait);
  void slide(int slot, float fromY, float toY, float wait);
  RoutineRef leaving_;
};

// Closes the gaps that locked buttons leave in a row, from the third button on. Attached to the root of the row.
class BottomScatter : public Component {
 public:
  void orderObjs();

  List<Ptr<Node>> leftObjs;
  int gap = 121;
};

}  // namespace game
