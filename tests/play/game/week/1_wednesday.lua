-- options: --lessons on
-- Begins at the very first start. This player hardly ever leaves a stove unused, and may be a little beyond level 5,
-- which is meant for the first hour.
require("day").play(require("greeting").firstTime)
require("evening").expectPace({ level = { 5, 7 }, cells = { 8 * 8 }, tables = { 4 }, stoves = { 2 }, popularity = { 1000, 1600 } })
expect(require("milestones").longestPause() < 15,
  "no part of the main line takes more than 15 minutes; the longest takes " .. require("milestones").longestPause())
