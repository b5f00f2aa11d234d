-- Every piece is where the player has put it, and guests use it.
local steps, arranging = require("steps"), require("arranging")
steps.waitForRoom()
local map = MapLayer.getInstance()
expect(arranging.describeRoom() == Preferences.get("test: room", ""),
  "the next day the room is as the player has left it")
local newTable = map:getJiaJuByPos(24, 25)
waitFor(function()
  map:addGKMan()
  return newTable.nowevent and newTable.nowevent.eid == CTEvent.EID_CHI
end, 90)
