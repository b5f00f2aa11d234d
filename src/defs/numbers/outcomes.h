// What happens in the restaurant, as a game reports it to the server.
#pragma once

namespace game::NetSender {

enum Outcome { mealEaten = 1, stoveHelped, girlHelped, comboServed, popularityGained, skillFired, feverGained };

}  // namespace game::NetSender
