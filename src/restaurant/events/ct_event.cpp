#include "restaurant/events/ct_event.h"

#include "restaurant/scene/map_layer.h"

namespace game {

CTEvent::CTEvent(MapLayer* maplayer) : maplayer(maplayer) {}

}  // namespace game
