-- options: --lessons on
jump(23)
require("day").play(require("greeting").again)
require("evening").expectPace({ level = { 15, 18 }, cells = { 9 * 9 }, girls = { 10 }, thread = { 11 }, popularity = { 3500, 5500 } })
expect(UserBean.own():getFamilyId() > 0, "after a week the player is in a family")
