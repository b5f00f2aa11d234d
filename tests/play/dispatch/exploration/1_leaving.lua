-- options: --player settled --size 1200x900
-- One run is collected, one hurried, and two girls leave for a third.
local steps, fingers, staff, stock = require("steps"), require("fingers"), require("staff"), require("stock")
local errands = require("errands")
fingers.keepRoomStill()
local user, map = steps.waitForRoom(), MapLayer.getInstance()
errands.openAreas()
expect(textOf("ZoneItem1/Normal/Di/Label_State") == "完成", "one is back")
expect(textOf("ZoneItem3/Lock/Label") == "森林公园达到3级", "the harbour waits")
shot("areas.png")
tap("Zone/ZoneItem3/BG")
steps.waitForToast("解锁条件不足")

local known = user:getExploreMapExp(1)
tap("Zone/ZoneItem1/BG")
errands.closeReward()
expect(user:getExploreMapExp(1) > known and textOf("ZoneItem1/Normal/Di/Label_State") == "空闲", "it is collected")

-- ---- hurrying opens the next area
stock.change(function(data) data.exploreMapExp[3].mapExp = Explore_AreaLv.datas[2].AreaEXP[3] - 1 end)
local dialog, crystals = errands.openArea(2), user:getCrystals()
wait(1)
shot("running.png")
stock.tapNode(dialog.but_Im.node)
staff.answer("x20瞬间", "是")
errands.closeReward()
staff.answer("“港口集市”解锁", "确定")
expect(user:getCrystals() == crystals - 20 and find("ZoneItem3/Normal"), "an hour costs twenty crystals")

dialog = errands.openArea(3)
shot("new_area.png")
tap("StaffItems/Item1")
steps.waitForToast("宣传等级不足，无法使用更多店员")
stock.tapNode(dialog.but_Go.node)
steps.waitForToast("请指定一名店员")
back()
wait(0.5)

-- ---- two waitresses
dialog = errands.openArea(0)
local alone = tonumber(textOf("NormalReward/Item0/Label"))
expect(alone == 220 and textOf("PropsReward/Item0/Progress Bar") == "55%", "level five adds a tenth")
local team = {}
for slot = 0, 1 do
  tap("StaffItems/Item" .. slot)
  team[slot] = errands.pick(function(girl) return girl:getWorkType() == UserStaff.TYPE_WAITER end)
end
wait(2)
shot("team.png")
local promised = tonumber(textOf("NormalReward/Item0/Label"))
expect(team[0] ~= team[1] and promised > alone, "their charm adds to it")
stock.tapNode(dialog.but_Go.node)
staff.answer("正在工作", "是")
expect(dialog.but_Im.node:active() and not map:getFuWuYuan(team[0]:getUid()), "they have left")
expect(server.dataOf().exploreSequenceList[1].rewards[1].finalSum == promised, "the server counts as the game does")
agree()
