// Reads a table by hand. The numbers are those of `StoredKind`.
#pragma once
#include "wire/java_reader.h"

namespace game {

namespace DefTools {

// For scripts; the game itself uses only some of them.
inline constexpr int BYTE = 0, SHORT = 1, INT = 2, STRING = 3, ANI = 4, FLOAT = 5, LONG = 6, BOOLEAN = 7,
                     REWARD_BEAN = 8, REWARD_BEANS = 9;

// Call it at the end of a row: skips the columns that haven't been read since `resetReadTimes`.
void skipNewValue(JavaReader& in, const Array<int>& types);

}  // namespace DefTools

}  // namespace game
