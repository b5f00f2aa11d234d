-- Interrupts the player in the middle of something. Every state is combined with every interruption; both are short
-- entries in the tables below. Afterwards the player goes home, and `interruptions.checkHome` checks whether everything
-- is as it should be.
local steps, home, fingers = require("steps"), require("home"), require("fingers")
local arranging, staff, ruins = require("arranging"), require("staff"), require("ruins")
local faults = require("faults")
local interruptions = {}

local function map() return MapLayer.getInstance() end
local function own() return UserBean.own() end

-- ---- states. Each begins at home and may return a function that checks whether the player's changes are still there.
-- They may be gone only if the player was asked.

-- Puts away a plant, which can't be in the guests' way.
local function putPlantAway()
  arranging.begin()
  local plant = fingers.piece(JiaJu.JJK_ZHUANGSHI)
  arranging.take(plant)
  local uid = plant.jjbean.uid
  arranging.press("del")
  return function() return server.dataOf():getStorageFurniture(uid).useType == StorageFurniture.NOT_IN_USE end
end

local function putUpUnpaid()
  arranging.begin()
  map():addjiajufromshop(Statics.TYPE_DECO, 1, -1, -1, 0, true, true)
  wait(0.5)
  arranging.press("gou")
  if arranging.inHand() then arranging.press("del") end  -- another piece of the same kind
end

local function holdUnpaid()
  arranging.begin()
  map():addjiajufromshop(Statics.TYPE_DECO, 1, -1, -1, 0, true, true)
  local table_ = fingers.piece(JiaJu.JJK_ZHUOZI)
  arranging.dragTo(table_.cellx, table_.celly)
end

local function openCart()
  putUpUnpaid()
  tap("FixUp/ShopCar")
  waitFor("ShopCart")
end

local function giveJob()
  staff.open()
  local girl = own():getStaffList(UserStaff.TYPE_PROMOTER)[1] or staff.doing(UserStaff.TYPE_WAITER)
  staff.choose(girl)
  tap(girl:getWorkType() == UserStaff.TYPE_WAITER and "Staff_Job/Job_Promo2" or "Staff_Job/Job_Server1")
  wait(0.3)
  local uid, job = girl:getUid(), girl:getWorkTypeOnShow()
  return function() return server.dataOf():getStaff(uid).workType == job end
end

local function setPrice()
  UIHelp.showGoodShelf()
  wait(1)
  local before = own().gameData.dishPricePercent
  if not find("obj_AdjustPrice") then tap("GoodShelf/swit_Shelf") wait(0.5) end
  tap("obj_AdjustPrice/GameObject/" .. (before < 1.5 and "Add" or "Reduce"))
  return function() return server.dataOf().dishPricePercent ~= before end
end

-- The reply comes when the player is somewhere else, or home again.
local function cookWithLateAnswer()
  if not map():getChuFangXian(0) then
    map():qicai(map():getChuFangMang())
    wait(1)
  end
  local stove = map():getChuFangXian(0)
  local uid = stove.jjbean.uid
  server.delay(20)
  map():zuocai(stove, own():getDish(0))
  wait(0.1)
  server.delay(0)
  wait(1)
  return function()
    wait(20)
    home.go()  -- other replies are as late as this one, and may have led away from home
    return not own().gameData:getCookingSequenceByKitchen(uid) or map():getJiaJu(uid).task ~= nil
  end
end

local function helpOnVisit()
  local visits = require("visits")
  visits.go(22)
  local stove = visits.stoveToHelp()
  if stove then fingers.tap(stove.shejiaopaopaintnode.node) end
  wait(0.2)
end

local TARO = 1
local function inRoom(page)
  return function()
    require("room").enter(own():getStaff(TARO), WuLayer.menu)
    if page then tap("wumenunode/Pages/" .. page) end
    wait(0.6)
  end
end

