-- options: --lessons on
-- From the very first start. He hardly lets a stove cool, so he may be a little ahead of the first hour's level 5.
require("day").play(require("greeting").firstTime)
require("evening").expectPace({ level = { 5, 7 }, cells = { 8 * 8 }, tables = { 4 }, stoves = { 2 }, popularity = { 1000, 1600 } })
expect(require("milestones").longestPause() < 15, "the main line stands still for " .. require("milestones").longestPause() .. " minutes")
