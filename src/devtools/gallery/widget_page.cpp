#include "devtools/gallery/widget_page.h"

#include "api/feedback.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "ui/blocks/resources/prefab_loader.h"

namespace game {

void WidgetPage::onStart() {
  bindSteppers();
  bindChoices();
  showPictures();
  shoot();
}

void WidgetPage::bindSteppers() {
  const auto showHearts = [this](int value) { hearts->setShowValue(float(value) / float(count->most)); };
  count->changed.add(this, showHearts);
  count->setValue(15);
  showHearts(count->value());
  price->setValue(120);
  price->overMost.add(this, [] { UIHelp::showToast("不能再贵啦"); });
}

void WidgetPage::bindChoices() {
  order->initPopup({"等级", "好感度", "时间"});
  order->onPopupEvent.add(this, [this](int index) { UIHelp::showToast("按" + order->optionName[index] + "排序"); });
  for (const Ptr<UIPushButton>& tick : ticks)
    tick->onSelectedChange.add(this, [this](Node* tapped, bool) {
      for (const Ptr<UIPushButton>& one : ticks) one->setSelectedState(one->node == tapped);
    });
  ticks.last()->setSelectedState(true);
}

static Ref<ImgNodeData> movingHead() {
  auto head = make<ImgNodeData>();
  head->isGif = true;
  for (const char* face : {"icon_smile", "icon_tired"}) {
    head->gifTexList.add(make<MovingFrame>());
    head->gifTexList.last()->texture = Atlas::interface()->find(face)->texture;
    head->gifTexList.last()->delay = 0.6f;
  }
  return head;
}

void WidgetPage::showPictures() {
  words->setText(UIEmojiWrapper::ReplaceEmoji("是否花费[D14B56]@钻石x20[-]或@金币x8000？\n"
                                              "@hg@js@yh@xz@jz 和表情 @wx@le@za@hu@lw@yf@wh"),
                 /*emojiEnable=*/true, /*currencyEnable=*/true);
  heads[0]->setImgNode(ImgNodeData::defaultHead(), 1);
  heads[1]->setImgNode(movingHead(), 3);
}

void WidgetPage::shoot() {
  const Vec3 home = bullet->node->position();
  line->setpoint(home, target->position(), 1);
  bullet->setCallInt_HitTarget([this, home](int) {
    ++hits;
    bullet->node->setPosition(home);
    bullet->attackTarget(target.get());
  });
  bullet->attackTarget(target.get());
}

void WidgetPage::onFrame() {
  curve->logic();
  if (curve->overflag) {
    curve->overflag = false;
    curve->_elapsed = 0;
  }
}

void GalleryCostume::droppedOn(Node* surface) {
  if (surface && surface->get<DropKuang>()) surface->child("Worn")->setActive(true);
  MyDragDropItem::droppedOn(surface);
}

// ---- the pad

void GalleryPad::onCreate() {
  touch(node.get()).press.add(this, &GalleryPad::pressed);
  touch(node.get()).drag.add(this, [this](Node*, Vec2) {
    if (trail_) trail_->node->setWorldPosition(finger());
  });
}

void GalleryPad::pressed(Node*, bool down) {
  if (trail_) {
    trail_->End();
    trail_ = nullptr;
  }
  if (!down) return;
  PrefabLoader::addCopy(node.get(), "ClickDown")->setWorldPosition(finger());
  trail_ = PrefabLoader::add<ClickDragShow>(node.get(), "ClickDrag");
  trail_->node->setWorldPosition(finger());
}

Vec3 GalleryPad::finger() const { return Touch::toWorld(Input::lastTouch(), node.get()); }

}  // namespace game
