#include "devtools/gallery/figure_page.h"

#include "anim/particles/particle_2d.h"
#include "anim/skeleton/skel_manage.h"
#include "anim/ui_dov_player.h"
#include "engine/particles/emitter.h"
#include "engine/template/template.h"

namespace game {

static constexpr int kCarryingWalk = 4, kDance = 39;

template <class T>
static T* fromPrefab(const std::string& name) {
  return copy(templateNode("Prefabs/" + name))->get<T>();
}

void FigurePage::onStart() {
  addWaitress();
  girl = fromPrefab<APaintNodeSkel>("vapaintnodeskel");
  girl->create1(node->child("Girl/Floor"));
  girl->setdepth(2);
  girl->playAction(kDance, true);
  changeClothes();
  addDolls();
  addSweets();
  addIcons();
}

void FigurePage::onFrame() {
  waitress->logic(Emitter::kStep);
  for (const auto& one : copies) one->logic(Emitter::kStep);
  girl->logic();
  for (const auto& doll : dolls) doll->logic();
}

// ---- skeletons

void FigurePage::addWaitress() {
  const auto person = [this](int depth) {
    auto* made = fromPrefab<SPaintNode>("spaintnode");
    made->create1(node->child("Waitress/Floor"));
    made->setdepth(depth);
    return made;
  };
  waitress = person(3);
  waitress->setSkin(1, Layers::body);
  waitress->setcai(2);
  waitress->playAction(kCarryingWalk, true, 0);
  waitress->node->setPosition({-60, 0});
  for (int side = 0; side < 4; ++side) {
    copies.add(person(2));
    copies.last()->setGuanData(waitress.get(), side, waitress->node->position());
  }
  copies.add(person(2));
  copies.last()->setLinkData(waitress.get());
  copies.last()->setAlpha1(150);
  copies.last()->node->setPosition({40, 0});
}

void FigurePage::turnRound() { waitress->playAction(kCarryingWalk, true, !waitress->zhengbei); }

void FigurePage::changeClothes() {
  constexpr int kOutfits = 3;
  outfit_ = outfit_ % kOutfits + 1;
  girl->setmodscheme(Layers::body, 2);
  girl->addmodscheme(Layers::clothes, outfit_);
  girl->addmodscheme(Layers::hat, outfit_);
}

void FigurePage::addSweets() {
  SkelManage::init();
  for (Node* place : node->child("Sweets/Floor")->children()) {
    const auto kind = SkelManage::SkelType(place->siblingIndex());
    auto* sweet = UISkelNode::create(place, SkelManage::getSkelData(kind), 1);
    sweet->logicflag = true;
    sweet->SetActive(true);
    sweet->setDepth(2);
    SkelManage::addAni(sweet, "jump", true, 0.2f * float(kind));
  }
}

// ---- frames

void FigurePage::addDolls() {
  static constexpr int actions[] = {8, 2, 3, 4};  // run, greet, cheer, dance
  for (Node* place : node->child("Dolls/Floor")->children()) {
    const int number = place->siblingIndex();
    dolls.add(fromPrefab<APaintNode>("vapaintnode"));
    dolls.last()->create1(place, 0, number, actions[number], 0);
    dolls.last()->setdepth(Panel::of(place)->depth() + 1);
  }
  dolls.last()->agdata->addmodscheme(Layers::hat, 0);
}

void FigurePage::addIcons() {
  static constexpr std::pair<const char*, int> shown[] = {{"Obj_Kitchen", 0}, {"Icon_Dish", 1}, {"Icon_Staff", 0}};
  for (Node* place : node->child("Icons/Floor")->children()) {
    auto* icon = place->get<UIDovPlayer>();
    const auto [file, action] = shown[place->siblingIndex()];
    icon->setText(file, true);
    icon->setShowFullRect(130);
    icon->setActionFrame(action, 0);
  }
}

void GalleryCar::onStart() {
  node->get<Particle2D>()->initwithplist("Effect/xingxing.plist");
  auto* vehicle = node->child<UIDovPlayer>("Vehicle");
  vehicle->setText("Icon_Vehicle", true);
  vehicle->setShowRectLimit(120);
  vehicle->setActionFrame(0, 0);
}

}  // namespace game
