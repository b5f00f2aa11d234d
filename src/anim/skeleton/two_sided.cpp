#include "anim/skeleton/two_sided.h"

namespace game {

static constexpr float viewScale = 0.5f;

// ---- set-up

void TwoSided::build(Node* die, const Ref<SActionGroup>& front, const Ref<SActionGroup>& back) {
  node->setParent(die);
  node->setScale(1);
  node->setPosition({});
  backuppos();
  zhengmian = UISkelNode::create(node.get(), front, viewScale);
  beimian = UISkelNode::create(node.get(), back, viewScale);
  listen(zhengmian.get());
  listen(beimian.get());
}

void TwoSided::take(const Ref<SActionGroup>& front, const Ref<SActionGroup>& back) {
  zhengmian->setGroup(front);
  beimian->setGroup(back);
  listen(zhengmian.get());
  listen(beimian.get());
}

void TwoSided::listen(UISkelNode* view) {
  view->state()->complete.add(this, [this, view](std::string) { isCurrEnd = isCurrEnd || view->visible(); });
  view->state()->event.add(
      this, [this, view](std::string, int, std::string) { isEventDone = isEventDone || view->visible(); });
}

void TwoSided::wear(const std::string& skin) {
  zhengmian->wear(skin);
  beimian->wear(skin);
}

// ---- playing

void TwoSided::playAction(int id, bool loop, int zb) {
  actionid = id;
  loopflag = loop;
  zhengbei = zb;
  for (UISkelNode* view : {zhengmian.get(), beimian.get()}) {
    view->loop = loop;
    view->setAnimationIndex(id);
  }
  turn(zb != 0);
  isCurrEnd = isEventDone = false;
}

void TwoSided::turn(bool back) {
  zhengmian->SetActive(!back);
  beimian->SetActive(back);
}

void TwoSided::logic(float delta) {
  if (const Ptr<TwoSided> other = mirrored()) {
    zhengmian->SetActive(other->zhengmian->visible());
    beimian->SetActive(other->beimian->visible());
    return follow();
  }
  if (zhengmian->visible()) zhengmian->step(delta);
  if (beimian->visible()) beimian->step(delta);
  if (const Ptr<TwoSided> moved = half()) {
    moved->zhengmian->step(delta);
    moved->beimian->step(delta);
  }
}

// ---- looks

void TwoSided::setdepth(int v) {
  zhengmian->setDepth(v);
  beimian->setDepth(v);
}

void TwoSided::setColour(Colour colour) {
  zhengmian->setColour(colour);
  beimian->setColour(colour);
}

// ---- copies

void TwoSided::mirror(const TwoSided& other) {
  zhengmian->borrow(other.zhengmian->state());
  beimian->borrow(other.beimian->state());
}

void TwoSided::glow(const TwoSided& other, int wzindex, Vec3 pos) {
  static constexpr Vec2 pianyiarray[] = {{0, 2}, {0, -2}, {2, 0}, {-2, 0}};  // pianyi: shifted
  if (wzindex < 0 || wzindex >= int(std::size(pianyiarray))) badIndex(wzindex, std::size(pianyiarray));
  node->setPosition(pos + pianyiarray[wzindex]);
  backuppos();
  mirror(other);
  zhengmian->setShader("myshader/yellow");
  beimian->setShader("myshader/yellow");
}

}  // namespace game
