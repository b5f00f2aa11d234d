// A new girl's entrance: her picture fills the screen and she says her first words. However girls are won, their
// entrances are shown one after the other.
#pragma once
#include "engine/draw/picture.h"
#include "engine/motion/tween.h"
#include "engine/text/label.h"
#include "ui/blocks/dialogs/reward_dialog.h"

namespace game {

struct StaffBean;
struct Staff_DialogBean;

struct StaffRecruitStaffAnimationData : RewardDialogLoopDat {
  Ref<StaffBean> staff;
  bool isByPiece = false;  // whether the player has the girl already and gets her pieces
  Ref<Record> bean;        // the drawn card's entry, or the pieces; null for a new girl who wasn't drawn

  bool isBeingRevealed() const override;  // true also while it waits for another entrance or a draw
  void open() override;
};

namespace UIHelp {

inline List<Ref<StaffRecruitStaffAnimationData>> staffAniBufs;

}  // namespace UIHelp

class StaffRecruitStaffAnimation : public DialogBehaviour {
 public:
  static inline Ptr<StaffRecruitStaffAnimation> instance;
  static StaffRecruitStaffAnimation* getInstance() { return instance.get(); }

  void setStaff(const Ref<StaffBean>& girl, callbackInt whenSeen, bool byPiece, const Ref<Record>& entry);
  void onEvent_Share(Node*);

  void onCreate() override;
  void onStart() override;
  void onFrame() override;
  void onDestroy() override;

  Ref<StaffBean> staff;
  callbackInt callInt;
  bool isByPiece = false;
  Ref<Record> cardBean;
  Ref<BasePoolDat> poolEntry;
  Ref<Staff_DialogBean> dialogBean;  // null if the girl has no first words
  std::string soundName;
  bool isPlaying = true;  // taps are ignored while this is true
  float volume = 0.6f;    // of the music before the entrance
  std::string bgPath, logoPath;

  // ---- typing the girl's first words
  std::string allWord;
  bool isSayWord = false;
  int sayIndex = 0, itemDelay = 0, itemMaxLoop = 1;

  Ptr<Picture> uiBg, tbg, tex_Name, tex_Rare, uiLogo, tex_Body0, tex_BodyShadow;
  Ptr<Node> obj_Info, obj_Star, obj_Word, obj_Light;
  Ptr<PositionTween> tween_Body;
  Ptr<Label> label_Word, label_pieceTip;

 private:
  void findParts();
  void fitScreen();
  int rarity() const;

  void showBackground();
  Routine bringGirl();
  Routine bringBand();
  Routine bringBadge();
  void bringStars();
  void speak();
  void typeNextLetter();

  void tapped(Node*);
  Routine share();
};

}  // namespace game
