// Which picture stands for an item, by its type and id; and putting it on the screen.
#pragma once
#include "anim/ui_dov_player.h"

namespace game {

namespace UIUntils {

struct PlayerInfo {
  std::string player = "Null";  // the animation file; this one draws nothing
  int actionId = -1;            // -1: `frameId` counts the frames of the whole file
  int frameId = 0;
  float scaleX = 1, scaleY = 1;
};

// A negative id means "any of this type". With `staffwaketest` the player's girl `staffuid` looks awakened once she is.
PlayerInfo getPlayerInfo(int type, int id, bool staffwaketest = true, int64_t staffuid = -1);

std::string furnitureIconFile(int type);  // none for what is no furniture

// ---- in screens; what is shown already costs nothing
UIDovPlayer* initPlayerNode(const Ptr<UIDovPlayer>& paintNode, int type, int id, bool isUseImgs = false,
                            bool staffwaketest = true, int64_t staffuid = -1);
void initPlayerNode(const Ptr<UIDovPlayer>& paintNode, const std::string& aniName, int actionId, int frameId,
                    bool isUseImgs = false);

// ---- on plain paint nodes, as the map has them
Ref<Playerr> initPlayerNode(Node* showObj, PaintNode* paintNode, int type, int id);
Ref<Playerr> initPlayerNode(Node* showObj, PaintNode* paintNode, const std::string& playerPath, int actionId,
                            int frameId, bool isPanelPaintNode = false);
void setPlayer(PaintNode* paintNode, int type, int id);  // for scripts; it has the right file already
void adjustLocalScale(PaintNode* player, const Ref<Frame>& frame, int size);  // shrinks into a square; -1: leaves it

}  // namespace UIUntils

}  // namespace game
