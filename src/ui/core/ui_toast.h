// One line of notice: stands still until it can have been read, then rises and fades.
#pragma once
#include "api/feedback.h"
#include "ui/blocks/dialogs/dialog_pool.h"

namespace game {

class Label;
class Panel;
class Widget;

struct ToastPoolDat : BasePoolDat {
  std::string content;
  ToastPoolDat() = default;
  explicit ToastPoolDat(const std::string& text) : content(text) {}
};

class UIToast : public DialogBehaviour {
 public:
  void setText(const Ref<ToastPoolDat>& toast);
  void finish();

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  Ptr<Panel> panel;
  Ptr<Label> textlabel;
  Ptr<Widget> bgWidget;
  Ref<ToastPoolDat> pooldat;
  int delay = 0;  // frames lived

 private:
  int still_ = 0;  // of these
};

// Toasts don't wait: each shows at once.
struct ToastPool {
  static constexpr int MAX_SHOWN = 8;  // of a flood, those that lie lowest can't be seen anyway
  static void addToast(const Ref<ToastPoolDat>& dialog);
  static void removeToast(const Ref<ToastPoolDat>& dialog);
};
struct ToastMessage {
  static constexpr void (&showToast)(const std::string& content) = UIHelp::showToast;
};

}  // namespace game
