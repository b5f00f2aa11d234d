#include "staff/figure/staff_portrait.h"

#include <cmath>

#include "defs/rows/staff.h"
#include "engine/draw/window.h"
#include "model/girls/staff_bean.h"
#include "staff/figure/layer_node_new.h"

namespace game {

StaffPortrait::Look StaffPortrait::lookOf(const Ref<StaffBean>& girl) {
  const ShownWear shown = ShownWear::of(girl);
  return {LayerNodeNew::modelPath(girl),
          {shown.body ? girl->clothes->id : -1, shown.head ? girl->headwear->id : -1,
           shown.face ? girl->facewear->id : -1}};
}

bool StaffPortrait::show(const Ref<StaffBean>& girl) {
  const Look look = lookOf(girl);
  if (look_ == look) return bool(figure_);
  look_ = look;
  const bool replacesGirl = figure_ && figure_->getvisible();
  figure_ = addFigure(girl);
  // The name beside the figure changes in this frame, so another girl's figure can't stay for one frame more.
  if (figure_ && !replacesGirl)
    start(this, showWhenDecoded(figure_));
  else
    replaceOthers();
  return bool(figure_);
}

// Returns how many times the sheets can be shrunk for this size. They are drawn for the girl's room, where she is more
// than twice as large.
static int timesSmaller(float size) {
  // How many pixels of a sheet lie side by side in one pixel of the screen at size 1, and how many of them the graphics
  // card can average.
  constexpr float kPixelsOfSheets = 67, kSmoothed = 2;
  return std::max(1, int(std::ceil(kPixelsOfSheets / (size * Window::pixelsPerUnit()) / kSmoothed)));
}

LayerModelProxy* StaffPortrait::addFigure(const Ref<StaffBean>& girl) {
  auto* figure = addChild(node.get(), "Girl")->add<LayerModelProxy>();
  figure->setDepth(depth);
  figure->sethudong(false);
  figure->shrunk = timesSmaller(size);
  figure->loadfromasset(look_.path, girl);
  if (!figure->GetModel()->getPuppet()) return nullptr;
  figure->resetclothbyppbean(girl);
  LayerNodeNew::standAt(figure->node.get(), *girl->getDef(), {}, size);
  return figure;
}

// Shows the new figure one frame later. Until then other threads decode its pictures.
Routine StaffPortrait::showWhenDecoded(Ptr<LayerModelProxy> figure) {
  co_await frames(1);
  if (figure_ == figure) replaceOthers();
}

void StaffPortrait::replaceOthers() {
  for (Node* girl : node->children())
    if (!figure_ || girl != figure_->node.get()) destroy(girl);
  if (figure_) figure_->setvisible(true);
}

}  // namespace game
