#pragma once
#include <functional>
#include <string>

namespace game::UIHelp {

// Asks the player for a name that everybody can read. As long as the name has a fault, a toast says which, and the
// prompt opens again with the typed text.
// `complaint` returns a further fault, or an empty text if there is none. An empty name is no fault, or the player
// couldn't leave the prompt; most callers then keep the old name.
void askForName(const std::string& present, int longest, std::function<std::string(const std::string& name)> complaint,
                std::function<void(const std::string& name)> take);

// Asks for a new name of the player or of the restaurant, after a question whether to pay for it: a rename card or, if
// the player has none, the price in crystals. `take` also gets the crystals that the player has agreed to pay; 0 for a
// card.
void sellNewName(const std::string& questionForCard, const std::string& questionForCrystals, int price,
                 std::function<void(const std::string& name, int agreedPrice)> take);

}  // namespace game::UIHelp
