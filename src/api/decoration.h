// Arranging furniture, floor and walls.
#pragma once
#include "api/callback.h"

namespace game {

class JiaJu;
class JJConfigNode;
class MapLayer;
struct Expand_RestaurantBean;
struct FurnitureDefBean;
struct StorageFurniture;

namespace Decoration {

Ptr<JJConfigNode> addController(MapLayer* map);      // from "Prefabs/vjjconfignode": set up for this layer, and hidden
bool dragtest();                                     // `JJConfigNode::dragtest`: the finger moves a piece, not the map
JiaJu* nowjj();                                      // the piece that is selected, if any ...
bool isMovingPiece();                                // ... `JJConfigNode::moveflag`
void presstest(bool pressed);                        // the finger takes it, or lets go
void leaveFor(const std::function<void()>& errand);  // `JJConfigNode`'s
bool takeBackKey();                                  // presses "back"; false if he isn't rearranging
void endTeaching();                                  // `JJConfigNode`: setteach(false), and giveUp() if `jinguoconfig`

// For whoever hears an answer late: whether the rearranging of this moment still goes on.
std::function<bool()> thisRearranging();

// ---- for the cart
void showCart();                       // with what is in the room and not paid
void removefromche(int type, int id);  // one unpaid piece leaves the room
void endOnceSaved();                   // `JJConfigNode`'s
void clearall();                       // all is as it was before

}  // namespace Decoration

namespace NetSender {

using BoughtFurniture = std::function<void(const List<Ref<StorageFurniture>>& pieces)>;  // the null list: refused

// The caller gives the pieces to the player.
void sendBuyFurniture(const List<Ref<FurnitureDefBean>>& bean, const List<int>& sum, bool isFamilyFurniture,
                      callbackInt callInt, BoughtFurniture callObj);
void sendSellFurniture(const List<int64_t>& uids, callbackInt callInt);  // calls back only on success
void sendBuyExpand(const Ref<Expand_RestaurantBean>& bean, callbackInt callInt);
void sendUpdateFurnitures(callbackInt callInt, int blueprintId);  // saves the room; the blueprint's id, or -1

// Copies of them join the furniture as it was before the room was rearranged.
void addprepareDataBeforeCafeArrangement(const List<Ref<StorageFurniture>>& pieces);

}  // namespace NetSender

}  // namespace game
