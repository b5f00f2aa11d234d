// What all code builds on: records, things, lists, failures.
#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/failure.h"
#include "engine/core/list.h"
#include "engine/core/record.h"
#include "engine/core/thing.h"

namespace game {

using TextOrNone = std::string;  // for results: scripts get nil in place of an empty text

}  // namespace game
