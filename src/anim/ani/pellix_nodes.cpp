/*
 * Connects two kinds of nodes to a `PellixPlayer`. A path set before onStart() is only stored,
 * because there is no player yet; onStart() creates it and loads the file. The mesh node leaves
 * drawing to the player's mesh, while the widget advances the player in every late frame and
 * copies that mesh into its own geometry.
 */
#include "anim/ani/pellix_nodes.h"

namespace game {

// ---- functions of both nodes

void PellixHost::setText(const std::string& path) {
  // Setting the same path again doesn't restart the action. An empty path is stored, but the file
  // loaded before stays.
  if (mText == path) return;
  mText = path;
  if (!path.empty() && player) loadBin(path, /*centerRotate=*/true, /*enableFreeRotate=*/true);
}

void PellixHost::loadBin(const std::string& path, bool, bool) {
  player->setPlayerPath(path);
  setAction(0, -1);
}

void PellixHost::setAction(int id, int loop) {
  isFrame = false;
  isAction = true;
  player->setAction(id, loop);
}

void PellixHost::setFrame(int id) {
  isFrame = true;
  // Stops onLateFrame() from advancing, which would replace the frame with a step of the action.
  isAction = false;
  player->playFrame(id);
}

// ---- the mesh

void PellixPlayerNode::onStart() {
  player = make<PellixPlayer>(node.get());
  if (!mText.empty()) loadBin(mText, /*centerRotate=*/true, /*enableFreeRotate=*/true);
}

// ---- the widget

void UIPellixPlayerNode::onStart() {
  player = make<PellixPlayer>();
  loadBin(mText.empty() ? "Icon_Article" : mText, /*centerRotate=*/true, /*enableFreeRotate=*/true);
}

void UIPellixPlayerNode::onLateFrame() {
  if (!isAction) return;
  player->playAction();
  // Most ticks can pass within a step, so the geometry is rebuilt only after the player has drawn.
  if (player->needRefresh) {
    player->needRefresh = false;
    markChanged();
  }
}

void UIPellixPlayerNode::setFrame(int id) {
  PellixHost::setFrame(id);
  markChanged();
}

Ref<Look> UIPellixPlayerNode::material() const {
  return player && !player->shareMaterial.empty() ? player->shareMaterial[0] : nullptr;
}

void UIPellixPlayerNode::onFill(Geometry& quads) {
  // Also covers the time before onStart(), when there is no player to ask for its mesh.
  if (!material()) return;
  const MeshBody& body = *player->getMeshGroup()->getMeshBody();
  quads.vertices.assign(body.vertices.begin(), body.vertices.end());
  quads.places = body.uvs;
  // Only the number of the mesh's colours is used.
  quads.colours.assign(body.colors.size(), colour());
}

}  // namespace game
