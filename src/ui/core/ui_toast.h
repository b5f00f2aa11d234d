// One line of text. It stands still long enough to be read, then rises and fades.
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
  int delay = 0;  // frames since it appeared

 private:
  int still_ = 0;  // for how many frames it stands still
};

// Toasts aren't queued: each is shown at once.
struct ToastPool {
  static constexpr int MAX_SHOWN = 8;  // if there are more, the oldest are removed, which are invisible anyway
  static void addToast(const Ref<ToastPoolDat>& dialog);
  static void removeToast(const Ref<ToastPoolDat>& dialog);
};
struct ToastMessage {
  static constexpr void (&showToast)(const std::string& content) = UIHelp::showToast;
};

}  // namespace game
