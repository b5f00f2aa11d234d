-- A long evening over a slow line.
require("monkey").evening(6)
