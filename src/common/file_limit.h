// Limits what the device keeps of other players, such as their pictures and voices: in time it would fill the device.
// The server still has everything.
#pragma once
#include <functional>
#include <string>

namespace game {

// Removes the oldest files and folders in `folder` until `most` are left. With `isCopy`, only paths for which it
// returns true are counted and removed.
void keepNewest(const std::string& folder, size_t most, const std::function<bool(const std::string&)>& isCopy = {});

}  // namespace game
