// A stage that is never on the screen: a floor is put up on it for one frame, and photographed.
#pragma once
#include "engine/draw/camera.h"
#include "model/rules/layouts.h"

namespace game::LayoutStage {

Node* open();
Camera* cameraOf(const Node* stage);
Node* addHolder(Node* stage, const Layouts::Framing& framing);  // for the pieces, at the picture's scale
Vec2 middleOf(const Layouts::Framing& framing);                 // in the map's pixels

void aim(Camera& camera, int width = Layouts::pictureWidth, int height = Layouts::pictureHeight);
Pixels takeAndClose(Camera& camera);  // once the frame in which it was aimed is drawn

}  // namespace game::LayoutStage
