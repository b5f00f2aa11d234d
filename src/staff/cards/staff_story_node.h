// "Staff/StaffStoryNode": a girl's stories as banners, for the room that a high screen leaves under her cards.
// It is 780 x 280. Where the screen has no place for them, a girl tells them in her room, and who has none in a window.
#pragma once
#include "engine/text/label.h"
#include "model/girls/staff_bean.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

struct StaffStoryNodeItem_Data : GridItem_Data {
  Ref<StaffStoryLockBean> bean;
};

class StaffStoryNodeItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override { refreshState(); }
  void refreshState();
  void onEvent_Click(Node*);

  Ptr<Node> obj_New, obj_Lock;
  Ptr<Label> label_Title;
  Ptr<Picture> texBg;
  Ref<StaffStoryNodeItem_Data> temp;
};

class StaffStoryNode : public Component {
 public:
  // None where the screen leaves no room.
  static StaffStoryNode* addTo(Node* screen, int x, int y);
  static StaffStoryNode* addAcross(Node* screen);  // at its lower edge
  void setInfo(const Ref<StaffBean>& girl);
  void initList();

  void onCreate() override;

  Ptr<GridAdapter> storyGrid;
  Ptr<Node> storyItem;
  Ref<StaffBean> staffBean;
};

// ---- for girls without a room

bool hasNewStoryHere(const Ref<StaffBean>& girl);  // and no room in which he would find it; not during the tutorial

class StoriesButton : public Component {
 public:
  void setInfo(const Ref<StaffBean>& girl);  // it shows itself only if it is needed

  void onCreate() override;
  void onFrame() override;

  Ref<StaffBean> staffBean;
};

class StaffStoriesDialog : public DialogBehaviour {
 public:
  void setInfo(const Ref<StaffBean>& girl);

  void onCreate() override;

  Ptr<StaffStoryNode> stories;  // named by the template
};

}  // namespace game
