// Arranging furniture, floor and walls.
#pragma once
#include "engine/core/core.h"

namespace game {

class JiaJu;
class JJConfigNode;
class MapLayer;
struct StorageFurniture;

namespace Decoration {

Ptr<JJConfigNode> addController(MapLayer* map);  // from "Prefabs/vjjconfignode": set up for this layer, and hidden
void begin();                                    // with the furniture
bool dragtest();                                 // `JJConfigNode::dragtest`: the finger moves a piece, not the map
JiaJu* nowjj();                                  // the piece that is selected, if any ...
bool isMovingPiece();                            // ... `JJConfigNode::moveflag`
void presstest(bool pressed);                    // the finger takes it, or lets go
void endTeaching();                              // `JJConfigNode`: setteach(false), and clearall() if `jinguoconfig`

}  // namespace Decoration

namespace NetSender {

// Copies of them join the furniture as it was before the room was rearranged.
void addprepareDataBeforeCafeArrangement(const List<Ref<StorageFurniture>>& pieces);

}  // namespace NetSender

}  // namespace game
