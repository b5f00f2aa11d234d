#include "ui/core/ui_toast.h"

#include "engine/draw/panel.h"
#include "engine/text/label.h"
#include "engine/values/texts.h"
#include "text/ctu_tools.h"
#include "ui/core/ui_feedback.h"

namespace game {

static constexpr int kRising = 31;  // frames

// Returns for how many frames a toast stands still, so that its text can be read.
static int framesStill(const std::string& text) {
  constexpr float kSecond = 31, kReadAtAGlance = 10;
  const float further = std::max(length16(text) - kReadAtAGlance, 0.0f);
  return int(kSecond * (2 + 0.12f * further));
}

void UIToast::onCreate() {
  panel = node->get<Panel>();
  bgWidget = node->child<Widget>("Sprite");
  textlabel = node->child<Label>("Sprite/Label");
}

void UIToast::onStart() { CTUTools::tofan(node.get()); }

void UIToast::setText(const Ref<ToastPoolDat>& toast) {
  pooldat = toast;
  toast->setDialogBehaviour(this);
  still_ = framesStill(toast->content);
  textlabel->setText(toast->content);
  bgWidget->setWidth(textlabel->width() + 35);
}

void UIToast::onFrame() {
  if (++delay > still_ + kRising) return finish();
  const float gone = std::max(float(delay - still_) / kRising, 0.0f);
  panel->setAlpha(1 - gone);
  node->setPosition({0, 200 + 40 * gone});
}

void UIToast::finish() { ToastPool::removeToast(pooldat); }

void ToastPool::addToast(const Ref<ToastPoolDat>& dialog) {
  const UIToast* newest = UIHelp::showToast(dialog);
  const Node* parent = newest->node->parent();
  for (UIToast* earlier : parent->all<UIToast>())
    // The same text is shown only once.
    if (earlier != newest && earlier->pooldat->content == dialog->content) earlier->finish();
  const std::vector<UIToast*> shown = parent->all<UIToast>();
  if (int(shown.size()) > MAX_SHOWN) shown.front()->finish();
}

void ToastPool::removeToast(const Ref<ToastPoolDat>& dialog) { destroy(dialog->dialogMono->node.get()); }

}  // namespace game
