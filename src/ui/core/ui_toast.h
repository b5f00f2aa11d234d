// One line of notice: stands still for a second, then rises and fades.
#pragma once
#include "ui/blocks/dialogs/dialog_pool.h"

namespace game {

class Label;
class Widget;

struct ToastPoolDat : BasePoolDat {
  std::string content;
  ToastPoolDat() = default;
  explicit ToastPoolDat(const std::string& text) : content(text) {}
};

class UIToast : public DialogBehaviour {
 public:
  void setText(const Ref<ToastPoolDat>& pooldat);
  void finish();

  void onCreate() override;
  void onFrame() override;

  Ptr<Label> textlabel;
  Ptr<Widget> bgWidget;
  Ref<ToastPoolDat> pooldat;
  int delay = 0;  // frames lived
};

// Toasts don't wait: each shows at once.
struct ToastPool {
  static void addToast(const Ref<ToastPoolDat>& dialog);
  static void removeToast(const Ref<ToastPoolDat>& dialog);
};
struct ToastMessage {
  static void showToast(const std::string& content);
};

}  // namespace game
