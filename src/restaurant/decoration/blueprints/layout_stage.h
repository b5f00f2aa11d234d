// A stage that is never shown on the screen. A floor is put up on it for one frame, to take its picture.
#pragma once
#include "engine/draw/camera.h"
#include "model/rules/layouts.h"

namespace game::LayoutStage {

Node* open();
Camera* cameraOf(const Node* stage);
Node* addHolder(Node* stage, const Layouts::Framing& framing);  // the parent of the pieces, scaled for the picture
Vec2 middleOf(const Layouts::Framing& framing);                 // in the map's pixels

void aim(Camera& camera, int width = Layouts::pictureWidth, int height = Layouts::pictureHeight);
Pixels takeAndClose(Camera& camera);  // call this when the frame in which `aim` was called has been drawn

}  // namespace game::LayoutStage
