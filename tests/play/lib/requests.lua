-- Calls every function of `NetSender` as a screen would. Its reply is late and the call is repeated meanwhile, it is
-- refused, or the link breaks instead of a reply. Nothing may count twice, a refusal must leave the player's record as
-- it was, and the callback must be called once. New functions are found and tried by themselves. Their arguments are
-- made up. A function that the server refuses with these isn't tested until `byType` or `arguments` has better ones.
local steps, home, faults = require("steps"), require("home"), require("faults")
local requests = {}

local function own() return UserBean.own() end
local function data() return own().gameData end

-- ---- arguments

-- Arguments by type. For numbers, 0 and the next ones are tried.
local function first(list) return list and list[1] end
local byType = {
  CookingSequence = function() return first(data().cookSequenceList) end,
  CurrencyBean = function() return first(Currency.dataCoins) end,
  DishBean = function() return own():getDish(0) end,
  DishUpgradeSequence = function() return first(data().dishUpgradeSequenceList) end,
  Expand_RestaurantBean = function() return data():getCurrExpandRestaurantBean() end,
  ExploreSequence = function() return first(data().exploreSequenceList) end,
  FightPointDefBean = function() return FightPointDef.datas[1] end,
  Item_LimitBean = function() return Item_LimitDef.datas[data().itemExpandSum + 2] end,
  JiaJu = function() return MapLayer.getInstance():getChuFang() end,
  P_ArticleBean = function() return P_Article.datas[1] end,
  People = function() return first(MapLayer.getInstance().pplist) end,
  PomActive = function() return first(data().taskBlock.actives) end,
  PomCustomer = function() return first(data().baseBlock.customerList) end,
  PomMarketBuy = function() return first(data().buyList) end,
  PomMarketItem = function() return first(data().goods) end,
  PomMysticShopItem = function() return first(data().shopBlock.mysticShopItemList) end,
  PomTakeoutOrderBean = function() return first(data().takeoutBlock.orders) end,
  PomTask = function() return first(data().taskBlock.branches) end,
  PomTaskMainline = function() return data().taskBlock.mainline end,
  StaffBean = function() return first(own():getStaffList()) end,
  StorageDish = function() return first(data().storageBlock.container) end,
  StorageFurniture = function() return first(data().storageFurnitureList) end,
  StorageItem = function() return first(data().storageBlock.storageItemList) end,
  ThemePoolTypeBean = function() return ThemePoolTypeDef.datas[1] end,
  UserStaff = function() return first(data().staffList) end,
  UserStaffSkill = function() return first(own():getStaffList()[1].bean.skills) end,
}

local timesCalled = 0  -- how often the callback was called
local function madeUp(kind, number)
  if kind == "callbackInt" then return function() timesCalled = timesCalled + 1 end end
  if kind:find("^callback") or kind:find("^std::function") or kind == "SkillRewards" or kind == "BranchesOpened"
    or kind == "BoughtFurniture" then return function() end end
  if kind == "bool" then return false end
  if kind == "int" or kind == "int64_t" then return number end
  if kind == "float" or kind == "double" then return 1 end
  if kind:find("string") then return "好" end
  local record = kind:match("^const Ref<([%w_]+)>") or kind:match("^Ptr<([%w_]+)>")
  local known, found = pcall(byType[record] or error)
  if known and found then return found end
  local isMade, blank = pcall(function() return _G[record]() end)
  return isMade and blank or nil
end

-- Arguments for functions that can't work with made up ones.
requests.arguments = {
  sendRollWheel = function() return NetSender.addReward, madeUp("callbackInt") end, -- the wheel itself adds its prize
}

local function argumentsFor(name, kinds, number)
  local special = requests.arguments[name]
  if special then return number == 0 and table.pack(special()) or nil end
  local given = { n = 0 }
  for kind in kinds:gmatch("([^;]+);") do
    given.n = given.n + 1
    given[given.n] = madeUp(kind, number)
  end
  return given
end

