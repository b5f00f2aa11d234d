-- options: --player settled
-- A window that is closed leaves no node or component behind, hidden or forgotten, however often it is opened, and
-- neither does a scene. What the game keeps for the next time is created at the first.
local home, fingers, family, visits = require("home"), require("fingers"), require("family"), require("visits")
fingers.keepRoomStill()
local girl = require("steps").waitForRoom():getStaffList()[1]

local function thereAndBack(go)
  go()
  wait(0.6)
  expect(home.go(), "the player gets home from the opened window")
end

local function expectNothingLeft(name, go)
  thereAndBack(go)
  local before = thingsBeside(MapLayer.getInstance().node)
  thereAndBack(go)
  local left = thingsBeside(MapLayer.getInstance().node) - before
  expect(left <= 0, name .. " leaves nodes or components behind: " .. left)
end

for _, id in ipairs(require("jumps")) do
  expectNothingLeft("jump " .. id, function() MonitorJumper.jumpByMonitor(id, true, girl) end)
end
expectNothingLeft("a visit", function() visits.go(11) end)
FamilyNetSender.send_Family_Create("夜宵会", "爱吃夜宵", nil)
waitFor(function() return UserBean.own():getFamilyId() > 0 end)
expectNothingLeft("the village", family.enter)
