-- options: --player settled
-- The pages for drawing girls: turning them, their odds, and every way to pay.
local steps, draws = require("steps"), require("draws")
steps.keepGuestsAway()
function NetSender.fetchSalesIfHome() end  -- nothing is sold while the clock jumps
local user = steps.waitForRoom()
local COINS, CRYSTALS = draws.COINS, draws.CRYSTALS
local function tickets() return user:getItemSum(63, 44) end

-- ---- the pages form a ring. One event is opened by the table, another by an activity
PoolTypeDef.datas[5].Display = true
steps.onBothSides(function(data)
  local festival, now = PomActive(), UserBean.getCurrTimeMM()
  festival.uid, festival.activeType, festival.hasExPool, festival.exPoolId = "festival", 9, true, 4
  festival.activeAppearTime, festival.activeStartTime = now - 1000, now - 1000
  festival.activeEndTime, festival.activeDisappearTime = now + 10000000, now + 10000000
  festival.exPoolGlobal = "节日期间：[#odds]"
  data.taskBlock.actives:add(festival)
end)
local sale = PoolTypeDef.datas[6]
sale.Discount, sale.EndTime = 0.8, "209901010000"
for move, page in pairs({ ImleftArrow = "CrysttalRecruit", move_Activity0 = "ActiveRecruit", move_Activity1 = "ActiveRecruit2" }) do
  local screen = UIHelp.showStaffRecruit()
  screen[move](screen)
  wait(0.3)
  expect(draws.pageInView() == page, move .. " shows the page " .. page)
  tap("ArriwPanel/TopTitle/TitleBack")
  wait(0.1)
end

draws.open()
for _, page in ipairs({ "CoinsRecruit", "CrysttalRecruit", "ActiveRecruit", "ActiveRecruit2" }) do
  waitFor(function() return draws.pageInView() == page end)
  shot(page .. ".png", "Scroll View")
  tap(page .. "/WenHao")
  wait(0.5)
  local odds = textOf("RollProcentDialog/Content")
  expect(odds:find("SR店员 %d+%%"), "the odds have numbers")
  expect((odds:find("节日期间") ~= nil) == (page == "ActiveRecruit2"), "the activity's own text is on its page only")
  shot(page .. "_odds.png", "Scroll View")
  tap("RollProcentDialog/But_Big237")
  tap("ArriwPanel/ArrowRight")
end
wait(0.1)
tap("ArriwPanel/ArrowLeft")
tap("ArriwPanel/ArrowLeft")
waitFor(function() return draws.pageInView() == "ActiveRecruit" end)

-- ---- an event at a discount
draws.setPrizes("36_3_1")
expect(find("ActiveRecruit/10Times/Bar/Price"):get(Label):text() == "[ff0000][s]1000[/s] [ffffff]800",
  "the full price is struck out beside the discounted one")
tap("ActiveRecruit/Skip")
local crystals = user:getCrystals()
draws.pay("ActiveRecruit/10Times/10Times", "花费800钻石召唤10次")
draws.confirm()
expect(user:getCrystals() == crystals - 800, "the draws cost the discounted price")
tap("ActiveRecruit/10Times/10Times")
waitFor("Tip/textbg")
sale.Discount = 1
steps.answer(true)
wait(0.5)
expect(textOf("Tip/textbg"):find("花费1000钻石"),
  "if the sale ends while the question is open, the player is asked again with the full price")
steps.answer(false)
sale.Discount = 0.8
draws.pay("ActiveRecruit/1Times/1Times", "花费120钻石召唤1次")
draws.confirm()
expect(textOf("ActiveRecruit2/oneProcent") == "再召唤9次必出SR及以上稀有度的角色",
  "draws of both events count together towards a sure prize")

-- ---- draws for crystals: a free one, then by tickets while there are some
dragAt(-600, 100, 1000, 0)
waitFor(function() return draws.pageInView() == "CrysttalRecruit" end)
tap(CRYSTALS .. "Skip")
tap(CRYSTALS .. "Free/Free")
draws.confirm()
expect(textOf(CRYSTALS .. "Bar_Free"):find("^21:59:%d%d后可免费召唤一次"), "the time until the next free draw is shown")
for _, left in ipairs({ 10, 0 }) do
  draws.pay(CRYSTALS .. "P10Times/10Times", "花费10张召唤券召唤10次")
  draws.confirm()
  expect(tickets() == left, "ten draws take ten tickets")
end
expect(user:getCrystals() == crystals - 920, "draws with tickets cost no crystals")
shot("no_tickets.png", "Scroll View")
tap(CRYSTALS .. "1Times/1Times")
steps.answer(false)
wait(1)
expect(not draws.results(), "a no to the question draws nothing")
draws.pay(CRYSTALS .. "1Times/1Times", "花费100钻石召唤1次")
draws.confirm()

-- ---- draws for coins: five free ones a day, ten minutes apart
draws.setPrizes("31_0_1")
tap("ArriwPanel/ArrowLeft")
waitFor(function() return draws.pageInView() == "CoinsRecruit" end)
tap(COINS .. "Skip")
for left = 5, 1, -1 do
  waitFor(function() return find(COINS .. "Free") and textOf(COINS .. "Free/Bar/Desc") == "免费召唤次数" .. left .. "/5" end, 40)
  tap(COINS .. "Free/Free")
  draws.confirm()
  waitFor(COINS .. "1Times")
  expect(textOf(COINS .. "1Times/Bar_Free"):find(left > 1 and "^09:5" or "今天的免费召唤次数已用完~"),
    "the page says when the next free draw is")
  jump(0.17)
end
shot("used_up.png", "Scroll View")
local coins = user:getCoins()
draws.pay(COINS .. "10Times/10Times", "花费9000金币召唤10次")
draws.confirm()
expect(user:getCoins() == coins - 9000, "ten draws cost as much as nine")
