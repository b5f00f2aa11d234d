// The window of the activities: a banner for each on the left, the chosen one's page on the right.
#pragma once
#include "engine/draw/picture.h"
#include "engine/touch/buttons.h"
#include "model/beans/tasks/activity.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class ActivityInterface : public DialogBehaviour {
 public:
  static inline Ptr<ActivityInterface> instance;
  static inline int depth = 0;  // depth of the window's panel; the lists of its pages are one above
  static ActivityInterface* getInstance() { return instance.get(); }

  static bool isLocalActive(int activeType);  // whether it is one of the four that don't come from the server
  static bool isShowRect(int activeType);     // whether it opens a dialog of its own; then its tab gets no frame
  static bool isInActivePreTime(const Ref<PomActive>& pomActive, bool showToast);

  void initList();
  void showPomActive(const Ref<PomActive>& pomActive);
  void onEvent_toggleChange();
  void closeDialog(Node* obj) override;
  void closeDilaogEvent() override { closePages(); }
  void onCreate() override;

  Ptr<Toggle> toggle;  // ticked if the window shouldn't open by itself again today
  Ptr<GridAdapter> gridAdapter;
  Ptr<Node> titleItem;
  Ptr<Sprite> gridRect;
  List<Ref<PomActive>> actives;  // a copy, because entries can be removed from the player's list at any time
  Array<Ptr<Node>> pomObjs;      // the activities' pages; each is created when it is first shown
  Ref<PomActive> pomActive00;    // the activity that is shown

 private:
  void listActivities();
  void onTab(const Ref<PomActive>& tapped);
  void showPage(int index);
  void closePages();
  bool isWheelTurning() const;
};

struct ActivietyItem_Data : GridItem_Data {
  Ref<PomActive> pomActive;
  callbackObj callObj;  // called with the activity when its tab is tapped
};

// The tab of an activity.
class ActivietyItem : public GridItem {
 public:
  void setTitleBean(const Ref<PomActive>& activity, callbackObj onTap);
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;
  void onCreate() override;
  void onDestroy() override;

  Ptr<Picture> tex_BG;
  Ptr<Label> label_Title;
  Ptr<Node> obj_Flag_Reward, obj_Flag_New, obj_Flag_Time, obj_Flag_Pre;
  Ref<PomActive> pomActive;
  callbackObj callObj;

 private:
  void showFlags();
};

}  // namespace game
