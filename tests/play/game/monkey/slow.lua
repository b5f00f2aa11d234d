-- For tools/random_play: the monkey plays for a long time, over a slow line.
require("monkey").playLong(6)
