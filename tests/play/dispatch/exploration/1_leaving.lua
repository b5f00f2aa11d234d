-- options: --player settled --size 1200x900
-- One exploration is collected, one is finished at once for crystals, and two girls leave for a third.
local steps, fingers = require("steps"), require("fingers")
local errands = require("errands")
fingers.keepRoomStill()
local user, map = steps.waitForRoom(), MapLayer.getInstance()
errands.openAreas()
expect(textOf("ZoneItem1/Normal/Di/Label_State") == "完成", "the girls in the first area are back")
expect(textOf("ZoneItem3/Lock/Label") == "森林公园达到3级", "the harbour's area is locked")
shot("areas.png")
tap("Zone/ZoneItem3/BG")
steps.waitForToast("解锁条件不足")

local helper = user.gameData.exploreSequenceList[1].borrowedStaffList[1]
local loans = UserBorrowedStaffs()
helper.borrowTime = Clock.now()
loans.staffs:add(helper)
user:initBorrowedStaff(loans)
local known = user:getExploreMapExp(1)
tap("Zone/ZoneItem1/BG")
errands.closeReward()
expect(user:getBorrowedStaff(helper.uid), "a friend's girl whom the player has borrowed again meanwhile can be sent out")
expect(user:getExploreMapExp(1) > known and textOf("ZoneItem1/Normal/Di/Label_State") == "空闲",
  "the reward is collected, and the area has more experience")

-- ---- finishing an exploration at once unlocks the next area
steps.onBothSides(function(data) data.exploreMapExp[3].mapExp = Explore_AreaLv.datas[2].AreaEXP[3] - 1 end)
local dialog, crystals = errands.openArea(2), user:getCrystals()
wait(1)
shot("running.png")
steps.tapNode(dialog.but_Im.node)
steps.answerQuestion("x20瞬间", "是")
errands.closeReward()
steps.answerQuestion("“港口集市”解锁", "确定")
expect(user:getCrystals() == crystals - 20 and find("ZoneItem3/Normal"),
  "finishing an hour's exploration at once costs 20 crystals and unlocks the next area")

dialog = errands.openArea(3)
shot("new_area.png")
tap("StaffItems/Item1")
steps.waitForToast("宣传等级不足，无法使用更多店员")
steps.tapNode(dialog.but_Go.node)
steps.waitForToast("请指定一名店员")
back()
wait(0.5)

-- ---- a cook whose dish is ready, and a girl who has slept for long, are sent out
local sleeper = fingers.girl(People.PPK_ERLOU).ppbean.bean
steps.onBothSides(function(data)
  local record = data:getStaff(sleeper:getUid())
  record:setChangeWorkTime(record:getChangeWorkTime() - 10 * 3600000)
end)
local learnt = sleeper:getExp()
dialog = errands.openArea(0)
local alone = tonumber(textOf("NormalReward/Item0/Label"))
expect(alone == 220 and textOf("PropsReward/Item0/Progress Bar") == "55%",
  "level 5 of the area adds a tenth to the reward")
local batch = user.gameData.cookSequenceList[2]
local team = {}
tap("StaffItems/Item0")
team[0] = errands.pick(function(girl) return girl:getUid() == batch.staffUid end)
tap("StaffItems/Item1")
team[1] = errands.pick(function(girl) return girl:getUid() == sleeper:getUid() end)
wait(2)
shot("team.png")
local promised = tonumber(textOf("NormalReward/Item0/Label"))
expect(team[0] ~= team[1] and promised > alone, "the girls' charm adds to the reward")
steps.tapNode(dialog.but_Go.node)
steps.answerQuestion("正在工作", "是")
expect(dialog.but_Im.node:active() and not map:getFuWuYuan(team[0]:getUid()), "the girls have left the restaurant")
expect(sleeper:getExp() >= learnt, "a girl who is sent out keeps what she has learnt upstairs")
expect(user.gameData:getCookingSequence(batch.uid), "the cook's finished dish stays on its stove")
expect(server.dataOf().exploreSequenceList[1].rewards[1].finalSum == promised,
  "the server stores the reward that the game has shown")
