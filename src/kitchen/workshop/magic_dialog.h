// The alchemist's workshop: she and her favour on the left, and one of two panels, for smelting or for combining.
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
  void closeDialog(Node* obj) override;  // neither of them while a panel plays its magic
  void clickNullZone(Node* obj) override;

  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;

  Ptr<MagicDialogConvert> panelConvert;
  Ptr<MagicDialogCombin> panelCombin;
  Ptr<Node> obj_Mic;  // "mic": the magic scrolls
  Ptr<Label> label_Mic;
  Ptr<Sprite> sprite_Mic;
  // She; "guo", the cauldron; "zhen", the magic circle.
  std::string rolePath = PellixStatic::roleRoot + "magicrole.png";
  std::string guoPath = PellixStatic::bgRoot + "magicguo.png";
  std::string zhenPath = PellixStatic::bgRoot + "magiczhen.png";
  Ptr<Picture> tex_Role, tex_Guo, tex_Zhen;
  Ptr<HeartShow> heartShow;
  static inline Ptr<MagicDialogInteface> instance;

 private:
  bool isPlaying() const;
};

// What both panels do: an effect plays, the result appears in it and waits to be confirmed.
class MagicPanel : public Component {
 public:
  Ptr<RewardItem_Count> finishReward;
  bool isPlaying = false;
  Ptr<APaintNodeSkel> skelEffect;
  Ptr<PellixButton> but_Confirm;
  bool isAddEvent = false;     // it listens to the effect
  Ref<RewardBean> rewardBean;  // until it is confirmed

 protected:
  enum Action { fusing = 1, afterglow = 2, simmering = 4, boilingOver = 5 };
  static constexpr const char* appears = "chuxian";  // an event of the effect
  static constexpr int inFront = 1000;

  void addEffect(std::function<void()> confirm);
  void conjure(const Ref<RewardBean>& result);  // `showResult` will show it
  void play(Action action, int depth, Vec2 at);
  void showResult();  // when the effect says so; of a damaged one, when it is over

 private:
  Ref<UnseenReward> unseen_;
};

}  // namespace game
