-- options: --player settled
-- Draws girls in all pools, in every way to pay, with little room for them. Meanwhile the player leaves the screen,
-- draws again, or gets a girl from elsewhere.
local expert, steps, draws = require("expert"), require("steps"), require("draws")
local any, need = expert.any, expert.need
local TICKETS = expert.item(Statics.TYPE_CONSUMABLE, 44)
local PAGES = {
  CoinsRecruit = "ImrightArrow", CrysttalRecruit = "ImleftArrow",
  ActiveRecruit = "move_Activity0", ActiveRecruit2 = "move_Activity1",
}

local function record() return UserBean.own().gameData end

local isInterrupted = false  -- not while prices are tried

-- Opens a page of the screen, and returns a function that finds a button there; nil if a finger can't reach it.
local function open(page)
  if isInterrupted and server.delay then server.delay(any { 0, 0, 3 }) end
  local screen = draws.open()
  if draws.pageInView() ~= page then screen[PAGES[page]](screen) end
  wait(0.3)
  need(draws.pageInView() == page)
  return function(button) return reach(page .. "/" .. button) and find(page .. "/" .. button) end
end

-- ---- what happens between a draw and its results

local function drawAgain(button)
  if alive(button) and reach(button) then tapOn(button) end
end
local interruptions = {
  drawAgain, drawAgain,
  function() UIHelp.dismissTopDialog() end,
  function() NetSender.showNewGirls({ any(UserBean.own():getStaffList()).bean }) end,
  function() UIHelp.showStaff() end,
  function() jump(0.2) end,
}

-- Watches a part of the show, and then sometimes does something else.
local function watch(button)
  wait(any { 0, 0.5, 2, 5 })
  if not isInterrupted or math.random(2) == 1 then return end
  if UILoading.getInstance() then  -- The busy sign covers everything else.
    UIHelp.dismissTopDialog()
    wait(0.3)
  end
  any(interruptions)(button)
end

-- ---- draws

local function drawFor(currency, pages)
  return function()
    local page, path = any(pages), nil
    expert.pay(currency, function()
      local button = open(page)
      path = path or any({ "1Times/1Times", "10Times/10Times" }, button)
      local node = need(button(path))
      steps.tapNode(node)
      wait(0.6)
      local price = find("Tip/textbg") and tonumber(textOf("Tip/textbg"):match("花费(%d+)"))
      expert.answerIfAsked()
      watch(node)
      return price
    end)
  end
end

local function drawFree()
  local node = need(open(any { "CoinsRecruit", "CrysttalRecruit" })("Free/Free"))
  steps.tapNode(node)
  watch(node)
end

local function drawForTickets()
  need(TICKETS.count(record()) > 0)
  local button = open("CrysttalRecruit")
  local node = any { button("P10Times/10Times"), button("P1Times/1Times") }
  steps.tapNode(node)
  expert.answerIfAsked()
  watch(node)
end

local function skipShows()
  steps.tapNode(need(open(any { "CoinsRecruit", "CrysttalRecruit", "ActiveRecruit", "ActiveRecruit2" })("Skip")))
end

-- ---- playing

draws.setPrizes("36_0_1|36_4_1|36_3_1|36_5_1|36_10_1|36_12_1|37_8_3|31_2_1|63_48_2|40_8_1")
for place = 5, 8 do PoolTypeDef.datas[place].Display = server.delay ~= nil end  -- opens the pools of events

for _, field in ipairs { "crystalsGuaranteeCount", "todayFree", "lastFree", "freeCoinRollTimes.times" } do
  table.insert(expert.sameFields, field)
end

local room, tickets  -- for more girls, and for draws; the same in the records of game and server

expert.play(function(data)
  if data == record() then
    isInterrupted = room ~= nil
    room, tickets = room and any { 0, 1, 3, 12 } or 100, room and any { 0, 15 } or 0
  end
  StaffLimit.datas[data.staffExpandSum + 1].Limit = #data.staffList + room
  TICKETS.set(data, tickets)
  data.freeCoinRollTimes.times, data.todayFreeCoinRollCD, data.lastFreeCrystalsRollTime = 0, 0, 0
end, {
  { "draws for coins", drawFor(expert.coins, { "CoinsRecruit" }) },
  { "draws for crystals", drawFor(expert.crystals, { "CrysttalRecruit" }) },
  { "draws from an event's pool", drawFor(expert.crystals, { "ActiveRecruit", "ActiveRecruit2" }) },
  { "draws for nothing", drawFree },
  { "draws for tickets", drawForTickets },
  { "skips the shows from now on, or not any more", skipShows },
  { "comes back later", function() jump(any { 0.2, 0.2, 24 }) end },
})
