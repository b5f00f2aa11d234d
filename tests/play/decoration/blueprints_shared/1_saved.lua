-- options: --player settled
local steps, arranging = require("steps"), require("arranging")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local map, own = MapLayer.getInstance(), user.gameData.blueprintBlock.mineIdList

local function photograph()
  tap("FixUp/BluePrint")
  waitFor("BluePrintDetailsDialog")
  wait(0.8)
end

-- ---- a blueprint of the restaurant, after one that the player cancels and one that the server refuses

arranging.begin()
photograph()
tap("BluePrintDetailsDialog/Cancel")
steps.answer(true)
waitFor(function() return not find("BluePrintDetailsDialog") end)
photograph()
shot("new_restaurant.png")
server.refuseNext(X11901Request, 1010)
tap("BluePrintDetailsDialog/Upload")
wait(0.5)
expect(#own == 1, "a refused blueprint takes no slot")
server.delay(9) -- the busy sign disappears before the reply, and the player changes a switch
tap("BluePrintDetailsDialog/Upload")
wait(6)
tap("AnonyProtocol")
tap("BluePrintDetailsDialog/Upload")
steps.waitForToast("刚才那次还在等待答复，请稍候。")
server.delay(0)
steps.waitForToast("上传成功！", 20)
expect(#own == 2, "the blueprint is saved once")

-- ---- a blueprint of the staff room, whose picture is lost on the way

map:settwoceng(true, true)
wait(3)
photograph()
shot("new_staff_room.png")
server.refuseNext(X11910Request, 1010)
tap("BluePrintDetailsDialog/Upload")
wait(1)
expect(#own == 3, "the blueprint is saved although the server has refused its picture")
tap("FixUp/BluePrint")
steps.waitForToast("存放图纸已达上限，请删除部分图纸后再试。")
tap("FixUp/back")
arranging.waitUntilOver()

-- ---- drawing the miniatures of both floors doesn't change the real ones

local room = arranging.describeRoom()
for _, upstairs in ipairs { true, false } do
  map:settwoceng(upstairs, true)
  wait(3)
  map:yulantu()
  wait(0.3)
  shot(upstairs and "miniature_upstairs.png" or "miniature.png")
  wait(5)
end
expect(arranging.describeRoom() == room and not find("otherroot"),
  "drawing the miniatures leaves the restaurant as it was")
