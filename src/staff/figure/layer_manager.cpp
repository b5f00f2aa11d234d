#include "staff/figure/layer_manager.h"

namespace game {

// Returns the registered characters. Those that were destroyed together with their screen are removed here, because
// they never call RemoveModel().
static std::vector<Ptr<LayerModelProxy>>& registered() {
  static auto* characters = new std::vector<Ptr<LayerModelProxy>>;
  std::erase_if(*characters, [](const auto& character) { return !character; });
  return *characters;
}

void LayerManager::AddModel(LayerModelProxy* character) {
  registered().push_back(character);
  showThoseOfTheScene();
}

void LayerManager::RemoveModel(LayerModelProxy* character) {
  std::erase_if(registered(), [&](const auto& other) { return other.get() == character; });
  showThoseOfTheScene();
}

LayerModelProxy* LayerManager::at(int place) { return registered().at(size_t(place)).get(); }

void LayerManager::showThoseOfTheScene() {
  for (const auto& character : registered()) character->setvisible(character->sceneNo == sceneNo);
}

void LayerManager::pass(void (LayerModel::*touches)(Vec2), Vec2 pixels) {
  for (const auto& character : std::vector(registered()))
    if (character->isvisible && character->shown() && character->model) (*character->model.*touches)(pixels);
}

}  // namespace game
