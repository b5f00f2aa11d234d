-- options: --player settled
-- A more exact check for moved furniture, which scripts can use instead of the usual one: a girl who can still reach
-- her place goes on.
local fingers, guests = require("fingers"), require("guests")
fingers.keepRoomStill()
function CTEvent:getcombo() return false end
function CTEvent:jjmovetest(piece, isRemoved) self:jjmovetest1(piece, isRemoved) end
require("steps").waitForRoom()
local map = MapLayer.getInstance()
local chair = fingers.piece(JiaJu.JJK_YIZI)
function MapLayer:haveKongZhuo() return chair.jjsta == 0 and chair or nil end

local function portions() return server.dataOf().storageBlock:getShelfCapacity() end
for _, at in ipairs({ { "LINGWEI", 0 }, { "XIADAN", 0 }, { "SHANGCAI", 0 }, { "SHANGCAI", 2 }, { "CHI", 0 },
  { "SONGKE", 1 }, { "SHOUSHI", 0 } }) do
  for _, isRemoved in ipairs({ false, true }) do
    local before, hasEaten = portions(), at[1] == "SONGKE" or at[1] == "SHOUSHI"
    guests.bringGuest()
    guests.event(CTEvent["EID_" .. at[1]], at[2])
    map:clearEventByJJ(chair, isRemoved)
    map:storeEvent()
    guests.runUntil(guests.isAllWorkDone)
    wait(0.3)
    local eaten = before - portions()
    local case = at[1] .. at[2] .. (isRemoved and ", removed" or ", moved")
    expect(eaten == ((hasEaten or not isRemoved) and 1 or 0), case .. ": " .. eaten .. " portions eaten")
    agree()
  end
end
