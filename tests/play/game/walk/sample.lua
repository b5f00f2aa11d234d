-- options: --player settled
-- For ./check: each state meets a few of the calls, and a third of the requests is tried.
local part = tonumber(Files.data:match("(%d+)/$"))
if part <= 4 then require("walk").sample(part, 4) else require("asking").all(part - 4, 6) end
