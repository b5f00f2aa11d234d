-- The evening of a random player: tools/evenings.
require("cat").evening(0)
