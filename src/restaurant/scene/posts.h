// How many of the player's girls each kind of work has room for. Cats take none.
#pragma once

namespace game {

class People;

namespace Posts {

enum Place { restaurant, kitchen, staffRoom };  // the first counts cooks, waitresses and those with leaflets

bool isFull(Place place);
bool refuses(Place place);  // the same, and the player is told
bool hasRoomFor(int workType);

void leaveStove(People& cook);  // neither knows the other any more

}  // namespace Posts

}  // namespace game
