-- options: --player rich --size 1200x900
-- A girl's room on a tablet, for a player with namesakes: they are reached by the title bar, and share their hearts.
local steps = require("steps")
local user = steps.waitForRoom()
local function waitForHer() waitFor(function() return StaffRoom.hasLoaded() end) end

local taros = user:getStaffListById(1, true)
local furnished = user:getStaff(1)
StaffRoom.startwu(UIHelp.getUIRoot(), 0, furnished)
wait(0.1)
shot("door.png")
waitForHer()
local room = WuLayer.getInstance()
wait(1)
shot("room.png")

local before = {}
for i, girl in ipairs(taros) do before[i] = girl:getFavorablityPoint() end
tap("wumenunode/Heart")
wait(2)
expect(#taros > 1, "she has namesakes")
for i, girl in ipairs(taros) do expect(girl:getFavorablityPoint() == before[i] + 28, "all of them grow fonder") end

tap("wumenunode/TopTitle1/Switch")
wait(1)
shot("namesakes.png", "otherroot")
tap("GridList/GridList/StaffHeadCard")
wait(0.2)
waitForHer()
expect(room.nowppbean ~= furnished and room.nowppbean:getId() == 1, "he is with one of her namesakes")
expect(WuRoomTuLayer.beanarray[1].Id == -1, "whose room is her own")

tap("wumenunode/Choose")
wait(0.5)
shot("chooser.png", "otherroot")
