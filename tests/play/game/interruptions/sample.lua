-- options: --player settled
-- The sample for ./check: each state is interrupted in a few ways, and a third of the requests and some buttons are
-- tried.
local part = tonumber(Files.data:match("(%d+)/$"))
if part <= 4 then require("interruptions").sample(part, 4)
elseif part <= 6 then require("requests").all(part - 4, 6)
else require("taps").sample(part == 7 and "twice" or "answeredElsewhere") end
require("faults").setPlace("the end")
