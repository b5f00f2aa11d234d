-- For tools/random_play: the monkey plays for a long time.
require("monkey").playLong(0)
