-- A long evening with a random player, for tools/evenings.
require("monkey").evening(0)
