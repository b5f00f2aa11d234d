-- options: --player rich --size 1200x900
-- A girl's room on a tablet, for a player who has several girls of the same kind. The title bar switches between them,
-- and they share their hearts.
local steps = require("steps")
local user = steps.waitForRoom()
local function waitForGirl() waitFor(function() return StaffRoom.hasLoaded() end) end

local taros = user:getStaffListById(1, true)
local furnished = user:getStaff(1)
waitFor(function() return not find("NotifyMessage") end)
StaffRoom.startwu(UIHelp.getUIRoot(), 0, furnished)
wait(0.1)
shot("door.png")
waitForGirl()
local room = WuLayer.getInstance()
wait(1)
shot("room.png")

local before = {}
for i, girl in ipairs(taros) do before[i] = girl:getFavorablityPoint() end
tap("wumenunode/Heart")
wait(2)
expect(#taros > 1, "the player has several girls of this kind")
for i, girl in ipairs(taros) do
  expect(girl:getFavorablityPoint() == before[i] + 28, "the hearts count for all girls of this kind")
end

tap("wumenunode/TopTitle1/Switch")
wait(1)
shot("namesakes.png", "otherroot")
tap("GridList/GridList/StaffHeadCard")
wait(0.2)
waitForGirl()
expect(room.nowppbean ~= furnished and room.nowppbean:getId() == 1,
  "the player is in the room of another girl of this kind")
expect(WuRoomTuLayer.beanarray[1].Id == -1, "the other girl's room has its own furniture")

tap("wumenunode/Choose")
wait(0.5)
shot("chooser.png", "otherroot")
tap("Chooser/TopTitle1/TitleBack")

for page, name in pairs { [1] = "facts", [4] = "clothes", [6] = "furniture" } do
  room:setSta(page)
  wait(0.3)
  shot(name .. ".png")
end

-- ---- girls of the same kind share their clothes

local function dressUp(girl)
  room:jinwu(girl, 4)
  waitForGirl()
  WuShopNode.getInstance():setCloth(C_DressDef.datas[1])
end
local toffees = user:getStaffListById(10, false)
local first, second = toffees[1], toffees[2]
dressUp(second)
WuShopNode.getInstance():setCloth(C_DressDef.datas[2])
tap("wushopnode/Left/Undo")
agree()
dressUp(second)
tap("wushopnode/Right/Save")
wait(1)
expect(first:getClothesId() == -1 and second:getClothesId() == 0, "only one of the girls wears the shared dress")

room.selectrennode2:open(1)
wait(0.6)
shot("album.png", "otherroot")