-- ---- functions that aren't tried. They are for the link and the login, end the account, or leave the restaurant
local untested = {}
for name in ([[sendMessage sendMessageSecond sendImmediatelyMessage sendAndWait sendLogin sendLoginAgain sendLogout
  sendRegister sendRegisterDevice sendDelUser sendHeartBeat sendVisit sendDownloadRes sendCheckRes sendGetCheckList
  sendGetCheckListFull sendExecuteScript]]):gmatch("%S+") do untested[name] = true end

-- Reports, which count each time they are sent.
local reports = {}
for name in ([[sendTPDAction sendPartyAction sendAddFeverProgress sendStaffService sendUpdateUserDate]]):gmatch("%S+") do
  reports[name] = true
end

-- ---- observing the game

local sent
local function watch()
  function ClientHelper:sendMessage(request, callback)
    if sent then sent[#sent + 1] = request.msgType end
    ClientHelper.original.sendMessage(self, request, callback)
  end
  -- Goals count what is paid. So a handler must book it before the reply's own balances are taken over.
  function ClientHelper:takeCurrency(reply)
    local isLogin = reply.msgType == X10102Request().msgType
    if reply.code == Response.SUCCESS and reply.gd_coins_pro >= 0 and not isLogin then
      local coins = own():getCoins() - reply.gd_coins_pro
      local crystals = own():getCrystals() - reply.gd_crystals - reply.gd_bought_crystals
      if coins > 0 or crystals > 0 then
        complain(("the game hasn't booked %d coins and %d crystals that the request %x has cost")
          :format(coins, crystals, reply.msgType))
      end
    end
    ClientHelper.original.takeCurrency(self, reply)
  end
end

-- Calls a function; returns the types of the requests that it sends, and the error if it fails, as it also would for a
-- screen.
local function call(class, name, given)
  sent = {}
  local ok, why = pcall(_G[class][name], table.unpack(given, 1, given.n))
  local kinds = sent
  sent = nil
  return kinds, not ok and why
end

local function changedSince(before) return unlikeFields(before) .. differences(before) end

-- Returns the first difference between game and server that lasts for ten seconds and wasn't reported before.
local known = {}
local function difference()
  local left
  for _ = 1, 20 do
    left = {}
    for line in (unlikeFields(data()) .. differences(data())):gmatch("[^\n]+") do
      if not known[line] then left[#left + 1] = line end
    end
    if #left == 0 then return end
    wait(0.5)
  end
  for _, line in ipairs(left) do known[line] = true end
  return left[1]
end

local function fault(name, way, text) faults.report(name .. ", " .. way .. ": " .. text) end

-- ---- the ways in which a request can go wrong

-- Calls a function twice; the server has processed the first request by then. Returns the type of the request if the
-- server has granted it.
local function repeatCall(class, name, given)
  local before = server.dataOf()
  server.delay(1)
  local first = call(class, name, given)
  if #first == 0 then server.delay(0) return end
  wait(0.3)
  local isBooked, between = changedSince(before) ~= "", server.dataOf()
  call(class, name, given)
  wait(0.3)
  local twice = changedSince(between)
  if twice ~= "" and not reports[name] then
    fault(name, "called twice", "the second request counts, too: " .. twice:match("^[^\n]*"))
  end
  wait(2)
  server.delay(0)
  home.go()
  return isBooked and first[1]
end

local function refuseCall(class, name, given, kind)
  difference()  -- remembers differences from the last reply, which its screen would have handled
  serverRefuseNext(kind, Response.FAILED)
  call(class, name, given)
  wait(0.5)
  home.go()
  local left = difference()
  if left then fault(name, "refused", left) end
end

local function breakLink(class, name, given, kind)
  timesCalled = 0
  serverCutAt(kind)
  call(class, name, given)
  -- A request that is sent only once.
  if not pcall(waitFor, function() return NetSender.isReLogining end, 5) then return serverCutAt(0) end
  waitFor(function() return not NetSender.isReLogining end, 30)
  wait(1)
  home.go()
  if timesCalled > 1 then
    fault(name, "link broken instead of a reply", "the callback is called " .. timesCalled .. " times")
  end
end

-- The reply comes during a battle, when there is no restaurant.
local function replyInBattle(class, name, given)
  local before = complaints()
  server.delay(12)
  call(class, name, given)
  wait(0.1)
  server.delay(0)
  home.go()
  -- Fails if the call has made the player's team unfit for a battle, or leads elsewhere.
  pcall(require("ruins").startBattle)
  pcall(waitFor, function() return sceneName() == "canting" end, 10)
  wait(12)
  home.go()
  if complaints() ~= before then fault(name, "answered in a battle", complaints():sub(#before + 1)) end
end

-- Tries the ways with the first number that the server accepts.
local function tryWays(class, name, kinds, isWhole)
  for number = 0, kinds:find("int;") and 3 or 0 do
    local given = argumentsFor(name, kinds, number)
    local kind = given and repeatCall(class, name, given)
    if kind then
      refuseCall(class, name, given, kind)
      breakLink(class, name, given, kind)
      if isWhole then replyInBattle(class, name, given) end
      return true
    end
  end
end

-- ---- the last setting counts, however late the replies are

local SETTINGS = { bool = { false, true }, int = { 0, 1 }, ["const std::string &"] = { "好", "坏" } }

-- Whether this is a setting: one value changes the player's record, and the other changes it back. Returns the record
-- with the other value, or nil.
local function recordIfSet(send, one, other)
  local function recordWith(value)
    if #send(value) == 0 then return end
    wait(0.2)
    return server.dataOf()
  end
  local first = recordWith(one)
  local second = first and recordWith(other)
  if not second or unlikeFieldsOf(first, second) == "" then return end
  local back = recordWith(one)
  return back and unlikeFieldsOf(first, back) == "" and second
end

local function setBackAndForth(class, name, given, place, one, other)
  local function send(value)
    given[place] = value
    return call(class, name, given)
  end
  local wished = recordIfSet(send, one, other)
  if not wished then return end
  server.delay(1)
  for _, value in ipairs({ other, one, other }) do
    send(value)
    wait(0.1)
  end
  server.delay(0)
  wait(2)
  local left = unlikeFieldsOf(server.dataOf(), wished)
  if left ~= "" then
    fault(name, "set back and forth", "the server hasn't kept the last choice: " .. left:match("^[^\n]*"))
  end
  return true
end

-- Tries each of a function's arguments as the setting.
local function trySettings(class, name, kinds)
  local given, place, isSetting = argumentsFor(name, kinds, 0), 0, false
  for kind in kinds:gmatch("([^;]+);") do
    place = place + 1
    local values = SETTINGS[kind]
    if values and setBackAndForth(class, name, table.pack(table.unpack(given, 1, given.n)), place, table.unpack(values)) then
      isSetting = true
    end
  end
  home.go()
  return isSetting
end

-- ---- all functions, in parts that can run at the same time

-- Tries all functions of this part, and logs which ones the server has granted.
local function each(part, parts, try)
  require("fingers").keepRoomStill()
  steps.waitForRoom()
  expectError("连接断开")
  expectError("null   ")  -- made up pictures and voice messages can't be read
  function NetSender.handleErrorCode(reply)  -- no screen would send some of the made up requests
    local isForDevelopers = reply.code == Response.ERROR_WRONG_PARAM or reply.code == Response.FAILED
    if reply.codeInfo ~= "" or not isForDevelopers then NetSender.original.handleErrorCode(reply) end
  end
  watch()
  local place, granted = 0, {}
  for _, class in ipairs({ "NetSender", "FamilyNetSender" }) do
    for _, text in ipairs({ functionsOf(class) }) do
      local name, kinds = text:match("^(send[%w_]*)%((.*)%)$")
      if name and not untested[name] then
        place = place + 1
        if place % parts == part % parts then
          faults.setPlace(name)
          if try(class, name, kinds) then granted[#granted + 1] = name end
        end
      end
    end
  end
  print("asking: granted were " .. #granted .. ": " .. table.concat(granted, " "))
  NetSender.linkBreak(0, nil)  -- a new login, because no screen has handled the replies here
  wait(1)
  home.go()
end

function requests.all(part, parts, isWhole)
  each(part, parts, function(class, name, kinds) return tryWays(class, name, kinds, isWhole) end)
end

function requests.settings(part, parts) each(part, parts, trySettings) end

return requests
