// The show after a training. Her record has changed already; a tap ends it at any time.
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
  void showStaff(const Ref<StaffBean>& staff);  // first
  void compareWith(const Abilities& before);    // what she has gained is told at the end

  // ---- then one of these
  void startLvUp(const List<Ref<PomItem>>& expBookList, int expBefore, int kind);
  void startQuality(const Ref<RewardBean>& train_Mat);
  void startStar();
  void startAwake(const RewardList& train_Mat);
  void startSkillUpgreade(const Ref<RewardBean>& train_Mat);

  // It is called once: when she wakes, or else when the show is closed.
  void setCallObject(game::callbackObj call, const Ref<Record>& subject);

  void closeDialog(Node* obj) override;
  void onCreate() override;
  void onStart() override;
  void onFrame() override;
  void onDestroy() override;

  Ref<StaffBean> staffBean;
  game::callbackObj callbackObj;
  Ref<Record> callobj;
  bool isPlaying = false;  // something is on its way to her
  int panelDepth = 0;

  // ---- named by the template
  float figureScale = 1, effectScale = 1;
  Ptr<Picture> girl;
  Ptr<Label> title;
  List<Ptr<GainCard>> gains;

  Ptr<APaintNodeSkel> paintnode, skelEffect;
  Ptr<Panel> panel_Awake, panel_Quality, panel_Skill, panel_LvUp, staffStars;
  Ptr<Waypoints> material0Path, material1Path, qualityPath0;
  Ptr<UIDovPlayer> awakePlayer0, awakePlayer1, quliatyPlayer0, skillPlayer;
  List<Ptr<Node>> qualityList;           // the grounds behind her
  List<Ptr<Node>> starList, starListDI;  // "di": ground

  // ---- of a level
  Array<Ptr<APaintNodeSkel>> lvExpSkel = nullptr;  // a light for each material
  Ptr<UIProgressNormal> expProgress;
  int upgradePreExp = 0;  // as far as the bar has come
  int type = 0;           // 1: the experience of fights

 private:
  void begin(const Ptr<Panel>& part, const std::string& words);
  APaintNodeSkel* addEffect(Node* parent);
  void playEffect(int action, Vec3 place, std::function<void()> whenOver = {});
  void succeed();
  void jumpForJoy();
  void tellGains();
  void tellCaller();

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
