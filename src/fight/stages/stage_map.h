// The map of the ruins: one chapter's painted map, with its stages on it.
#pragma once
#include "anim/ui_dov_player.h"
#include "api/teaching.h"
#include "defs/rows/fight.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// A stage on the map. Type 0 can be won once, type 1 again and again, for stars.
class stagepoint : public Component {
 public:
  void setdata(int place, const Ref<FightPointDefBean>& stage);
  void onEvent_click(Node*);

  int index = 0;
  Ref<FightPointDefBean> fightPointDefBean;

  // ---- set by the template
  Ptr<Node> type0node, type0spr0, type0spr1, type0spr2;  // locked, next, won
  Ptr<Node> type1node, type1spr0, type1spr1;             // locked, open
  Ptr<Sprite> type1quan;                                 // "quan": ring
  List<Ptr<Sprite>> type1stars;
  Ptr<UIDovPlayer> iconPlayer;
};

// "Zhang": chapter, here counted from 0 and in the tables from 1; "guan": stage.
class SelectStage : public DialogBehaviour {
 public:
  static inline Ptr<SelectStage> instance;
  static SelectStage* getInstance() { return instance.get(); }

  void refresh();
  void refreshboxguang();  // "guang": glow; shown while a chest can be emptied

  void onEvent_Left(Node*);
  void onEvent_Right(Node*);
  void onEvent_Box(Node*);

  void onCreate() override;
  void uiUpdate() override { zhitou->setActive(!Teaching::scriptrunflag); }  // tutorials show a hand of their own

  static inline int topguanindex = 0;        // id of the next stage
  static inline int jinfightzhangindex = 0;  // the chapter that was shown last, with which the map opens
  int zhangindex = 0;
  List<Ptr<Node>> dianlist;  // "dian": point

  // ---- set by the template
  Ptr<Picture> bg, tt;  // the map, and the chapter's name
  Ptr<Node> diantemp;
  Ptr<Node> leftbut, rightbut, boxbut, boxguang;
  Ptr<Node> zhitou;  // "finger"; it points to the next stage
  Ptr<TopTitle2> title;

 private:
  void showPictures();
  void addStage(const Ref<FightPointDefBean>& stage);
  void turnTo(int chapter);
};

}  // namespace game
