// The map of the town, with the areas to which girls can be sent.
#pragma once
#include "common/installation.h"
#include "defs/numbers/pellix_static.h"
#include "dispatch/explore/areas.h"
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// One area: locked, idle, running or finished.
class PublicityItem : public Component {
 public:
  void setExploreBean(int area, const Ref<ExploreSequence>& run, const Ref<ExploreBean>& row);
  void refresh();
  void onEvent_Click(Node*);

  void onCreate() override;
  void onFrame() override { refresh(); }

  int id = 0;
  Ref<ExploreBean> def;
  Ref<ExploreSequence> esBean;  // the area's run; null if there is none

  Ptr<Node> obj_Lock, obj_Normal;
  Ptr<Label> label_Lock, label_LockTitle;
  Ptr<Label> label_Title, label_Lv, label_Time, label_State;
  Ptr<Node> obj_FinishFlag;
  Ptr<Picture> obj_NormalBG, obj_LightBG;  // the second is shown while the area is pressed

 private:
  void showPressed(bool isPressed);
  bool isLocked() const { return !ExploreRules::isOpen(*UserBean::own()->gameData, *def); }
  bool isFinished() const { return esBean && UserBean::isExploreFinished(esBean); }
};

class PublicityInteface : public DialogBehaviour {
 public:
  static inline Ptr<PublicityInteface> instance;
  static PublicityInteface* getInstance() { return instance.get(); }
  static void refreshIfOpen();

  void initData();

  void onCreate() override;
  void onDestroy() override;

  List<Ptr<PublicityItem>> areaList;
  std::string bgPath = PellixStatic::bgRoot + "publicity_bg.jpg";
};

}  // namespace game
