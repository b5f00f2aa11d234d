// Limits what the device keeps of other players, such as their pictures and voices: in time it would fill the device.
// The server still has everything.
#pragma once
#include <functional>
#include <string>

namespace game {

// Removes the oldest files and folders in `folder` until `most` are left. What isn't a copy stays and doesn't count
// (`isCopy` gets the path; without it everything is a copy).
void keepNewest(const std::string& folder, size_t most, const std::function<bool(const std::string&)>& isCopy = {});

}  // namespace game
