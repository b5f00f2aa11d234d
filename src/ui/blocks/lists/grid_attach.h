// A simple list: the screen creates all rows itself, as children of this node, and then calls repositionNow(). Rows far
// from the visible part are hidden. The component is on the same node as a Grid, directly below a scroll view.
#pragma once
#include "engine/draw/picture.h"
#include "engine/touch/buttons.h"
#include "ui/blocks/lists/loop_scroll_bar.h"

namespace game {

class GridAttach : public Component {
 public:
  void setItem_Object(Node* item) { itemPrefab = item; }
  void repositionNow();                   // call it after adding rows; scrolls to the start
  void repositionNow(bool savePosition);  // true: keeps the scrolled position
  void RemoveNode(Node* gameObject);      // the gap is closed at the end of the frame
  void clear();
  const List<Ptr<Node>>& getTransList() const { return obj; }

  void onCreate() override { setUp(); }
  void onLateFrame() override;
  void onDestroy() override { obj.clear(); }

  Ptr<LoopScrollBar> loopScrollBar;
  Ptr<Grid> uiGrid;
  Ptr<ScrollView> scrollView;
  Ptr<Panel> scrollPanel;
  List<Ptr<Node>> obj;                           // the rows at the last repositionNow()
  Vec3 scrollViewPosition, scrollPanelPosition;  // positions at the start of the list
  bool isHor = false, isVor = false;
  int maxColumeLimit = 0;
  Ptr<Node> itemPrefab;  // only stored for the screen
  Ptr<Sprite> ornament;  // set by the template; null for most lists

 private:
  void setUp();
  void showAllRows();
  void showNearRows();
  void goToStart();
  Routine closeUp();
  float along(Vec2 both) const { return isVor ? both.y : both.x; }
  int lines() const;
  float cellLength() const { return along({uiGrid->cellWidth, uiGrid->cellHeight}); }
};

}  // namespace game
