-- options: --player rich
-- For tools/interruptions: every setting is changed back and forth, by a player who may use them all.
local part = tonumber(Files.data:match("(%d+)/$"))
require("requests").settings(part, 2)
require("faults").setPlace("the end")
