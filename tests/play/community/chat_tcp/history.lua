-- Played after server and games have been restarted: all lines are still there.
local two = require("two_talkers")
for _, place in ipairs(two.places) do
  local name, goThere = table.unpack(place)
  goThere()
  waitFor(function() return two.said(two.other, name) and two.said(two.me, name) end, 20)
end
