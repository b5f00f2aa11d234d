#include "ui/blocks/resources/prefab_loader.h"

#include "anim/ui_dov_player.h"

namespace game {

Node* PrefabLoader::getPrefab(const std::string& path) {
  Node* found = templateNode(path);
  dPrefab[path] = found;
  return found;
}

void PrefabLoader::clear() {
  for (const auto& entry : dPrefab) forgetTemplate(entry.first);
  dPrefab.clear();
}

Node* PrefabLoader::addCopy(Node* parent, const std::string& path, int x, int y) {
  Node* original = getPrefab(path);
  if (!original) fail("no template " + path);
  Node* made = addChild(parent, original);
  made->setPosition({float(x), float(y)});
  made->setActive(true);
  return made;
}

UIDovPlayer* PrefabLoader::addUIDovPlayer(Node* obj, bool isAddCollider) {
  auto* player = add<UIDovPlayer>(obj, "UIDovPlayer");
  if (isAddCollider) player->setBoxCollider(player->node->add<Collider>());
  return player;
}

}  // namespace game
