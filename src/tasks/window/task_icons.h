// The icons on which the player chooses a kind of task.
#pragma once
#include "tasks/goal_screens.h"
#include "ui/blocks/dialogs/tip.h"

namespace game {

// What both icons share: the kind of task, and its name or a head.
class TaskKindRow : public GridItem {
 public:
  void onEvent_Click(Node*);

  Ptr<Label> label_Title;
  Ptr<UIDovPlayer> iconPlayer;  // the head of a girl or guest
  Ptr<Sprite> icon;
  int taskType = -1, taskiId = -1;

 protected:
  void showHead(const std::string& heads, int size, Vec3 place, int depth);  // does nothing the second time
};

struct TaskKindIcon_Data : GridItem_Data {
  int itemId = 0;
  int extraInt0 = 0;  // id of the girl or guest
  int extraInt1 = 0;  // kind of task
  std::string itemTitle;
  Ptr<Sprite> icon;
  callbackObj clickEvent;
};

class TaskKindIcon : public TaskKindRow {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void setTaskType(int kind);
  void setIcon(Sprite* picture);
  void setSelected(bool selected);
  void setShowTip(int count) { obj_TipFlag->setCount(count); }

  Ptr<TipPoint> obj_TipFlag;
  Ptr<Sprite> obj_UnSelect, obj_Select, sprite_Arrow, spriteIcon;
  Ref<TaskKindIcon_Data> temp;
};

struct TaskIconItem_Data : GridItem_Data {
  int taskType = 0, taskID = 0;
  Ptr<Sprite> icon;
  callbackObj clickEvent;
};

// An icon with a lock, for templates of scripts. Its own template is "Task/TaskIconItem".
class TaskIconItem : public TaskKindRow {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void setTaskType(int kind);
  void setIcon(Sprite* picture);  // moves the sprite into the row
  void setSelected(bool selected);
  void setShowTip(bool shown) { obj_TipFlag->setActive(shown); }
  bool canGetReward() const;  // for scripts

  void onCreate() override;
  void onStart() override;
  void uiUpdate() override;

  Ptr<Sprite> panel_Lock;
  Ptr<Label> label_Lock;
  Ptr<Node> bg, bg_Select, obj_TipFlag;
  int id = 0;
};

}  // namespace game
