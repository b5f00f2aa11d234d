// For the generated tables only: how the methods of a part (engine/core/part.h) are called and replaced. Scripts know
// the whole object, and such a method gets the address of the part, which lies `offset` bytes inside of it.
#pragma once
#include "engine/tables/table.h"

namespace game {

template <size_t offset, class R, class... A>
struct PartShapeOf {
  static void call(Code code, void** slots, void* result) {
    void* part = *static_cast<char**>(slots[0]) + offset;
    slots[0] = &part;
    ShapeOf<R, void*, A...>::call(code, slots, result);
  }
  static R thunk(void* part, A... a) { return ShapeOf<R, void*, A...>::thunk(static_cast<char*>(part) - offset, a...); }
};
template <size_t offset, class R, class... A>
inline const CallShape partShape = {&PartShapeOf<offset, R, A...>::call,
                                    reinterpret_cast<Code>(&PartShapeOf<offset, R, A...>::thunk)};

}  // namespace game
