// The rows of buttons along the bottom edge. One shows at a time: asking for another slides it down, member after
// member, and then the other one up.
#pragma once
#include "engine/motion/tween.h"

namespace game {

class GameIconGroups : public Record {
 public:
  static constexpr int Icon_Group_Hide = 0, ICON_GROUP_NORMAL = 1, ICON_GROUP_FORUM = 2, ICON_GROUP_MANAGER = 3,
                       ICON_GROUP_STAFF = 4, ICON_GROUP_FIXUP = 5, ICON_GROUP_STAFFINFO = 6, ICON_GROUP_CONTAINER = 7;
  static constexpr float durationT = 0.12f;  // of one member's slide
  static constexpr float delayT = 0.02f;     // from one member to the next

  // ---- all rows
  static void addIconGroup(Node* rootObject, const List<Ptr<Node>>& objs, int groupId);
  static void clearGroup() { allIcons.clear(); }
  // An id without a row leaves the edge empty. The usual row is another one while the room is rearranged.
  static void showGroup(int groupId);
  static bool isShowGroup(int groupId) { return groupId == showGroupId; }
  static Ref<GameIconGroups> getGameIconGroups(int groupId);

  static inline List<Ref<GameIconGroups>> allIcons;
  static inline int showGroupId = -1;  // the one asked for last; it may still be on its way

  // ---- one row
  void showGroup();
  void hideGroup(const Ref<GameIconGroups>& next);  // `next`, if any, comes when this one has gone

  Ptr<Node> rootObject;  // active while the row shows or slides
  List<Ptr<PositionTween>> icons;
  int groupId = 0;

 private:
  bool isCard(int slot) const { return groupId == ICON_GROUP_STAFFINFO && slot == 0; }
  void slide(int slot, float fromY, float toY);
  void setDeaf(bool deaf);
  RoutineRef leaving_;
};

// On the root of a row whose members can be locked: closes the gaps they leave, from the third member on.
class BottomScatter : public Component {
 public:
  void orderObjs();

  List<Ptr<Node>> leftObjs;
  int gap = 121;
};

}  // namespace game
