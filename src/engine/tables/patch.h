// Any method of the game can be replaced while it runs. A compiler pass puts the check at the entry of each; without
// it (another compiler) replace() says no and everything else works. Only calls of the main thread are replaced.
#pragma once
#include "engine/tables/method.h"

namespace game {

// From the next call on `call` runs instead, or only for objects of one class, which must be records or things. Of
// several the one for the nearest class counts, then the newest; `owner` is whoever takes it back.
bool replace(const Method& method, const void* owner, AnyCall call, const Class* only = nullptr);
void restore(const Method& method, const void* owner, const Class* only = nullptr);
void restoreAll(const void* owner);

// The method as it was written. What it calls, itself included, meets the replacements again.
void callOriginal(const Method& method, void** values, void* result);

}  // namespace game
