// The dialog of a stove. While a dish is cooking it shows the expected portions; when the dish is done it counts them
// up. The dialog sends no requests: the restaurant (`MapLayer`) does that.
#pragma once
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class JiaJu;
class Label;
class PellixButton;
class PellixImgButton;
class UIDovPlayer;
class UIProgressNormal;
struct CookingTask;
struct DishBean;
struct UserStaff;

class TakeTempeDialog : public DialogBehaviour {
 public:
  static TakeTempeDialog* getInstance() { return instance.get(); }
  // Whether this batch was counted up before; remembers it for the next call.
  static bool checkIsOpened(int64_t menuUid);

  // ---- showing
  void setInfo(Ptr<JiaJu> stove);
  void refreshInfo();
  void jumpCollectAnim();  // skips to the end of the count

  // ---- the pulse of a bonus that grows. The index is 0 for cooking, 1 for speed, 2 for the heat.
  void startJumpLabel(int index);
  void stopJumpLabel(int index) {}  // for scripts
  void runDelay();

  // ---- taps
  void onEvent_Contrim(Node*);
  void onEvent_Throw(Node*);
  void onEvent_AddSpeed(Node*);
  void onEvent_Adjust(Node*);
  void clickZone(Node*);
  void clickNullZone(Node* obj) override;
  void closeDialog(Node* obj) override;
  void closeDilaogEvent() override;

  void onCreate() override;
  void onFrame() override;

  static inline List<int64_t> lastSeqUid;
  static inline Ptr<TakeTempeDialog> instance;

  // ---- its widgets
  Ptr<Label> item_Title, item_Count;
  Ptr<UIDovPlayer> item_Player;
  Ptr<UIProgressNormal> item_cookProgress, item_btProgress;  // the dish's experience; the portions that earn a point
  Ptr<Label> label_cookAdd, label_servAdd, label_TempAdd, label_TempAdd1;
  Ptr<Node> obj_Info;  // never shown, nor are its two labels
  Ptr<Label> label_Time, label_Finish;
  Ptr<Label> label_RemainTime;
  Ptr<Node> starExp;
  Ptr<PellixImgButton> but_AddSpeed;
  Ptr<Label> label_AddPrice;
  Ptr<PellixButton> but_Throw, but_Contrim, but_adjuest;
  Ptr<Node> skillnode;
  Ptr<Label> skilllabel;

  // ---- the batch
  Ptr<JiaJu> kitchen;
  Ref<CookingTask> cookTask;
  Ref<DishBean> dishBean;
  int currExp = 0, maxExp = 0;
  int showAddMenu_Cook = 0, showAddMenu_Speed = 0, showAddMenu_Adjust = 0;

  // ---- the count. First come the drawn portions, then each bonus, with a pause between them.
  bool isCollectMenuing = false;
  int finalShowProgress = 0;
  std::array<bool, 5> sndFlag{};
  int tempRand = 0, tempCook = 0, tempServ = 0, tempAdjust = 0;  // counted so far
  bool isFinishStarFly = false;
  Array<Ptr<Label>> scaleLabels;
  int behavourDelayT = 0;
  bool isClicked = false;

 private:
  void addButtons();
  void reckonBonuses();
  Ref<UserStaff> cook() const;                  // null if the player no longer has her
  int portionsForPoint(int64_t cookUid) const;  // how many portions earn the dish a point of experience
  void showCooking();
  void showDone();
  void showBonuses(int byCook, int bySpeed, int byHeat);
  int advanceCount(int total);
  void stepCount();
  void playOnce(int flag, const std::string& sound);
  void showPortions(int portions, int threshold);
  void showExperience(int total, int threshold);
  void showSkill();

  static constexpr int kAtRest = -1;
  std::array<int, 3> pulses_ = {kAtRest, kAtRest, kAtRest};  // the step of each pulse
};

}  // namespace game
