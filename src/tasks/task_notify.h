// The small notice beside the main screen's task button. It tells of progress in a task, that all tasks of a kind are
// done, or of new ones. One notice is shown at a time; the others wait.
#pragma once
#include "anim/ui_dov_player.h"
#include "api/tasks.h"
#include "engine/motion/tween.h"
#include "engine/text/label.h"

namespace game {

class TaskNotify : public Component {
 public:
  static TaskNotify* getInstance() { return instance.get(); }
  static void addNotify(const Ref<TaskNotify_Data>& data);  // ignored while there is no main screen
  static void checkShowNotify();
  static void clearNotify() { datas.clear(); }

  void showNotify(const Ref<TaskNotify_Data>& shown);
  void endNotify();

  void onCreate() override;

  static inline Ptr<TaskNotify> instance;
  static inline List<Ref<TaskNotify_Data>> datas;
  Ref<TaskNotify_Data> data;

  Ptr<Widget> widget;
  Ptr<AlphaTween> tweenAlpha;
  Ptr<Node> obj_Finish, obj_New;
  Ptr<Label> label_Progress;
  Ptr<Node> iconMain, iconBranch, iconDeliy;
  Ptr<UIDovPlayer> iconPlayer;  // the head of a girl or guest

 private:
  void showWhoseTask();
  void fade(float from, float to, float delay, std::function<void()> then);
};

}  // namespace game
