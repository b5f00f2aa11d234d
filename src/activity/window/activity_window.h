// The window of the activities: a banner for each on the left, the chosen one's page on the right.
#pragma once
#include "engine/draw/picture.h"
#include "engine/touch/buttons.h"
#include "model/beans/deeds/activity.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class ActivityInterface : public DialogBehaviour {
 public:
  static inline Ptr<ActivityInterface> instance;
  static inline int depth = 0;  // of its panel; the lists of its pages lie one above
  static ActivityInterface* getInstance() { return instance.get(); }

  static bool isLocalActive(int activeType);  // one of the four that no server sends
  static bool isShowRect(int activeType);     // it opens a dialog of its own, and its tab gets no frame
  static bool isInActivePreTime(const Ref<PomActive>& pomActive, bool showToast);

  void initList();
  void showPomActive(const Ref<PomActive>& pomActive);
  void onEvent_toggleChange();
  void closeDialog(Node* obj) override;
  void closeDilaogEvent() override { closePages(); }
  void onCreate() override;

  Ptr<Toggle> toggle;  // it won't open by itself again today
  Ptr<GridAdapter> gridAdapter;
  Ptr<Node> titleItem;
  Ptr<Sprite> gridRect;
  List<Ref<PomActive>> actives;  // its own list: others take entries out of the player's at any time
  Array<Ptr<Node>> pomObjs;      // their pages, each built when it is first shown
  Ref<PomActive> pomActive00;    // the one that is shown

 private:
  void listActivities();
  void onTab(const Ref<PomActive>& tapped);
  void showPage(int index);
  void closePages();
  bool isWheelTurning() const;
};

struct ActivietyItem_Data : GridItem_Data {
  Ref<PomActive> pomActive;
  callbackObj callObj;  // gets the activity at a tap
};

// A tab.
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
