// The moving things in the village. All of them are actions of one model, "Map".
#include "engine/scene/routine.h"
#include "engine/values/numbers.h"
#include "family/village/family_map.h"
#include "resources/res_manager.h"

namespace game {

namespace {
enum VillageAction { pinwheel, sheepGrazes, sheepHops, cloud, ducks, butterflies };
}

APaintNodeSkel* Family_Map::addEffect(Node* parent, Vec2 place, int depth, int action) {
  auto* effect = ResManager::getGameObject("allpre", "vapaintnodeskel")->get<APaintNodeSkel>();
  effect->create1(parent, "Map", "Map");
  effect->node->name = "skel_rainbow";
  effect->node->setPosition(place);
  effect->setdepth(depth);
  if (action >= 0) effect->playAction(action, true);
  skel_RainBow.add(effect);
  return effect;
}

void Family_Map::addEffects() {
  Node* map = node.get();
  addEffect(map, {740, -413}, 150, ducks);
  addEffect(map, {-206, 284}, 150, butterflies);
  addEffect(map, {832, 21}, 150, pinwheel);
  APaintNodeSkel* late = addEffect(map, {810, -3}, 151, -1);
  after(late, 0.5, [late] { late->playAction(pinwheel, true); });
  alternateSheepActions(addEffect(map, {-240, 258}, 151, sheepGrazes));
  APaintNodeSkel* second = addEffect(map, {-240, 238}, 152, sheepGrazes);
  second->node->setScale({-1, 1, 1});  // mirrored, so that it doesn't hide the first one
  alternateSheepActions(second);

  // The pictures of the two cloud belts aren't shown. They only give the positions of the clouds.
  const Ref<Frame> sky = mapPlayer[1]->curFrame;
  for (const int belt : {1, 2}) {
    for (const auto& picture : mapPlayer[belt]->texlist) picture->node->setActive(false);
    mapPlayer[belt]->setEnabled(false);
  }
  for (size_t i = 0; i < sky->locx.size(); ++i)
    for (const int belt : {1, 2})
      addEffect(mapPlayer[belt]->node.get(), {sky->locx[i], -sky->locy[i]}, 1, cloud)
          ->node->setScale({sky->moduleScaleX[i], sky->moduleScaleY[i], 1});
  addEffect(map, {476, -448}, 600, butterflies);

  buildSkel = addEffect(map, {752, 219}, 0, cloud);
  buildSkel->node->name = "buildingMap";
  skel_RainBow.remove(buildSkel);
}

// Lets the sheep alternate between its two actions, with a random pause before each.
void Family_Map::alternateSheepActions(APaintNodeSkel* sheep) {
  sheep->zhengstate->complete.add(sheep, [sheep](std::string ended) {
    if (ended != "2.Sheep1" && ended != "2.Sheep2") return;
    const int next = ended == "2.Sheep1" ? sheepHops : sheepGrazes;
    after(sheep, Random::range(0, 2000) / 1000.0, [=] { sheep->playAction(next, false); });
  });
}

void Family_Map::stepEffects() {
  for (const auto& effect : skel_RainBow)
    if (effect) effect->logic();
  if (buildSkel->node->active()) buildSkel->logic();
}

}  // namespace game
