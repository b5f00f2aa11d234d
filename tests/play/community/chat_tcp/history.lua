-- Played after server and games have been restarted: all lines are still there.
local players = require("players")
for _, place in ipairs(players.places) do
  local name, goThere = table.unpack(place)
  goThere()
  waitFor(function() return players.haveSaid(name) end, 20)
end
