// The scene "Family": its root, the screen over the village, and the dialog of the members' houses.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class ChatInter;
class FamilyHeadIcon;
class Family_Map;
class ScriptManager;

class Family_Inteface : public Component {
 public:
  static inline Ptr<Family_Inteface> instance;
  static Family_Inteface* getInstance() { return instance.get(); }  // null outside the village

  void onCreate() override;
  void onStart() override;
  void onLateFrame() override;
  void onDestroy() override;

  Ptr<Family_Map> map;
  Ptr<ScriptManager> sm;
};

// The main screen of the village. It also notices when a building is finished, when the family is dissolved, and when
// the player is expelled.
class Family_GameUI : public Component {
 public:
  void goBack(Node*);
  void openHall(Node*);
  void openMissions(Node*);
  void openRanks(Node*);
  void onScreen_OriChange(int screenOrient);

  void onCreate() override;
  void onStart() override { onFrame(); }
  void onFrame() override;
  void onDestroy() override;

  Ptr<FamilyHeadIcon> imgNode;
  Ptr<Label> label_Name, label_Lv, label_Group, label_FamilyCoins, label_FamilyActive;
  Ptr<Label> label_Coins, label_Crystal, label_Prestige;  // the player's own; the last one shows medals
  Ptr<Picture> tex_Light;
  Ptr<ChatInter> iconInter;
  Vec3 oldPos_iconInter;
  bool isSendUpgradFinish = false;  // whether the finished building has been requested

 private:
  void explainIcons();
  void showFigures();
  void fetchFinishedBuilding();
  void finishRebuiltBench();
  void leaveIfOver();

  int64_t lastFetchTime_ = 0;
};

class FamilyHouseInterface : public DialogBehaviour {
 public:
  void onCreate() override;

  Ptr<Label> nownumlabel, nextnumlabel;
};

}  // namespace game
