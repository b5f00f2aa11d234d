-- options: --player settled --now "2027-12-30 22:00"
local steps, goals = require("steps"), require("goals")
require("fingers").keepRoomStill()
local user = steps.waitForRoom()
tap("GameUI/LeftTop/Contract")
wait(1)
local window = ContractInteface.getInstance()
shot("contract_rewards.png", "GameUI")
expect(window.tip0:getCount() == 21 and window.panel0.next5index == 9,
  "21 rewards can be claimed, and the preview shows the tenth level")
local reward = goals.rows(window.panel0.grid)[2].icons[2]
hold(reward.paintNode.node, 1.1, function() expect(find("PlayerPushShow"), "holding a reward shows its description") end)
wait(0.5)
expect(window.tip0:getCount() == 21, "holding a reward doesn't claim it")
goals.tap(reward)
goals.seeRewards()
goals.tap(window.panel0.gooditem.icons[3])
goals.seeRewards()
expect(window.tip0:getCount() == 19 and window.panel0.gooditem.gous[3]:active(),
  "a reward from the list and one from the preview are claimed")
goals.tap(window.allingbut)
goals.seeRewards()
expect(ContractInteface.rewardcount == 0, "all rewards are claimed")
shot("contract_claimed.png", "GameUI")

server.delay(2)
tap("ContractInteface/Tab1")
tap("ContractInteface/Tab0")
wait(3)
expect(window.panel0.node:active() and not window.panel1.node:active(), "a late reply doesn't open another tab")
server.delay(0)
tap("ContractInteface/Tab1")
waitFor("ContractInteface/Panel1")
server.refuseNext(X11532Request, 11532101)
goals.tap(window.allingbut)
expect(ContractInteface.getTipCount() == 2, "after a refused claim the dot still counts the task")
goals.tap(goals.rows(window.panel1.grid)[1].obj_Look)
goals.seeRewards()
expect(window.contract.exp == 1340 and textOf("Panel1/WeekExp") == "100/1000",
  "a task brings experience for the contract")
shot("contract_tasks.png", "GameUI")
local tasks = window.panel1.grid
tasks:scrollOn(1)
wait(0.5)
local place = tasks.scrollPanel.node:position().y
window:refreshinfo() -- the game does this after each claimed reward
wait(0.5)
expect(place ~= tasks.panelInitPosition.y and tasks.scrollPanel.node:position().y == place,
  "claiming a reward doesn't scroll the list")

local function fillWeek(exp)
  steps.onBothSides(function(data) data.contractBlock.expWeekLimit.times = exp end)
  window:refreshinfo()
end
expect(window.tip1:getCount() == 1, "another finished task can be claimed")
fillWeek(1000)
expect(window.tip1:getCount() == 0, "finished tasks aren't counted once the week's experience is full")
for _, row in ipairs(goals.rows(tasks)) do
  if row.bean:isFinish() then goals.tap(row.obj_Look) end
end
steps.waitForToast("本周经验已满")
shot("contract_full_week.png", "GameUI")
fillWeek(100)

goals.tap(window.levelupbut)
tap("Bar_Count/max")
expect(textOf("tittle/Label_Title2") == "100级", "the most that can be bought is level 100")
tap("Bar_Count/Label_Count")
steps.answerKeyboard("2")
hold("Bar_Count/Add", 0.1, function() end)
shot("contract_levels.png", "GameUI", "ContractInteface")
local crystals = user:getCrystals()
goals.tap(UIHelp.getNofityContainsType(ContractLevelup).butPrice)
goals.seeRewards()
expect(window.lvlabel:text() == "Lv.16" and user:getCrystals() == crystals - 150, "three levels cost 150 crystals")

local exp = window.contract.exp
steps.onBothSides(function(data)
  for _, task in ipairs(data.contractBlock.taskList) do
    if task.type == PomTaskContract.TASK_CONTRACT_TYPE_DAY then task.status = PomTask.FINISHED end
  end
end)
steps.jumpDays(3)
expect(window.contract.exp == exp + 100, "at midnight the player gets the experience of finished daily tasks")
local level = window.contract:getLevel()
goals.tap(window.levelupbut)
tap("Bar_Count/max")
steps.jumpDays(24)
waitFor(function() return window.lvlabel:text() == "Lv.0" end, 10) -- while the window is open
expect(textOf("tittle/Label_Title2") == "1级", "the open dialog for buying levels changes to the new season")
NetSender.sendContractBuyExp(2, nil, level)
steps.waitForToast("契约等级刚刚变了，再看看吧。")
goals.closeTop()
expect(ContractInteface.getTipCount() == 0, "in a new season there is nothing to claim")
goals.closeTop()
tap("GameUI/LeftTop/Contract")
wait(1)
window = ContractInteface.getInstance()
expect(window.listtype == 1 and window.lvlabel:text() == "Lv.0",
  "the contract opens with the tab used last, and with level 0")
expect(window.timelabel:text() == "2028.01.01~2028.03.31", "the new season is in the new year")
goals.closeTop()
UIHelp.showContractDialog()
wait(0.6)
shot("contract_signing.png", "GameUI")
