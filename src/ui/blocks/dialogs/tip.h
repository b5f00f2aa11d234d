// The dialog for questions, with one or two buttons, and the red dot that counts news.
#pragma once
#include <optional>

#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_pool.h"

namespace game {

class Tip;
class Toggle;

using TipDelegate = std::function<void(int button)>;
// Text of a button. If both are none, the buttons have their usual texts; if both are "", there are no buttons.
using ButtonText = std::optional<std::string>;

// For a question where only a yes has consequences. With an asker, `action` is called only if the asker still exists.
TipDelegate ifConfirmed(std::function<void()> action);
TipDelegate ifConfirmed(Component* asker, std::function<void()> action);

struct TipPoolDat : BasePoolDat {
  bool isNews() const override { return isUnasked; }

  static constexpr int TIP_TYPE_TIP = 0, TIP_TYPE_TIPFONT = 1, TIP_TYPE_TIPNoTitle = 2;

  int TipType = TIP_TYPE_TIP;  // FONT: a long text that scrolls
  bool isHaveCloseButton = false;
  BUTTON_COLOR button1_Color = BUTTON_COLOR::YELLOR;  // of the confirm button
  BUTTON_COLOR button2_Color = BUTTON_COLOR::RED;
  std::string title;  // isn't shown
  std::string text;
  ButtonText confirmText;
  ButtonText centleText;
  TipDelegate dele;
  // If set, the dialog has a checkbox. Called with its state when the dialog is destroyed.
  callbackInt tipEnableCallback;
  Ptr<Tip> tip;
  bool isAutoClose = true;          // whether an answer also closes the dialog
  bool confirmChangesLess = false;  // whether confirming changes less than the other button

  void open() override;
};

class Tip : public DialogBehaviour {
 public:
  static constexpr int TIP_CANCEL = 0, TIP_CONFIRM = 1, TIP_CLOSE = 2;     // numbers of the buttons
  static constexpr int TIP_ENABLE_SELECTED = 0, TIP_ENABLE_UNSELETED = 1;  // states of the checkbox

  void setText(const Ref<TipPoolDat>& request);
  void setTipEnableCallback(callbackInt callInt);
  static void showBuyCurrency();

  void onEvent_buttonConfrim(Node*) { answer(TIP_CONFIRM); }
  void onEvent_buttonCenter(Node*) { answer(TIP_CANCEL); }
  void onEvent_buttonClose(Node*) { answer(TIP_CLOSE); }
  bool handleBackKey() override;

  void onCreate() override;
  void onStart() override;
  void onDestroy() override;

  Ptr<Node> closeButton;
  Ptr<PellixButton> confirmObject;
  Ptr<PellixButton> centleObject;
  Ptr<Toggle> toggle;
  TipDelegate callback;
  Ref<TipPoolDat> tipLoop;
  callbackInt tipEnableCallback;

 private:
  void addButtons();
  void showMessage();
  void setButtonTexts();
  void answer(int button);
};

// The red dot on buttons and tabs. It is hidden until there is news.
class TipPoint : public Component {
 public:
  void setCount(int newCount);
  void setNewFlag(bool flag);  // for scripts; "!"
  int getCount() const { return count; }

  void onCreate() override { init(); }

  Ptr<Sprite> sprite_Point;
  Ptr<Label> label_Count;
  int count = 0;

 private:
  void init();
  bool isInit_ = false;
};

}  // namespace game
