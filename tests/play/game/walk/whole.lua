-- options: --player settled
-- For tools/stress: each state meets all calls, every screen some of them; then all requests.
local part = tonumber(Files.data:match("(%d+)/$"))
if part <= 18 then require("walk").whole(part, 18) else require("asking").all(part - 18, 6, true) end
