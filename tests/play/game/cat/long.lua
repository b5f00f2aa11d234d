-- A long evening with a random player, for tools/evenings.
require("cat").evening(0)
