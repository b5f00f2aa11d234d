/*
 * Drives a figure's front and back view as one. build() creates both views and hears from their
 * animation states; playAction() gives both the same animation, and turn() chooses which is
 * active. After that, logic() moves the active view on, and its completion handler sets
 * `isCurrEnd`. A figure that copies another takes over that one's states through mirror(), so its
 * logic() advances no time and only follows.
 */
#include "anim/skeleton/two_sided.h"

#include "anim/placing.h"

namespace game {

static constexpr float viewScale = 0.5f;

// ---- set-up

void TwoSided::build(Node* parent, const Ref<SActionGroup>& front, const Ref<SActionGroup>& back) {
  putUnder(*node, parent);
  backuppos();
  zhengmian = UISkelNode::create(node.get(), front, viewScale);
  beimian = UISkelNode::create(node.get(), back, viewScale);
  listen();
}

void TwoSided::setModels(const Ref<SActionGroup>& front, const Ref<SActionGroup>& back) {
  zhengmian->setGroup(front);
  beimian->setGroup(back);
  listen();
}

// Runs after each change of the views' models, because completions are heard only from the states
// registered here.
void TwoSided::listen() {
  zhengstate = zhengmian->state();
  beistate = beimian->state();
  zhengstate->complete.add(this, &TwoSided::zhengComplete);
  beistate->complete.add(this, &TwoSided::beiComplete);
}

bool TwoSided::wear(const std::string& skin) {
  // The front's result is kept first and the back is dressed before the `&&`, so the back changes
  // clothes even if the front lacks the skin.
  const bool front = zhengmian->wear(skin, "_zheng");
  return beimian->wear(skin, "_bei") && front;
}

// ---- playing

void TwoSided::playAction(int id, bool loop, int back) {
  actionid = id;
  loopflag = loop;
  zhengbei = back;
  for (UISkelNode* view : {zhengmian.get(), beimian.get()}) {
    view->loop = loop;
    view->setAnimationIndex(id);
  }
  turn(back != 0);
  // Cleared last, so that an end or event reported during the calls above isn't counted for this
  // action.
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
  // Both views of the half figure are stepped, whether visible or not.
  if (const Ptr<TwoSided> moved = half()) {
    moved->zhengmian->step(delta);
    moved->beimian->step(delta);
  }
}

void TwoSided::apply(float delta) {
  for (UISkelNode* view : {zhengmian.get(), beimian.get()})
    if (view->visible()) view->apply(delta);
}

// Whether the point is in the ellipse inside the part's rectangle. The picture of a part seldom reaches into the
// corners.
static bool isWithin(const FigureQuad& part, Vec2 point) {
  const auto cross = [](Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; };
  const Vec2 across = part.corners[1] - part.corners[0], up = part.corners[3] - part.corners[0];
  const Vec2 fromMiddle = point - (part.corners[0] + part.corners[2]) * 0.5f;
  // Writing fromMiddle as s * across + t * up, the two products are s and t times the area, so
  // this tests hypot(s, t) <= 1/2 without dividing. For a 4 x 2 part the limit is 4: a point 1.5
  // right and 0.5 up of the middle gives hypot(3, 2), about 3.6, and is inside; a corner gives
  // hypot(4, 4), about 5.7, and is outside.
  return std::hypot(cross(fromMiddle, up), cross(across, fromMiddle)) <= std::abs(cross(across, up)) / 2;
}

bool TwoSided::covers(Vec3 point) const {
  UISkelNode& seen = zhengmian->visible() ? *zhengmian : *beimian;
  seen.UpdateForce();
  std::vector<FigureQuad> parts;
  seen.skeleton()->draw(parts);
  const Vec2 there = seen.node->toLocal(point);
  return std::ranges::any_of(parts, [=](auto& part) { return isWithin(part, there); });
}

// ---- looks

void TwoSided::setdepth(int depth) {
  zhengmian->setDepth(depth);
  beimian->setDepth(depth);
}

void TwoSided::setColour(Colour colour) {
  zhengmian->setColour(colour);
  beimian->setColour(colour);
}

// ---- copies

void TwoSided::mirror(const TwoSided& other) {
  zhengstate = other.zhengstate;
  zhengmian->borrow(zhengstate);
  beistate = other.beistate;
  beimian->borrow(beistate);
}

// The expression belongs to the view and not to the borrowed state, so it is copied separately. It
// needs a non-null mirrored(), which logic() has checked.
void TwoSided::follow() {
  zhengmian->biaoqing = mirrored()->zhengmian->biaoqing;
  beimian->biaoqing = mirrored()->beimian->biaoqing;
}

void TwoSided::glow(const TwoSided& other, int copyIndex, Vec3 pos) {
  node->setPosition(pos + outlineShift(copyIndex + 1));
  // Saved after the move, so the stored position includes the outline's shift.
  backuppos();
  mirror(other);
  zhengmian->setShader("myshader/yellow");
  beimian->setShader("myshader/yellow");
}

}  // namespace game
