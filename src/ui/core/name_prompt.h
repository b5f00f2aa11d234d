#pragma once
#include <functional>
#include <string>

namespace game::UIHelp {

// Asks for a name that all can read. While there is something to say against it, he is told and goes on with what he
// has typed. `complaint`: what else may be wrong; empty if nothing is. An empty line is no fault, or he could not leave
// it: most who `take` it let the name be.
void askForName(const std::string& present, int longest, std::function<std::string(const std::string& name)> complaint,
                std::function<void(const std::string& name)> take);

}  // namespace game::UIHelp
