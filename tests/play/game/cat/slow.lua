-- The same over a slow line.
require("cat").evening(6)
