// Marks buttons that players tap quickly, one after the other, without a look at each: to take the next present, to
// delete the next letter, to skip the next line of a story. Quick taps go on to the next such button with the same
// words.
#pragma once
#include "engine/scene/node.h"

namespace game {

class OneByOne : public Component {};

}  // namespace game