local function tryOnDress()
  inRoom("Clothes")()
  local room, FESTIVE = require("room"), 1
  room.tapOn(room.cardOf(WuShopNode.getInstance().shopGrid, FESTIVE).node)
end

local function setOutOnDate()
  inRoom("Nurture")()
  local room, GUIDE, SQUARE = WuLayer.getInstance(), 21, 4
  steps.onBothSides(function(data) data.storageBlock:getItem(63, GUIDE).sum = 5 end)
  tap("wuyangnode/Right/Date")
  wait(0.6)
  require("room").tapOn(room.wujuqingnode.gjbutgobjarray[SQUARE + 1])
  wait(0.4)
  require("draws").pay("Card/Go")
  waitFor(function() return room.wujuqingnode.labeldi:active() end)
end

local function beginLesson()
  local lessons, stories = require("lessons"), require("stories")
  steps.onBothSides(function(data) stories.forget(data, "edu_market") end)
  Story.loadAtHome("edu_market.lua")
  lessons.waitForLesson()
  lessons.followUntil(function() return stories.layer().otbut:activeInScene() end)
end

local function startParty()
  steps.onBothSides(function(data) data.feverProgress = UserBean.FEVER_MAX end)
  UIHelp.startPartyTime()
  wait(3)
end

local function writeChatLine()
  local chat = require("chat")
  chat.open()
  chat.write("今天天气真好")
end

local function liftGirl()
  fingers.lift(fingers.girl(People.PPK_CHUANDANYUAN) or fingers.girl(People.PPK_FUWUYUAN))
end

-- Carries a girl from the street into the restaurant, or back. The reply comes when the player is somewhere else, or
-- home again.
local function putGirlDownLate()
  local comesIn = fingers.girl(People.PPK_CHUANDANYUAN) ~= nil
  local girl = fingers.liftAny(comesIn and People.PPK_CHUANDANYUAN or People.PPK_FUWUYUAN)
  local uid, free = girl.ppbean:getUid(), comesIn and PMap.getKongCell() or { x = 29, y = 30 }
  server.delay(20)
  fingers.letGoAt(fingers.onCell(free.x, free.y))
  wait(0.1)
  server.delay(0)
  return function()
    wait(20)
    home.go()
    return server.dataOf():getStaff(uid).workType == (comesIn and UserStaff.TYPE_WAITER or UserStaff.TYPE_PROMOTER)
  end
end

-- A reward that the player has bought on another device, or that an operator has sent.
local function showReward()
  local push = X11309Response()
  push.type, push.excontent = X11309Response.REWARDS, "2_0_5"
  server.change(own():getUserId(), function(data) data.userData.reward_crystals = data.userData.reward_crystals + 5 end)
  server.tell(push)
  waitFor("Reward")
end

-- The screen to which the jump with this number leads.
local function screen(id)
  return { "screen " .. id, function()
    MonitorJumper.jumpByMonitor(id, true, own():getStaffList()[1])
    wait(1)
  end }
end

interruptions.states = {
  { "at home", function() end },
  { "rearranging with a plant put away", putPlantAway },
  { "rearranging with an unpaid piece", putUpUnpaid },
  { "rearranging with a new piece in the player's hand, over a table", holdUnpaid },
  { "an open cart", openCart },
  { "the girls' screen with a changed job", giveJob },
  { "the shelves with another price", setPrice },
  { "a dish put on while the reply is late", cookWithLateAnswer },
  { "a girl's room", inRoom() },
  { "a dress tried on", tryOnDress },
  { "a date", setOutOnDate },
  { "a visit with help given", helpOnVisit },
  { "the village", function() require("family").enter() end },
  { "a battle", function() ruins.startBattle() waitFor(function() return sceneName() == "canting" end, 15) end },
  { "a story", function() require("stories").layer():loadluajq("drama_1.lua") wait(2) end },
  { "the party", startParty },
  { "a chat line half written", writeChatLine },
  { "a girl in the player's hand", liftGirl },
  { "a girl put down while the reply is late", putGirlDownLate },
  { "upstairs", function() tap("Right/loft") wait(1) end },
  { "a reward on the screen", showReward },
  { "a lesson", beginLesson },
}
interruptions.screens = {}
for place, id in ipairs(require("jumps")) do interruptions.screens[place] = screen(id) end

