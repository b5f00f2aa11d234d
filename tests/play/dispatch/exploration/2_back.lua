-- options: --player settled
-- The girls came back while the player was away, and the warehouse is full. Then an exploration is finished at once on
-- the girls' screen.
local steps, fingers, staff, stock = require("steps"), require("fingers"), require("staff"), require("stock")
local errands = require("errands")
jump(1)
fingers.keepRoomStill()
local user, map, S = steps.waitForRoom(), MapLayer.getInstance(), UserStaff
local run = user.gameData.exploreSequenceList[1]
waitFor(function() return run.status == ExploreSequence.EXPLORE_DONE end)

local function changeBricks(by)
  steps.onBothSides(function(data)
    local bricks = data.storageBlock:getItem(Statics.TYPE_BUILDMATERIAL, stock.BRICKS)
    bricks.sum = bricks.sum + by
  end)
end
server.change(user:getUserId(), function(data)
  local brick = RewardBean()
  brick.type, brick.id, brick.finalSum = Statics.TYPE_BUILDMATERIAL, stock.BRICKS, 1
  data.exploreSequenceList[1].rewards:add(brick)
end)
changeBricks(100000)
errands.openAreas()
tap("Zone/ZoneItem0/BG")
steps.waitForToast("道具超出仓库上限，请卖出部分道具")
expect(textOf("ZoneItem0/Normal/Di/Label_State") == "完成" and #user:getStaffList(S.TYPE_EXPLORE) == 2,
  "with a full warehouse the girls wait with their reward")
changeBricks(-100000)
tap("Zone/ZoneItem0/BG")
errands.closeReward()
expect(user:getExploreMapExp(0) == server.dataOf().exploreMapExp[1].mapExp,
  "game and server count the same experience for the area")
for place, work in ipairs { S.TYPE_COOK, S.TYPE_STAFFROOM } do
  expect(user.gameData:getStaff(run.staffList[place].uid).workType == work, "a girl who is back has her old work again")
end

local dialog = errands.openArea(0)
tap("StaffItems/Item0")
local girl = errands.pick(function(one) return one:getWorkType() == S.TYPE_STAFFROOM end)
steps.tapNode(dialog.but_Go.node)
wait(0.5)
back()
tap("Publicity/close")
staff.open()
staff.choose(girl)
local crystals = user:getCrystals()
tap("State_Explore/Button")
steps.answerQuestion("x6瞬间", "是")
errands.closeReward()
expect(user:getCrystals() == crystals - 6 and girl:getWorkType() == S.TYPE_STAFFROOM,
  "finishing at once costs 6 crystals, and the girl rests again")
