#include "ui/core/ui_toast.h"

#include "engine/draw/panel.h"
#include "engine/text/label.h"
#include "text/ctu_tools.h"
#include "ui/core/ui_feedback.h"

namespace game {

static constexpr int kStill = 30, kRising = 31;  // frames

void UIToast::onCreate() {
  panel = node->get<Panel>();
  bgWidget = node->child<Widget>("Sprite");
  textlabel = node->child<Label>("Sprite/Label");
}

void UIToast::onStart() { CTUTools::tofan(node.get()); }

void UIToast::setText(const Ref<ToastPoolDat>& dat) {
  pooldat = dat;
  dat->setDialogBehaviour(this);
  textlabel->setText(dat->content);
  bgWidget->setWidth(textlabel->width() + 35);
}

void UIToast::onFrame() {
  if (++delay > kStill + kRising) return finish();
  const float gone = std::max(float(delay - kRising) / kRising, 0.0f);
  panel->setAlpha(1 - gone);
  node->setPosition({0, 200 + 40 * gone});
}

void UIToast::finish() { ToastPool::removeToast(pooldat); }

void ToastPool::addToast(const Ref<ToastPoolDat>& dialog) {
  const std::vector<UIToast*> shown = UIHelp::showToast(dialog)->node->parent()->all<UIToast>();
  if (int(shown.size()) > MAX_SHOWN) shown.front()->finish();
}

void ToastPool::removeToast(const Ref<ToastPoolDat>& dialog) { destroy(dialog->dialogMono->node.get()); }

}  // namespace game
