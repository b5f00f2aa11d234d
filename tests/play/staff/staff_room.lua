-- options: --player settled
-- A girl's room: choosing her, her lines and the answers, the heart, the corridor, the viewers, and leaving.
local steps = require("steps")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local TARO, BERRY, INK = 1, 5, 9

local function room() return WuLayer.getInstance() end
local function waitForGirl() waitFor(function() return StaffRoom.hasLoaded() end) end
local function waitForIdle() waitFor(function() return room().nowdhkind == 0 end, 12) end
local function cardOf(id)
  for _, card in ipairs(room().selectrennode.grid.itemList) do
    local row = card.bean and card.bean.def or card.gridData.defBean
    if row.Id == id then return card end
  end
end
-- ---- the list of rooms

tap("Normal/staff")
tap("Staff/RoomStaff")
waitFor("Chooser/Window")
wait(0.5)
shot("chooser.png")
local chooser = room().selectrennode
expect(#chooser.grid.dataList == 10 and #chooser.staffList == 9,
  "the list has ten girls with rooms, of whom the player has nine")
for i = 2, #chooser.staffList do
  expect(chooser.staffList[i - 1].def.Rare >= chooser.staffList[i].def.Rare, "the rarest girls come first")
end
tapOn(cardOf(12).node)
expect(not room().nowppbean, "the card of a girl whom the player doesn't have leads nowhere")

local berry = cardOf(BERRY)
local fondness = berry.bean:getFavorablityPoint()
expect(berry.xinlabel:text() == "+14", "the girl's room has collected 14 hearts in a day")
tapOn(berry.xinnode)
waitFor(function() return berry.xinlabel:text() == "+0" end)
expect(berry.bean:getFavorablityPoint() == fondness + 14 and not room().nowppbean,
  "the hearts are collected from the list")

-- ---- a girl's door opens

tapOn(cardOf(TARO).node)
wait(0.1)
shot("door.png")
wait(0.45)
shot("door_opening.png")
waitForGirl()
expect(room().nowdhkind == 1 and textOf("Speech"):find("欢迎"), "the girl greets the player")
expect(textOf("wumenunode/TopTitle1") == "芋圆的房间", "the title has the girl's name")
tapAt(-262, 230)
expect(room().nowdhkind == 1, "a tap doesn't interrupt the greeting")
wait(0.6)
shot("furnished.png")

local kinds, last = {}, room().nototal
while #kinds < 6 do
  waitFor(function() return room().nototal ~= last end, 10)
  last = room().nototal
  kinds[#kinds + 1] = room().nowdhkind
end
expect(table.concat(kinds) == "001001",
  "every third line is a greeting, but the kinds of lines are " .. table.concat(kinds))

for kind, y in pairs({ [2] = 220, [3] = 70, [4] = -170 }) do
  waitForIdle()
  tapAt(-262, y)
  wait(0.1)
  expect(room().nowdhkind == kind, "the girl reacts to a tap at height " .. y)
end
waitForIdle()
tapAt(200, -100)
wait(0.1)
expect(room().nowdhkind == 0, "the girl doesn't react to a tap beside her")

-- ---- the heart

local taro = room().nowppbean
fondness = taro:getFavorablityPoint()
server.refuseNext(X10326Request, 1001)
tap("wumenunode/Heart")
wait(1)
expect(textOf("wumenunode/Heart") == "+28" and taro:getFavorablityPoint() == fondness,
  "a refused request leaves the hearts to be collected")
waitForIdle()
server.delay(0.5)
tap("wumenunode/Heart")
tap("wumenunode/Heart")
waitFor("wumenunode/vxinspr")
server.delay(0)
wait(0.3)
shot("heart.png")
expect(room().nowdhkind == 7, "the girl thanks for collecting the hearts")
wait(1.5)
expect(not find("Heart/Glass/Number") and taro:getFavorablityPoint() == fondness + 28,
  "two taps collect the hearts once")

-- ---- hiding things

tap("wumenunode/HideButtons")
wait(8)
expect(not find("wumenunode/Heart") and not find("Speech"), "hiding the buttons hides the girl's words, too")
shot("without_buttons.png")
tap("wumenunode/ShowButtons")
tap("wumenunode/HideHer")
expect(not find("wulayer/Her") and textOf("wumenunode/HideHer") == "显示角色", "the girl can be hidden")

-- ---- from one room to the next

tap("wumenunode/Choose")
tap("Chooser/TopTitle1/TitleBack")
expect(room() and not find("Chooser"), "after a look at the list the player is in the same room")
tap("wumenunode/Choose")
local first = chooser.staffList[1]
tapOn(cardOf(first:getId()).node)
waitForGirl()
expect(find("wulayer/Her") and textOf("wumenunode/HideHer") == "隐藏角色", "the next girl isn't hidden")
wait(1)
shot("first_girl.png")
tap("wumenunode/Previous")
wait(0.8)
shot("corridor.png")
tapAt(-730, -270)
waitForGirl()
expect(room().nowppbean == chooser.staffList[9],
  "the arrow before the first girl leads to the last, and taps do nothing while the doors move")
wait(1)
shot("plain_room.png")

waitForIdle()
room():showlihui(user:getStaff(INK), true)
wait(0.2)
shot("viewer.png", "otherroot")
tapAt(-262, 70)
wait(0.1)
expect(not find("GirlViewer") and room().nowdhkind == 0, "the tap that closes the viewer doesn't reach the girl")
room():showcg(Staff_CGDef.datas[1])
wait(0.2)
shot("story_picture.png", "otherroot")
back()
expect(not find("PictureViewer") and find("wumenunode"), "the back key closes the picture and not the room")

-- ---- the girl wears what her record says

local costume = StorageCostume()
costume.id = 2
room():setCloth(0, costume, room().nowppbean)
room():setCloth(1, costume, room().nowppbean)
room():setrandomdh(5)
wait(1)
shot("dressed.png")
room():setnowreninscript(false)
room():resetRen(false)
expect(room().nowren.model:getTexFileName(1):find("_body"), "a dress that was only tried on is taken off")

local card = PrefabLoader.addCopy(room().otherroot, "Staff/ShopStaffShow", 300, 0)
card:get(ShopStaffShow):setStaffBean(first, 1)
card:get(ShopStaffShow):showStarAnim(6)
wait(0.5)
expect(not card:find("ReviseName") and not card:find("Lock"), "the girl's card in the shop can't be renamed or locked")
card:setActive(false)

-- ---- leaving

back()
tap("Chooser/TopTitle1/TitleBack")
wait(1)
expect(not room() and not find("otherroot") and find("Bottom/Normal"),
  "the main screen is back after leaving the rooms")
expect(MapLayer.getInstance().pmap.node:active() and MusicPlayer.getInstance().ac.name == "bgm",
  "restaurant and music are back after leaving the rooms")
shot("back.png")

-- A common girl has no room of her own, but her commissions lead to one. Nothing is sold there, as the player couldn't
-- find it again.
MonitorJumper.jumpByMonitor(134, true, user:getStaff(0))
waitForGirl()
tap("wuyangnode/TopTitle1/TitleBack")
waitFor(function() return not room() end)
expect(find("Bottom/Normal"), "leaving a common girl's page leads to the restaurant")
