// A bar with a knob that shows the scrolled position of a list. The list moves the knob.
#pragma once
#include "engine/touch/scroll_view.h"

namespace game {

class LoopScrollView;
struct LoopItemData;
struct LoopItemObject;

class LoopScrollBar : public Component {
 public:
  void updataBar(const ScrollView& view, float cellLength, int itemCount, float offset, float zoneLength);
  void updataBar(const List<Ref<LoopItemData>>& datasList, const Ref<LoopItemObject>& firstItem,
                 const LoopScrollView* list);
  void setHorProgress(float value);
  void setVerticalProgress(float value);

  void onCreate() override;

  Ptr<Node> fore;  // the knob
  Ptr<Node> back;
  Vec2 leftRightRect;  // first and last position of the knob
  Vec2 topDownRect;
};

}  // namespace game
