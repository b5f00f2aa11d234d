-- options: --player settled
-- A girl's room can still be used if her model, a texture, a motion or a line is missing.
local steps = require("steps")
local user = steps.waitForRoom()
expectError("no readable layer2d/")
expectError("no sheet layer2d/")

local function enter(id)
  StaffRoom.clear()
  StaffRoom.startwu(UIHelp.getUIRoot(), 0, user:getStaff(id))
  waitFor(function() return StaffRoom.hasLoaded() end)
  return WuLayer.getInstance()
end

local function speaksCalmly(room, what)
  local before = room.nototal
  wait(15)
  local lines = room.nototal - before
  expect(lines >= 1 and lines <= 4, what .. " the girl says 1 to 4 lines in 15 seconds, not " .. lines)
end

StaffDef.datas[2].layer2djsonfilename = "model/lost.json"
speaksCalmly(enter(1), "without a model")
tapAt(-262, 70)
shot("without_her.png")
tap("wumenunode/Next")
wait(0.2)
waitFor(function() return StaffRoom.hasLoaded() end)
expect(WuLayer.getInstance().nowren.model:isMoving(), "the next girl is shown, though the first has no model")

StaffDef.datas[3].layer2djsonfilename = "model/girl2_hat.png"
speaksCalmly(enter(2), "with a damaged model")

for _, line in ipairs(Staff_DialogDef.getDialogs(3)) do line.MotionID = 999 end
local room = enter(3)
speaksCalmly(room, "without motions")
room:setrandomdh(42)
expect(room.nowdhkind == 0, "a line that the girl doesn't have leaves her idle")

C_DressDef.datas[1].Shape = "lost"
room:setCloth(0, C_DressDef.datas[1], room.nowppbean)
expect(room.nowren.model:getTexFileName(3):find("girl3_limbs"), "a dress without its pictures isn't put on")

-- The room is closed while its doors move and a reply is pending.
room = enter(5)
expectError("the link was cut")
server.cutAt(X10326Request)
tap("wumenunode/Heart")
room:jinwuani(user:getStaff(6), 0, 1)
wait(0.3)
StaffRoom.clear()
wait(20)
expect(enter(5):getxinnum(user:getStaff(5)) == 0, "the hearts are collected after the reconnect")
