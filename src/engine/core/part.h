// A part of a large object: a small class with state and functions of its own, which the large one holds by value.
// Scripts and patches find its members in the whole object, e.g. `map:movePMapTo(...)` for a method of `map.camera`,
// and a patch of such a method gets the whole object, too. So a member can move into a part without breaking them.
#pragma once

namespace game {

struct Part {};

}  // namespace game