-- Interruptions, or pairs of a state and an interruption, with known faults. The sample leaves them out.
interruptions.knownFaults = {}

-- ---- interruptions. They return false if they aren't possible in this state.

-- Waits a little, because buttons that have just slid in ignore the finger at first.
local function isReachable(path) return (pcall(waitFor, function() return reach(path) end, 1)) end

-- Taps these paths one after the other.
local function by(...)
  local paths = { ... }
  return function()
    for _, path in ipairs(paths) do
      if path:find("^Normal") and UIHelp.isJustShowDefaultUI2() and not map().configflag and not Teaching.teachflag then
        MainScreen.doShowNormal()  -- the row of buttons moves away while nobody touches the screen
        wait(0.8)
      end
      if not isReachable(path) then return false end
      tap(path)
      wait(0.8)
    end
  end
end

local function tell(class, fields)
  return function()
    local push = class()
    for name, value in pairs(fields or {}) do push[name] = value end
    server.tell(push)
  end
end

local function newLevel()
  steps.addLevelOnServer()
  NetSender.sendCommonInfo()
end

local function queueLesson()
  steps.onBothSides(function(data) require("stories").forget(data, "edu_order") end)
  Story.loadAtHome("edu_order.lua")
end

local function midnight()
  local day, zone = 24 * 3600000, 8 * 3600000
  jump(((day - (UserBean.getCurrTimeMM() + zone) % day) - 5000) / 3600000)
  wait(40)
  -- Asks for what neighbours have done meanwhile to the wish tree and the diamond tree, and in the feeding box.
  for _, window in ipairs({ "sendGetWishTree", "sendMonthCardSta", "sendGetFishBox" }) do NetSender[window](nil) end
end

-- Puts the game into the background for this time. The girls go on selling meanwhile.
local function inBackground(hours)
  Loop.setPaused(true)
  jumpClock(hours)
  Loop.setPaused(false)
  wait(5)
end

local function endGame() NetSender.linkBreak(0, nil) end  -- leads to the cover, as a new start of the game does

local function closedFor(hours)
  endGame()
  wait(1)
  jump(hours)
end

interruptions.list = {
  { "a visit from the chat", function()
    if by("IconInter/chatInter")() == false then return false end
    UIHelp.showPlayerInfo(15)
    wait(1)
    return by("PlayerInfo/Visit")()
  end },
  { "the village", by("Normal/forum", "Forum/Family") },
  { "the friends", by("Normal/friend") },
  { "a battle by way of the warehouse", function()
    if by("FixUp/Store")() == false and by("Normal/management", "Manager/Store")() == false then return false end
    ruins.startBattle()
  end },
  { "the back key", back },
  { "a cut link", function() if NetSender.isOnlogin then server.cutLink() end end, forced = true },
  { "a kick by the operators", tell(GMKickAllPlayerResponse, { codeInfo = "小镇要打扫了，请稍后再来。" }), forced = true },
  { "a login on another device", tell(PlayerOfflineResponse, { pushOfflineType = PlayerOfflineResponse.PLAYS_ELSEWHERE }), forced = true },
  { "a lesson that falls due", queueLesson },
  { "a message from the operators", tell(PushDialogResponse, { content = "今晚十点，小镇停电一小时。", btnText = "知道了" }) },
  { "a move to another server", function()
    tell(MoveToTargetServerResponse, { targetServer = ClientHelper.getInstance().lastConnectServer })()
  end },
  { "a new level", newLevel },
  { "three hours' sleep", function() jump(3) wait(5) end },
  { "five minutes without a touch", function() wait(300) end },
  { "a quarter of an hour in the background", function() inBackground(0.25) end },
  { "a quarter of an hour away", function() closedFor(0.25) end, forced = true },
  { "midnight", midnight },
}

