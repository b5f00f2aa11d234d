-- options: --player settled
-- Fulfils the contract, buys its levels and takes part in the contest. Meanwhile days, weeks and seasons end, also
-- while a page or a question is open.
local expert, steps, goals, midnight = require("expert"), require("steps"), require("goals"), require("midnight")
local any = expert.any

local function record() return UserBean.own().gameData end

local function open(tab)
  UIHelp.showContract()
  wait(0.8)
  tap("ContractInteface/Tab" .. tab)
  wait(0.5)
  return ContractInteface.getInstance()
end

local function claimLevel()
  local window, icons = open(0), {}
  for _, row in ipairs({ window.panel0.gooditem, table.unpack(goals.rows(window.panel0.grid)) }) do
    for track = 1, 3 do
      if row.lings[track]:active() then icons[#icons + 1] = row.icons[track].node end
    end
  end
  local icon = any(icons, function(one) return math.abs(one:worldPosition().x) < 500 end)
  midnight.mayPass()
  steps.tapNode(icon)
end

local function claimAll()
  local window = open(math.random(0, 1))
  midnight.mayPass()
  steps.tapNode(window.allingbut.node)
end

local function claimTask()
  local panel = open(1).panel1
  local row = any(goals.rows(any({ panel.grid, panel.grid1 })), function(one) return one.bean:isFinish() end)
  midnight.mayPass()
  steps.tapNode(row.obj_Look.node)
end

local function buyLevels()
  local more = math.random(0, 4)
  midnight.payByButton(function()
    steps.tapNode(open(0).levelupbut.node)
    wait(0.5)
    for _ = 1, more do tap("Bar_Count/Add") end
    return UIHelp.getNofityContainsType(ContractLevelup).butPrice
  end)
end

local function lookAtContest()
  UIHelp.showMatch()
  waitFor("Match/TopTable")
  wait(0.6)
  midnight.mayPass()
  tap("Match/TopTable/item" .. math.random(0, 3))
end

-- Finishes a task of the contract, as the player would by many actions.
local function finishTask()
  local function unfinished(data)
    return any(data.contractBlock.taskList, function(task) return task:isNotFinish() end).templateId
  end
  -- A pending reply with the old list would undo this in the game.
  waitFor(function() return ClientHelper.getInstance():isAllAnswered() end, 60)
  local id = unfinished(record())
  steps.onBothSides(function(data)
    for _, task in ipairs(data.contractBlock.taskList) do
      if task.templateId == id then task.status, task.nowValue = PomTask.FINISHED, task.monitorValue end
    end
  end)
end

table.move({ "contractBlock", "contestBlock" }, 1, 2, #expert.sameFields + 1, expert.sameFields)

expert.play(function(data)
  if data == record() and data.contestBlock.createTime == 0 then
    NetSender.send_Contest_GetContest(nil)  -- usually after the lesson about it, which the prepared player skips
  end
  data.contractBlock.contractList[1].exp = math.max(data.contractBlock.contractList[1].exp, 990)
end, {
  { "claims a level's reward", claimLevel },
  { "claims all", claimAll },
  { "finishes a task", finishTask },
  { "claims a task's experience", claimTask },
  { "buys levels", buyLevels },
  { "looks at the contest", lookAtContest },
  { "sleeps until something ends", midnight.sleep },
})
