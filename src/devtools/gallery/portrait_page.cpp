/*
 * Puts large animated figures on canvases and changes their faces, motions and clothes. Both pages
 * create figures through exhibit, which loads a girl by her row and stands her at a given point.
 * CastPage keeps all girls on one canvas and steps through their expressions and motions with
 * counters, while WardrobePage rebuilds its row of canvases for each girl.
 */
#include "devtools/gallery/portrait_page.h"

#include "defs/rows/costumes.h"
#include "defs/rows/staff.h"
#include "engine/text/label.h"

namespace game {

static LayerModelProxy* exhibit(LayerNodeNew* canvas, int id, Vec2 feet, float size) {
  const StaffDefBean& row = *StaffDef::datas[id];
  LayerModelProxy* girl = canvas->addren("layer2d/" + row.layer2djsonfilename, id, {}, /*interactive=*/true, -1, -1, -1,
                                         /*showsClothes=*/true, /*showsFace=*/true, /*showsHead=*/true);
  LayerNodeNew::standAt(girl->node.get(), row, feet, size);
  return girl;
}

void CastPage::onStart() {
  constexpr int kInARow = 7;
  for (const auto& row : StaffDef::datas) {
    const int line = row->Id / kInARow, place = row->Id % kInARow;
    const Vec2 feet{float(place * 216 + line * 108 - 648), float(22 - line * 358)};
    exhibit(canvas.get(), row->Id, feet, 20);
    Node* name = addChild(node.get(), caption.get());
    name->setActive(true);
    name->setPosition(feet - Vec2{0, 19});
    name->get<Label>()->setText(row->Name);
  }
  nextExpressions();
}

void CastPage::nextExpressions() {
  // The member grows by one for each call, the local copy by one for each girl. If all had four
  // expressions, the first call would give 0, 1, 2, 3, 0 and the second 1, 2, 3, 0, 1.
  int next = expression_++;
  for (const auto& girl : canvas->models) {
    const auto model = girl->get<LayerModelProxy>()->GetModel();
    model->SetExpression(next++ % int(model->expressions.size()));
  }
}

void CastPage::nextMotions() {
  for (const auto& girl : canvas->models) {
    const auto model = girl->get<LayerModelProxy>()->GetModel();
    const int count = int(model->modelSetting->motions[LayerModel::kMotions].size());
    model->SetExpression("smile");
    // Unlike the expressions, this counter runs on from girl to girl and from call to call.
    model->StartMotion(LayerModel::kMotions, motion_++ % count, MotionQueue::force);
  }
}

void WardrobePage::nextGirl() {
  constexpr float kWidth = 1440, kLargest = 24, kUpperRow = 222;
  girl_ = (girl_ + 1) % StaffDef::datas.size();
  for (Node* old : row->children()) destroy(old);
  // One more than the longest table, because the first figure asks for row -1 and figure i for row
  // i - 1 of each kind. A kind that has no such row is left off.
  const int count = std::max({C_DressDef::datas.size(), C_HeadwearDef::datas.size(), C_FacewearDef::datas.size()}) + 1;
  const float room = kWidth / float(count);
  for (int i = 0; i < count; ++i) {
    auto* canvas = addChild(row.get(), "Canvas")->add<LayerNodeNew>();
    // With ten figures each has 144 of room, and the size is the full 24; with twenty it is 72,
    // and the size drops to 12. Every second figure stands higher, so that neighbours overlap
    // less.
    auto* girl = exhibit(canvas, girl_, {room * (float(i) + 0.5f) - kWidth / 2, float(i % 2) * kUpperRow},
                         std::min(kLargest, room / 6));
    for (int kind : {LayerModelProxy::bodyWear, LayerModelProxy::headWear, LayerModelProxy::faceWear})
      if (const auto costume = LayerModelProxy::costumeRow(kind, i - 1)) girl->putOn(kind, costume);
    girl->GetModel()->StartRandomMotion(LayerModel::kMotions, MotionQueue::force);
  }
}

}  // namespace game
