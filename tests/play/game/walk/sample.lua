-- options: --player settled
-- For ./check: each state meets a few of the calls.
require("walk").sample(tonumber(Files.data:match("(%d+)/$")), 4)
