-- options: --player settled
-- For tools/interruptions: each state is interrupted in every way, each screen in some. Then all requests and buttons
-- are tried.
local part = tonumber(Files.data:match("(%d+)/$"))
if part <= 18 then require("interruptions").whole(part, 18)
elseif part <= 24 then require("requests").all(part - 18, 6, true)
else require("taps").all(part <= 30 and "twice" or "answeredElsewhere", (part - 25) % 6 + 1, 6) end
require("faults").setPlace("the end")
