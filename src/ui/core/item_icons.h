// Finds the picture of an item by its type and id, and shows it.
#pragma once
#include "anim/ui_dov_player.h"

namespace game {

namespace UIUntils {

struct PlayerInfo {
  std::string player = "Null";  // the animation file; this one draws nothing
  int actionId = -1;            // -1: `frameId` is an index into all frames of the file
  int frameId = 0;
  float scaleX = 1, scaleY = 1;
};

// A negative id means "any item of this type". With `staffwaketest`, the player's girl with the uid `staffuid` gets the
// icon of her awakened look, if she shows it.
PlayerInfo getPlayerInfo(int type, int id, bool staffwaketest = true, int64_t staffuid = -1);

std::string furnitureIconFile(int type);  // empty if the type isn't furniture

// ---- in dialogs; these do nothing if the icon is shown already
UIDovPlayer* initPlayerNode(const Ptr<UIDovPlayer>& paintNode, int type, int id, bool isUseImgs = false,
                            bool staffwaketest = true, int64_t staffuid = -1);
void initPlayerNode(const Ptr<UIDovPlayer>& paintNode, const std::string& aniName, int actionId, int frameId,
                    bool isUseImgs = false);

// ---- on plain paint nodes, as on the map
Ref<Playerr> initPlayerNode(Node* showObj, PaintNode* paintNode, int type, int id);
Ref<Playerr> initPlayerNode(Node* showObj, PaintNode* paintNode, const std::string& playerPath, int actionId,
                            int frameId, bool isPanelPaintNode = false);
void setPlayer(PaintNode* paintNode, int type, int id);  // for scripts; `paintNode` must have the right file already
// Shrinks the frame to fit into a square; -1 changes nothing.
void adjustLocalScale(PaintNode* player, const Ref<Frame>& frame, int size);

}  // namespace UIUntils

}  // namespace game
