-- options: --lessons on
jump(23)
require("day").play(require("greeting").again)
