-- options: --lessons on
-- Interrupts the first lessons of a new player. Part 0 is the sample for ./check: each state is interrupted once.
local part = tonumber(Files.data:match("(%d+)/$"))
if part == 0 then require("first_lessons").sample() else require("first_lessons").whole(part, 5) end
require("faults").setPlace("the end")