-- ---- the check at home

-- Fills the cabinets. Portions on their way to guests count as sold first, since the server still has them.
local function refillDishes()
  Served.changeStock(own().gameData, function()
    steps.onBothSides(function(data)
      for _, dish in ipairs(data.storageBlock.container) do
        if dish.sum < 20 then dish.sum = 20 end
      end
    end)
  end)
end

-- Whether the restaurant earns coins. After furniture was moved, all guests leave, and the next need a minute to come,
-- eat and pay; longer for a new player with only one table.
local function earns()
  local coins = own():getCoins()
  for _ = 1, 400 do
    if own():getCoins() > coins then return true end
    coins = own():getCoins()
    wait(0.5)
  end
end

local function buttonsWork()
  for _ = 1, 3 do  -- the row of buttons may be about to move away
    MainScreen.doShowNormal()
    wait(0.8)
    if by("Normal/management", "Manager/back")() ~= false and isReachable("Normal/management") then return true end
  end
end

local seen = {}
local function newComplaints()
  local lines = {}
  for line in complaints():gmatch("[^\n]+") do
    if not seen[line] then lines[#lines + 1] = line end
    seen[line] = true
  end
  return lines
end

-- Returns one line for each kind of field that still differs after the two sides have had some time to agree.
local function differing()
  for _ = 1, 60 do
    if unlikeFields(own().gameData) .. differences(own().gameData) == "" then break end
    wait(0.5)
  end
  local faultsFound, known = {}, {}
  local lines = unlikeFields(own().gameData)
  if lines == "" then lines = differences(own().gameData) end
  for line in lines:gmatch("[^\n]+") do
    local kind = line:match("^[^:]*"):gsub(" [-%d]+", "")
    if not known[kind] then faultsFound[#faultsFound + 1] = "the sides differ in " .. line end
    known[kind] = true
  end
  return faultsFound
end

-- ---- running the pairs

-- Adds dishes, because hours pass during the test, in which everything may be sold.
local function refillCabinets()
  local lacking = 300 - own():getStorageDishOnContainerSum()
  if lacking <= 0 then return end
  steps.onBothSides(function(data)
    local cake = StorageDish()
    cake.id, cake.uid, cake.sum = 0, 1, lacking
    data.storageBlock:addShelfDish(cake)
  end)
end

local case
function interruptions.beginCase(state, interruption)
  case = state[1] .. " × " .. interruption[1]
  faults.setPlace(case)
  home.answeredQuestions = {}
end

local function fault(text)
  faults.report(case .. ": " .. text)
  if not text:find("^the sides") then shot(faults.count .. ".png") end
end
interruptions.fault = fault

function interruptions.getReady()
  expectError("连接断开")
  expectError("the link was cut")
  function JniHandler:killPid()  -- the player may have agreed to leave the game, and then starts it again
    if #home.answeredQuestions == 0 then fault("the game ends without a question") end
    endGame()
  end
end

-- Checks what must always be true at home.
function interruptions.checkHome()
  MainScreen.doShowNormal()  -- anything that waits for the main screen, such as a lesson, begins now
  wait(1)
  home.go()
  if not buttonsWork() then fault("the main buttons don't work") end
  refillCabinets()
  if not earns() then fault("the restaurant earns no coins") end
  for _, line in ipairs(differing()) do fault(line) end
  for _, line in ipairs(require("figures").lastingFaults()) do fault(line) end
  for _, line in ipairs(newComplaints()) do fault("logged: " .. line) end
end

local function run(state, interruption)
  home.answeredQuestions = {}
  refillCabinets()
  local ok, isKept = pcall(state[2])
  if not ok then return fault("the state can't begin: " .. isKept) end
  local well, reached = pcall(interruption[2])
  if not well then fault("the interruption fails: " .. reached) end
  if reached == false then
    print("out of reach")
    home.go()
    if isKept then pcall(isKept) end  -- waits for a late reply, which would otherwise disturb the next pair
    return
  end
  wait(2)
  if not home.go() then return fault("no way home: " .. tostring(home.obstacle())) end
  if isKept then
    local found, stands = pcall(isKept)
    if not found then return fault("the check of the player's changes fails: " .. stands) end
    if not stands and not interruption.forced and #home.answeredQuestions == 0 then
      fault("the player's changes are lost without a question")
    end
  end
  interruptions.checkHome()
end

local function startAnew()
  server.delay(0)
  endGame()
  wait(1)
  if not home.go() then error("not even a new login leads home: " .. home.obstacle()) end
end

-- Runs these pairs of { state, call }.
local function runPairs(pairs_)
  steps.waitForRoom()
  interruptions.getReady()
  for _, pair in ipairs(pairs_) do
    local before = faults.count
    interruptions.beginCase(table.unpack(pair))
    home.go()  -- a window may have opened by itself meanwhile
    refillDishes()
    map():settwoceng(false, true)
    MainScreen.doShowNormal()  -- closes the row of a girl who may have been tapped on the way
    wait(1)
    run(table.unpack(pair))
    if faults.count > before then startAnew() end
  end
end

-- Combines every state with `most` of the interruptions, and the next state with the following ones. The parts can run
-- at the same time.
local function chosen(states, most, part, parts)
  local pairs_ = {}
  for place = part, #states, parts do
    for turn = 1, most do
      local state, interruption = states[place], interruptions.list[(place * most + turn) % #interruptions.list + 1]
      pairs_[#pairs_ + 1] = { state, interruption }
    end
  end
  return pairs_
end

function interruptions.sample(part, parts)
  local mended = {}
  for _, pair in ipairs(chosen(interruptions.states, 3, part, parts)) do
    local state, interruption, known = pair[1][1], pair[2][1], interruptions.knownFaults
    if not known[interruption] and not known[state .. " × " .. interruption] then mended[#mended + 1] = pair end
  end
  runPairs(mended)
end

-- Returns two interruptions at the same time, over a slow link, as one.
local function both(first, second)
  return { first[1] .. " and " .. second[1], function()
    server.delay(3)
    first[2]()
    second[2]()
    wait(3)
    server.delay(0)
  end, forced = first.forced or second.forced }
end

-- Runs only some pairs, by the names that the faults have: interruptions.only("the party × the back key", ...)
function interruptions.only(...)
  local function named(list, name)
    for _, entry in ipairs(list) do
      if entry[1] == name then return entry end
    end
  end
  local pairs_ = {}
  for _, name in ipairs({ ... }) do
    local state, interruption = name:match("^(.*) × (.*)$")
    local first, second = interruption:match("^(.*) and (.*)$")
    pairs_[#pairs_ + 1] = {
      named(interruptions.states, state) or named(interruptions.screens, state),
      first and both(named(interruptions.list, first), named(interruptions.list, second))
        or named(interruptions.list, interruption),
    }
  end
  runPairs(pairs_)
end

function interruptions.whole(part, parts)
  local all = chosen(interruptions.states, #interruptions.list, part, parts)
  table.move(chosen(interruptions.screens, 3, part, parts), 1, 1000, #all + 1, all)
  for place = part, #interruptions.list * #interruptions.list, parts do
    local first, second = (place - 1) // #interruptions.list + 1, (place - 1) % #interruptions.list + 1
    all[#all + 1] = { interruptions.states[place % #interruptions.states + 1],
      both(interruptions.list[first], interruptions.list[second]) }
  end
  runPairs(all)
end

return interruptions
