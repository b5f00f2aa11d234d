// What the device keeps of others, their pictures and voices, would fill it in time. The server has it all.
#pragma once
#include <functional>
#include <string>

namespace game {

// Of the files and folders in `folder`, so many stay that have come last; and what is no copy (`isCopy` gets the path).
void keepNewest(const std::string& folder, size_t most, const std::function<bool(const std::string&)>& isCopy = {});

}  // namespace game
