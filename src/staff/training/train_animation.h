// The show after a training. The girl's record has changed already, so a tap can close the show at any time.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"
#include "anim/ui_dov_player.h"
#include "defs/reading/cells.h"
#include "engine/draw/panel.h"
#include "engine/motion/sequence.h"
#include "model/beans/belongings/items.h"
#include "model/girls/staff_bean.h"
#include "staff/training/gains.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class StaffTrainAnimation : public DialogBehaviour {
 public:
  void showStaff(const Ref<StaffBean>& staff);  // call this first
  // Afterwards the show ends with a list of what the girl has gained.
  void compareWith(const Abilities& before);

  // ---- then start one of these shows
  void startLvUp(const List<Ref<PomItem>>& expBookList, int expBefore, int kind);
  void startQuality(const Ref<RewardBean>& train_Mat);
  void startStar();
  void startAwake(const RewardList& train_Mat);
  void startSkillUpgreade(const Ref<RewardBean>& train_Mat);

  // `call` is called once: when the girl awakens, or when the show is closed before that.
  void setCallObject(game::callbackObj call, const Ref<Record>& subject);

  void closeDialog(Node* obj) override;
  void onCreate() override;
  void onStart() override;
  void onFrame() override;
  void onDestroy() override;

  Ref<StaffBean> staffBean;
  game::callbackObj callbackObj;
  Ref<Record> callobj;
  bool isPlaying = false;  // true while materials fly to the girl
  int panelDepth = 0;

  // ---- set by the template
  float figureScale = 1, effectScale = 1;
  Ptr<Picture> girl;
  Ptr<Label> title;
  List<Ptr<GainCard>> gains;

  Ptr<APaintNodeSkel> paintnode, skelEffect;
  Ptr<Panel> panel_Awake, panel_Quality, panel_Skill, panel_LvUp, staffStars;
  Ptr<Waypoints> material0Path, material1Path, qualityPath0;
  Ptr<UIDovPlayer> awakePlayer0, awakePlayer1, quliatyPlayer0, skillPlayer;
  List<Ptr<Node>> qualityList;           // the backgrounds of the qualities
  List<Ptr<Node>> starList, starListDI;  // "di": background

  // ---- the show of a level
  Array<Ptr<APaintNodeSkel>> lvExpSkel = nullptr;  // a light for each material
  Ptr<UIProgressNormal> expProgress;
  int upgradePreExp = 0;  // experience that the bar shows now
  int type = 0;           // 1 for the experience of fights

 private:
  void begin(const Ptr<Panel>& part, const std::string& words);
  APaintNodeSkel* addEffect(Node* parent);
  void playEffect(int action, Vec3 place, std::function<void()> whenOver = {});
  void succeed();
  void jumpForJoy();
  void showGains();
  void callBackOnce();

  void sendLight(const PomItem& material, int place, bool isLast);
  void countUp();
  void drawBar();
  void preparePlates(int shown);
  void layOutStars(int stars);
  void flyStar(Node* star);
  void wakeUp();

  std::vector<Gain> gained_;
};

}  // namespace game
