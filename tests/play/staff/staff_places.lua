-- options: --player new
-- Limits for each job, room for more girls, and girls who are made from pieces.
local steps, fingers, staff = require("steps"), require("fingers"), require("staff")
fingers.keepRoomStill()
local user, S = steps.waitForRoom(), UserStaff
local screen = staff.open()

-- ---- all places for a job are taken
local idle, waitress = staff.doing(S.TYPE_STAFFROOM), staff.doing(S.TYPE_WAITER)
function GameData:getMaxWorkStaffSum() return 4 end
function GameData:getMaxRestStaffSum() return 0 end
function GameData:getMaxKitchenSum() return 1 end
function MapLayer.getchufangtempnum() return 1 end
for _, case in ipairs {
  { idle, "Job_Server1", "工作中的店员数已达到上限" },
  { waitress, "Job_Rest3", "休息室的人太多啦" },
  { waitress, "Job_Cook0", "工作台已经满了呢" },
} do
  local girl, flag, words = table.unpack(case)
  local work = girl:getWorkTypeOnShow()
  staff.choose(girl)
  tap("Staff_Job/" .. flag)
  steps.answerQuestion(words, "确定")
  expect(girl:getWorkTypeOnShow() == work, words .. ": the girl keeps her work")
end
function GameData:getMaxKitchenSum() return 2 end
tap("Staff_Job/Job_Cook0")
steps.waitForToast("没有空闲的工作台")
GameData.getMaxWorkStaffSum, GameData.getMaxRestStaffSum, GameData.getMaxKitchenSum = nil, nil, nil
MapLayer.getchufangtempnum = nil
staff.choose(idle)
tap("StaffFaction/Call")
idle.bean.lastWorkType = S.TYPE_EXPLORE
tap("StaffFaction/Call")
steps.waitForToast("请手动为该店员指定一个职位吧~")

-- ---- more places for 50, 80, then 120 crystals; the player has 200
for _, step in ipairs { { "x50", "5/25", 150 }, { "x80", "5/30", 70 }, { "x120", "5/30", 70 } } do
  tap("StaffLimit/Add")
  steps.answerQuestion(step[1], "是")
  expect(textOf("StaffLimit/Label") == step[2] and user:getCrystals() == step[3],
    "places and crystals after the question with " .. step[1])
end
steps.waitForToast("钻石不足了呢，做任务、签到和升级都能得到哦。", 10)

-- ---- girls from pieces: 栗子 needs 20, 薄荷 30, 莓莓 80
staff.tab(4)
expect(#screen.staffGrid:getDataList() == 0 and not find("StaffLimit"),
  "no girl is listed while the player has no pieces")
for id, count in pairs { [0] = 45, [2] = 30, [5] = 7 } do
  server.change(user:getUserId(), function(data) data.storageBlock.noLengthItemList:add(user:addItem(37, id, count, false)) end)
end
staff.tab(0)
staff.tab(4)
expect(staff.cell(1).pieceBean.id == 2 and staff.cell(2).pieceBean.id == 0,
  "pieces that are enough for a girl come first, sorted by rarity")
wait(5)
shot("pieces.png")
local function pieces() return textOf("NormalPiece/Label_Count") end

steps.tapNode(staff.cell(3).node)
wait(0.5)
steps.press("合成")
steps.waitForToast("碎片不足，需要80个碎片才能合成。")
shot("too_few.png")
back()
wait(0.5)
screen.staffGrid:refreshItemsData()
expect(not staff.cell(3).bean, "a refused combination leaves the cell with the pieces")

steps.tapNode(staff.cell(2).node)
wait(0.5)
expect(pieces() == "45/20", "one girl is selected at first")
tap("Bar_Price/max")
tap("Bar_Price/Add")
expect(pieces() == "45/40", "45 pieces are enough for two girls")
wait(2)
shot("combine.png")
function GameData:getMaxStaffSum() return 6 end
steps.press("合成")
steps.waitForToast("店员位置已满，先在店员列表里增加或腾出位置吧")
GameData.getMaxStaffSum = nil
local asked
function NetSender.sendChipSwitchStaff(id, each, count) asked = table.concat({ id, each, count }, " ") end
steps.press("合成")
wait(0.5)
expect(asked == "0 20 2" and not find("StaffCombine"), "the request asks for two girls")
