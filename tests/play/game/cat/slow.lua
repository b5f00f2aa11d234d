-- A long evening over a slow line.
require("cat").evening(6)
