// The alchemist's workshop: on the left the alchemist and her favour, and beside them a panel for smelting or one for
// combining.
#pragma once
#include "common/installation.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class APaintNodeSkel;
class HeartShow;
class Label;
class MagicDialogCombin;
class MagicDialogConvert;
class PellixButton;
class Picture;
class RewardItem_Count;
class Sprite;
struct RewardBean;
struct UnseenReward;

class MagicDialogInteface : public DialogBehaviour {
 public:
  enum Tab { smelting, combining };

  static MagicDialogInteface* getInstance() { return instance.get(); }

  void onEventTab(int tabIndex);
  void closeDialog(Node* obj) override;  // both do nothing while a panel plays its effect
  void clickNullZone(Node* obj) override;

  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;

  Ptr<MagicDialogConvert> panelConvert;
  Ptr<MagicDialogCombin> panelCombin;
  Ptr<Node> obj_Mic;  // "mic" stands for the magic scrolls
  Ptr<Label> label_Mic;
  Ptr<Sprite> sprite_Mic;
  // Pictures of the alchemist, of the cauldron ("guo") and of the magic circle ("zhen").
  std::string rolePath = PellixStatic::roleRoot + "magicrole.png";
  std::string guoPath = PellixStatic::bgRoot + "magicguo.png";
  std::string zhenPath = PellixStatic::bgRoot + "magiczhen.png";
  Ptr<Picture> tex_Role, tex_Guo, tex_Zhen;
  Ptr<HeartShow> heartShow;
  static inline Ptr<MagicDialogInteface> instance;

 private:
  bool isPlaying() const;
};

// What both panels share: an effect plays, the result appears in it and waits to be confirmed.
class MagicPanel : public Component {
 public:
  Ptr<RewardItem_Count> finishReward;
  bool isPlaying = false;
  Ptr<APaintNodeSkel> skelEffect;
  Ptr<PellixButton> but_Confirm;
  bool isAddEvent = false;     // whether the handlers for the effect are set
  Ref<RewardBean> rewardBean;  // the result; null once it is confirmed

 protected:
  enum Action { fusing = 1, afterglow = 2, simmering = 4, boilingOver = 5 };
  static constexpr const char* appears = "chuxian";  // "chuxian" means appear: an event of the effect
  static constexpr int inFront = 1000;

  void addEffect(std::function<void()> confirm);
  void setResult(const Ref<RewardBean>& result);  // sets what showResult() will show
  void play(Action action, int depth, Vec2 at);
  void showResult();  // called by the effect's event, or at the effect's end if that event is missing

 private:
  Ref<UnseenReward> unseen_;
};

}  // namespace game
