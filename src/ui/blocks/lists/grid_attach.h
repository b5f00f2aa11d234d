// The simple list: the screen makes all rows itself, as children of this node, and then has them laid out. Rows far
// from the view are hidden. Sits beside a Grid, right below a scroll view.
#pragma once
#include "engine/touch/buttons.h"
#include "ui/blocks/lists/loop_scroll_bar.h"

namespace game {

class GridAttach : public Component {
 public:
  void setItem_Object(Node* item) { itemPrefab = item; }
  void repositionNow();                   // after rows were added; back to the start
  void repositionNow(bool savePosition);  // true: the list stays where it is
  void RemoveNode(Node* gameObject);      // the others close up at the end of the frame
  void clear();
  const List<Ptr<Node>>& getTransList() const { return obj; }

  void onCreate() override { setUp(); }
  void onLateFrame() override;
  void onDestroy() override { obj.clear(); }

  Ptr<LoopScrollBar> loopScrollBar;
  Ptr<Grid> uiGrid;
  Ptr<ScrollView> scrollView;
  Ptr<Panel> scrollPanel;
  List<Ptr<Node>> obj;                           // the rows, as they were laid out last
  Vec3 scrollViewPosition, scrollPanelPosition;  // at the start
  bool isHor = false, isVor = false;
  int maxColumeLimit = 0;
  Ptr<Node> itemPrefab;  // kept for the screen

 private:
  void setUp();
  void showAllRows();
  void showNearRows();
  void goToStart();
  Routine closeUp();
  float along(Vec2 both) const { return isVor ? both.y : both.x; }
  float cellLength() const { return along({uiGrid->cellWidth, uiGrid->cellHeight}); }
};

}  // namespace game
