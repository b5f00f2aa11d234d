-- options: --player settled --now "2027-12-30 22:00"
local steps, goals = require("steps"), require("goals")
require("fingers").keepRoomStill()
local user = steps.waitForRoom()
tap("GameUI/LeftTop/Contract")
wait(1)
local window = ContractInteface.getInstance()
shot("contract_rewards.png", "GameUI")
expect(window.tip0:getCount() == 21 and window.panel0.next5index == 9, "twelve levels wait; the preview shows the tenth")
goals.tap(goals.rows(window.panel0.grid)[2].icons[2])
goals.seeRewards()
goals.tap(window.panel0.gooditem.icons[3])
goals.seeRewards()
expect(window.tip0:getCount() == 19 and window.panel0.gooditem.gous[3]:active(), "one from the list, one from the preview")
goals.tap(window.allingbut)
goals.seeRewards()
expect(ContractInteface.rewardcount == 0, "all are claimed")
shot("contract_claimed.png", "GameUI")

server.delay(2)
tap("ContractInteface/Tab1")
tap("ContractInteface/Tab0")
wait(3)
expect(window.panel0.node:active() and not window.panel1.node:active(), "a late reply doesn't turn the page")
server.delay(0)
tap("ContractInteface/Tab1")
waitFor("ContractInteface/Panel1")
server.refuseNext(X11532Request, 11532101)
goals.tap(window.allingbut)
expect(ContractInteface.getTipCount() == 2, "a refusal leaves the dot")
goals.tap(goals.rows(window.panel1.grid)[1].obj_Look)
goals.seeRewards()
expect(window.contract.exp == 1340 and textOf("Panel1/WeekExp") == "100/1000", "a task pays experience")
shot("contract_tasks.png", "GameUI")
local tasks = window.panel1.grid
tasks:scrollOn(1)
wait(0.5)
local place = tasks.scrollPanel.node:position().y
window:refreshinfo() -- as after each claim
wait(0.5)
expect(place ~= tasks.panelInitPosition.y and tasks.scrollPanel.node:position().y == place, "the list stays where he is")

local function fillWeek(exp)
  steps.onBothSides(function(data) data.contractBlock.expWeekLimit.times = exp end)
  window:refreshinfo()
end
expect(window.tip1:getCount() == 1, "another task is finished")
fillWeek(1000)
expect(window.tip1:getCount() == 0, "it doesn't call him once the week is full")
for _, row in ipairs(goals.rows(tasks)) do
  if row.bean:isFinish() then goals.tap(row.obj_Look) end
end
steps.waitForToast("本周经验已满")
shot("contract_full_week.png", "GameUI")
fillWeek(100)

goals.tap(window.levelupbut)
tap("Bar_Count/max")
expect(textOf("tittle/Label_Title2") == "100级", "as far as it goes")
tap("Bar_Count/Label_Count")
steps.answerKeyboard("2")
hold("Bar_Count/Add", 0.1, function() end)
shot("contract_levels.png", "GameUI", "ContractInteface")
local crystals = user:getCrystals()
goals.tap(UIHelp.getNofityContainsType(ContractLevelup).butPrice)
goals.seeRewards()
expect(window.lvlabel:text() == "Lv.16" and user:getCrystals() == crystals - 150, "three levels are bought")

local exp = window.contract.exp
steps.onBothSides(function(data)
  for _, task in ipairs(data.contractBlock.taskList) do
    if task.type == PomTaskContract.TASK_CONTRACT_TYPE_DAY then task.status = PomTask.FINISHED end
  end
end)
steps.jumpDays(3)
expect(window.contract.exp == exp + 100, "at midnight he gets what he hasn't fetched of the day's tasks")
steps.jumpDays(24)
waitFor(function() return window.lvlabel:text() == "Lv.0" end, 10) -- before his eyes
expect(ContractInteface.getTipCount() == 0, "a new season has nothing to claim yet")
goals.closeTop()
tap("GameUI/LeftTop/Contract")
wait(1)
window = ContractInteface.getInstance()
expect(window.listtype == 1 and window.lvlabel:text() == "Lv.0", "a new season, on the tab that he left")
expect(window.timelabel:text() == "2028.01.01~2028.03.31", "in a new year")
goals.closeTop()
UIHelp.showContractDialog()
wait(0.6)
shot("contract_signing.png", "GameUI")
