// "Staff/StaffStoryNode", 780 x 280: a girl's stories as banners, on high screens that have space below her cards. On
// other screens the stories are in the girl's room, or in a window if she has no room.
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

 private:
  void placeTitle(bool isLocked);

  Ptr<Sprite> shade;  // behind the title
};

class StaffStoryNode : public Component {
 public:
  // These two return null if the screen has no space for the stories.
  static StaffStoryNode* addTo(Node* screen, int x, int y);
  static StaffStoryNode* addAcross(Node* screen);  // at the lower edge of the screen
  void setInfo(const Ref<StaffBean>& girl);
  void initList();

  void onCreate() override;

  Ptr<GridAdapter> storyGrid;
  Ptr<Node> storyItem;
  Ref<StaffBean> staffBean;
};

// ---- stories of girls who have no room

// Whether there is a new story, and the girl has no room in which the player would find it. False during the tutorial.
bool hasNewStoryHere(const Ref<StaffBean>& girl);

class StoriesButton : public Component {
 public:
  void setInfo(const Ref<StaffBean>& girl);  // shows the button only if it is needed

  void onCreate() override;
  void onFrame() override;

  Ref<StaffBean> staffBean;
};

class StaffStoriesDialog : public DialogBehaviour {
 public:
  void setInfo(const Ref<StaffBean>& girl);

  void onCreate() override;

  Ptr<StaffStoryNode> stories;  // set by the template
};

}  // namespace game
