-- options: --player settled
-- For tools/stress: each state meets all calls, and every screen some of them.
require("walk").whole(tonumber(Files.data:match("(%d+)/$")), 24)
