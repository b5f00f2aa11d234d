-- options: --lessons on
-- A new player amid his first lessons. Part 0 is for ./check: each state meets one of the calls.
local part = tonumber(Files.data:match("(%d+)/$"))
if part == 0 then require("first_lessons").sample() else require("first_lessons").whole(part, 5) end
require("faults").at("the end")
