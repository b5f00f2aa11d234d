-- options: --player settled
-- Packs and sends orders, sends girls to explore, hurries them, and gives them other work meanwhile.
local expert, steps, errands, market = require("expert"), require("steps"), require("errands"), require("market")
local lists, stock = require("lists"), require("stock")
local any, answerIfAsked = expert.any, expert.answerIfAsked

local function record() return UserBean.own().gameData end
local function girlAtHome()
  return any(UserBean.own():getStaffList(), function(girl) return UserStaff.isOnMap(girl:getWorkType()) end)
end
local function pickGirl()
  local chosen = any(market.ready(StaffListGiven).grid:getTransList()).bean
  errands.pick(function(girl) return girl == chosen end)
end

-- ---- take-out

local lastOrder  -- the id of the order that was shown last

-- Shows an order that `suits` accepts, often the last one again, and returns its panel.
local function showOrder(suits)
  local orders = record().takeoutBlock.orders
  local function isLast(order) return order.bean_id == lastOrder and suits(order) end
  local order = math.random(3) > 1 and lists.first(orders, isLast) or any(orders, suits)
  lastOrder = order.bean_id
  UIHelp.showTakeOut()
  waitFor(function() return TakeOutInteface.getInstance() and TakeOutInteface.getInstance():isReadyFlag() end)
  local screen = TakeOutInteface.getInstance()
  steps.tapNode(steps.row(screen.siteItemGrid, function(entry) return entry.bean.bean_id == order.bean_id end))
  return screen.take_SiteBar
end
local function isOpen(order) return order:isOrdertaking() end

local function pressAtOrder(suits, button)
  return function()
    steps.tapNode(showOrder(suits)[button].node)
    answerIfAsked()
  end
end

local function pack()
  showOrder(isOpen)
  local items = TakeOutInteface.getInstance().curBean.items
  local function isMissing(place) return place <= #items and not items[place].clear end
  steps.tapNode(errands.itemRow(any({ 1, 2, 3, 4, 5 }, isMissing)))
  tap("Normal/AutoCrystal")
  answerIfAsked()
end

local function deliver()
  local panel = showOrder(isOpen)
  tap("Center/Item0")
  pickGirl()
  steps.tapNode(panel.but_Go.node)
  answerIfAsked()  -- whether to buy what is missing, and whether the girl may leave her work
end

-- ---- exploration

local function runAt(area) return errands.runAt(area.Id) end
local function isFree(area) return area.Id < 3 and not runAt(area) end
local function isExplored(area) return runAt(area) and not runAt(area):isFinish() end
local function isDone(area) return runAt(area) and runAt(area):isFinish() end

local function tapArea(suits) return errands.showArea(any(Explore.datas, suits).Id) end

local function explore()
  errands.explore(any(Explore.datas, isFree).Id, pickGirl)
  answerIfAsked()
end

local function hurryExploration()
  local area = any(Explore.datas, isExplored)
  expert.payByButton(expert.crystals, function()
    return tapArea(function(one) return one == area end).but_Im
  end, 1)
end

function NetSender.sendTakeOut_CheckHelpList() end  -- would cover the orders with a list of helpers

-- Gives the player nothing of an order's items, exactly enough, or more.
local function supply(data)
  for _, order in ipairs(data.takeoutBlock.orders) do
    for _, item in ipairs(order.items) do stock.set(data, item.type, item.id, item.sum * (item.bean_id % 3)) end
  end
end

expert.play(function(data)
  errands.unlockAreas(data)
  supply(data)
end, {
  { "looks at the orders", function() UIHelp.showTakeOut() end },
  { "packs goods", pack },
  { "sends an order", deliver },
  { "cancels an order", pressAtOrder(isOpen, "but_Centle") },
  { "ends the wait for an order", pressAtOrder(function(order) return order:isCding() end, "but_Im") },
  { "is paid for an order", pressAtOrder(function(order) return order:isFinish() end, "but_Reward") },
  { "sends a girl to explore", explore },
  { "hurries an exploration", hurryExploration },
  { "takes what was found", function() tapArea(isDone) end },
  { "gives a girl a table", function() expert.giveJob(girlAtHome(), "Job_Server1") end },
  { "gives a girl a stove", function() expert.giveJob(girlAtHome(), "Job_Cook0") end },
  { "sends a girl to rest", function() expert.giveJob(girlAtHome(), "Job_Rest3") end },
})
