// Replaces methods of the game while it runs. A compiler pass (tools/patch) puts a check at the entry of each method.
// Without the pass (another compiler) replace() returns false and everything else works. Only calls on the main thread
// are replaced.
#pragma once
#include "engine/tables/method.h"

namespace game {

// From the next call on `call` runs in place of the method: for all objects, or only for those of the class `only`,
// which must be a record or thing. Of several replacements the one for the nearest class is used, then the newest.
// `owner` is any address that tells restore() which one to remove.
bool replace(const Method& method, const void* owner, AnyCall call, const Class* only = nullptr);
void restore(const Method& method, const void* owner, const Class* only = nullptr);
void restoreAll(const void* owner);

// Runs the original method. The calls that it makes, also to itself, run the replacements again.
void callOriginal(const Method& method, void** values, void* result);

}  // namespace game
