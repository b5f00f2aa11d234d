// Arranging the restaurant's furniture, floor and walls.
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

// Creates the controller for rearranging the room of `map`, which is hidden at first.
Ptr<JJConfigNode> addController(MapLayer* map);
bool dragtest();               // whether the finger moves a piece of furniture and not the map
JiaJu* nowjj();                // the selected piece, or null
bool isMovingPiece();          // whether the selected piece is being moved
void presstest(bool pressed);  // called when the finger takes the selected piece, and when it lets go
// Asks whether to save the room, then runs `afterLeaving` unless the player decides to stay.
void leaveFor(const std::function<void()>& afterLeaving);
bool handleBackKey();  // presses "back"; false if the room isn't being rearranged
void endTeaching();    // after the tutorial: ends its restrictions, and any rearranging that is still going on

// Returns a function that tells whether the rearranging that goes on now still does. For callbacks of requests, which
// may come after its end.
std::function<bool()> isSameRearranging();

// ---- for the cart
void showCart();                       // shows the cart, with the pieces in the room that aren't paid yet
bool isAllPaid();                      // whether there are no such pieces
void removefromche(int type, int id);  // removes one unpaid piece from the room
void saveAndEnd();                     // saves the room if needed, and then ends the rearranging
void clearall();                       // restores the room as it was before the rearranging

}  // namespace Decoration

namespace NetSender {

// The list is null if the server refused.
using BoughtFurniture = std::function<void(const List<Ref<StorageFurniture>>& pieces)>;

// The caller has to add the pieces to the player's record.
void sendBuyFurniture(const List<Ref<FurnitureDefBean>>& bean, const List<int>& sum, bool isFamilyFurniture,
                      callbackInt callInt, BoughtFurniture callObj);
void sendSellFurniture(const List<int64_t>& uids, callbackInt callInt);  // calls back only on success
void sendBuyExpand(const Ref<Expand_RestaurantBean>& bean, callbackInt callInt);
// Saves the room; `blueprintId` is -1 without a blueprint.
void sendUpdateFurnitures(callbackInt callInt, int blueprintId);

// Adds copies of the pieces to the backup of the furniture from before the rearranging.
void addprepareDataBeforeCafeArrangement(const List<Ref<StorageFurniture>>& pieces);

}  // namespace NetSender

}  // namespace game
