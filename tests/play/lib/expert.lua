-- An expert is a monkey (`lib/monkey.lua`) that knows one feature: it does sensible things there in any order, while
-- link and clock are disturbed. Each file in `tests/play/expert` lists what can be done in a feature.
local steps, monkey, home, figures = require("steps"), require("monkey"), require("home"), require("figures")
local lists, staff, stock = require("lists"), require("staff"), require("stock")
local otherPlayers = require("other_players")
local expert = {}
local ROUNDS, ACTIONS = 8, 25
local LEVEL = 30  -- of the restaurant; all features are open then
local NOT_NOW = {}  -- the error of a deed that isn't possible now

-- Returns a random element that `suits` accepts. If there is none, the deed ends, and the player does another.
function expert.any(list, suits)
  local found = lists.where(list, suits or function() return true end)
  return found[1] and found[math.random(#found)] or error(NOT_NOW)
end

-- Ends the deed if the condition isn't met. Returns it.
function expert.need(condition) return condition or error(NOT_NOW) end

-- Scrolls to a random entry that `suits` accepts, and returns its row.
function expert.anyRow(grid, suits)
  local wanted = expert.any(grid:getDataList(), suits)
  return steps.row(grid, function(entry) return entry == wanted end):get(GridItem)
end

local fixedAnswer  -- what `expert.pay` answers to every question; nil for a random answer

-- ---- other players

expert.otherPlayer = monkey.otherPlayer

-- Sends a request as another player, who may be refused, and returns the reply. At a real server the other player's own
-- game does that, so nothing happens here.
function expert.askAs(userId, class, fields)
  if monkey.isHosted then error(NOT_NOW) end
  local request = class()
  for name, value in pairs(fields or {}) do request[name] = value end
  return server.answerAs(userId, request)
end

-- From now on, the server doesn't refuse these requests by chance. The game sends them after a push, to learn what other
-- players have done. If one were refused, the game would know only the old state for minutes.
function expert.neverRefuse(...)
  local classes, refuseNext = { ... }, serverRefuseNext
  function serverRefuseNext(msgType, code)
    if not lists.first(classes, function(class) return class().msgType == msgType end) then refuseNext(msgType, code) end
  end
end
expert.neverRefuse(X11205Request)  -- the goals of a new day, which the game fetches at midnight

-- ---- where deeds begin

-- Whether the player is at the other place, beside the restaurant, where deeds can begin.
local function isAtPlace() return false end

local function obstacle() return not isAtPlace() and home.obstacle() end

-- Goes to where the next deed can begin; returns whether that was possible.
function expert.goBack()
  for _ = 1, 20 do
    if not isAtPlace() then break end
    if not steps.topDialog() then return true end
    if not home.answerQuestion() then UIHelp.dismissTopDialog() end
    wait(0.6)
  end
  return home.go()
end

-- ---- steps on the screen

-- Answers the questions that the last tap has brought, at random. An answer can bring the next question.
function expert.answerIfAsked()
  for _ = 1, 6 do
    wait(0.6)
    if not UIHelp.getNofityContainsType(Tip) then return end
    if fixedAnswer == nil then steps.answer(math.random(3) > 1) else steps.answer(fixedAnswer) end
  end
end

-- Gives a girl a job by this button on the girls' screen. A girl who is away has no such button.
function expert.giveJob(girl, button)
  UIHelp.showStaff()
  StaffScreen.setShowStaff(girl)
  wait(0.6)
  tap("Staff_Job/" .. expert.any({ button }, function(one) return find("Staff_Job/" .. one) end))
  expert.answerIfAsked()
  staff.close()
end

-- While the room is rearranged, the game itself pauses people.
local function pausePeople(isPaused)
  if MapLayer.own() and not MapLayer.own().configflag then MapLayer.own():pausePeople(isPaused) end
end

-- Changes the player's record in the game and on the server while nobody pays, no coins are flying to the purse and no
-- reply is on its way. They would be added afterwards, and the reply would bring back the old balances.
local function change(edit)
  pausePeople(true)
  wait(1)
  waitFor(function() return RestaurantScene.flyingCoins() == 0 and ClientHelper.getInstance():isAllAnswered() end, 60)
  -- The server still counts the portions that guests eat.
  steps.onBothSides(function(data) Served.changeStock(data, function() edit(data) end) end)
  pausePeople(false)
end

-- ---- exactly enough

-- What deeds are paid with. `count` returns how many the player's record has, and `set` changes that.
expert.coins = {
  count = function(data) return data.userData.coinsPro end,
  set = function(data, count) data.userData.coinsPro = count end,
}
expert.crystals = {
  count = function(data) return data:getTotalCrystals() end,
  set = function(data, count) data.userData.bought_crystals, data.userData.reward_crystals = 0, count end,
}
expert.hearts = {
  count = function(data) return data.userData.friendship end,
  set = function(data, count) data.userData.friendship = count end,
}
function expert.item(type, id)
  local function count(data)
    local stack = data.storageBlock:getItem(type, id)
    return stack and stack:getSum() or 0
  end
  return {
    count = count,
    set = function(data, wanted)
      data.storageBlock:subItem(type, id, count(data))
      if wanted > 0 then data.storageBlock:addItem(stock.stackOf(type, id, wanted)) end
    end,
  }
end

-- Returns the one with this type code.
function expert.currency(type)
  return ({
    [Statics.TYPE_COINS] = expert.coins,
    [Statics.TYPE_CRYSTALS] = expert.crystals,
    [Statics.TYPE_FRIENDSHIP] = expert.hearts,
  })[type]
end

-- Whether the player has been told that something isn't enough since `hasTooLittle` was set to false.
local hasTooLittle = false
local function listen(text)
  for _, words in ipairs { "不足", "不够", "不太够", "足够" } do hasTooLittle = hasTooLittle or text:find(words) ~= nil end
end
function Tip:setText(question)
  listen(question.text)
  return Tip.original.setText(self, question)
end
function UIToast:setText(toast)
  listen(toast.content)
  return UIToast.original.setText(self, toast)
end

local isRehearsing = not monkey.isHosted  -- until the random play begins
function expert.isRehearsing() return isRehearsing end
local doing  -- the name of the present deed

-- Taps a button that sends a request. After the rehearsal the reply can be late, and the player may leave the window
-- before it comes.
function expert.tapInHurry(node)
  if not isRehearsing and not monkey.isHosted then server.delay(expert.any { 0, 0, 0.5, 2 }) end
  tapOn(node)
  if not isRehearsing and math.random(3) == 1 then UIHelp.dismissTopDialog() end
end

-- Does what costs a currency such as `expert.coins`. `act` begins where deeds do, makes the same choices each time,
-- answers questions by `expert.answerIfAsked`, and returns the price that the player has read; nil if none was shown.
-- During the rehearsal it is first tried with nothing and with one unit less than the price: it must cost nothing then,
-- and the player is told why. With exactly the price it must work and leave nothing. `mostLess` is by how much the price
-- can fall while the player reads it, because less time is left; usually 0.
function expert.pay(currency, act, mostLess)
  if not isRehearsing then return act() end
  mostLess = mostLess or 0
  local function owned() return currency.count(UserBean.own().gameData) end
  local function try(count, answer)
    change(function(data) currency.set(data, count) end)
    pausePeople(true)  -- guests would pay meanwhile
    hasTooLittle, fixedAnswer = false, answer
    local isDone, price = pcall(act)
    fixedAnswer = nil
    wait(1)
    expect(expert.goBack(), "there is a way back after a deed that costs something")
    pausePeople(false)
    if not isDone then error(price) end
    return price, count - owned()
  end
  local function tryWithTooLittle(count)
    local price, paid = try(count, true)
    if price and price <= count then return price, paid end  -- it has become cheaper since the last try
    expect(paid == 0 and hasTooLittle, ("%s: with %d instead of %s the player pays %d, and is %stold that it's too little")
      :format(doing, count, price or "more", paid, hasTooLittle and "" or "not "))
    return price
  end
  local before = owned()
  -- Some questions come only if the player has enough.
  local price = tryWithTooLittle(0) or try(before, false)
  local lowerPrice, paid = tryWithTooLittle(price - 1 - mostLess)
  if paid then price = lowerPrice else price, paid = try(lowerPrice or price, true) end
  expect(paid <= price and paid >= price - mostLess,
    ("%s: %d are taken for the price of %d"):format(doing, paid, price))
  change(function(data) currency.set(data, before) end)
end

-- Returns the price that a button with a currency shows; without a button, the one in the question on the screen, if
-- there is one.
function expert.priceOn(button)
  if button then return math.floor(PriceTag.of(button).price) end  -- the label shortens large numbers
  local question = UIHelp.getNofityContainsType(Tip)
  return question and tonumber(question.tipLoop.text:match("@%D-(%d+)") or question.tipLoop.text:match("x(%d+)"))
end

-- Does what a button with a currency sells. `open` brings the button to the screen and returns it.
function expert.payByButton(currency, open, mostLess)
  expert.pay(currency, function()
    local button = open()
    local price = expert.priceOn(button)
    steps.tapNode(button.node)
    expert.answerIfAsked()
    return price
  end, mostLess)
end

-- ---- deeds

-- Calls `check` after each of these deeds. Then the player goes back, or goes on in the open window.
function expert.checkAfterEach(deeds, check)
  for _, deed in ipairs(deeds) do
    local act = deed[2]
    deed[2] = function()
      act()
      check()
      if math.random(2) == 1 then expert.goBack() end
    end
  end
end

local timesDone = {}

-- Does a deed. Returns whether that was possible, and what has interrupted it.
local function try(deed)
  local name, act = table.unpack(deed)
  doing = name
  local isDone, reason = pcall(act)
  if reason == NOT_NOW then return false end
  timesDone[deed] = (timesDone[deed] or 0) + 1
  print("expert: " .. name .. (isDone and "" or ", but " .. tostring(reason)))
  return true, not isDone and name .. ": " .. tostring(reason)
end

-- Does each deed once without disturbances, so that a mistake in a deed is noticed.
local function rehearse(deeds)
  for _, deed in ipairs(deeds) do
    local wasPossible, problem = try(deed)
    if not wasPossible then print("expert: can't yet: " .. deed[1]) end
    expect(not problem, problem)
    expert.goBack()
  end
  isRehearsing = false
end

-- Touches the topmost dialog, such as a question, or closes everything.
local function touchDialog(dialog)
  if math.random(3) == 1 then return expert.goBack() end
  local path = dialog.node:path()
  monkey.tapOneOf(function(target) return target.path:sub(1, #path) == path end)
end

-- Orders the deeds at random; those that were done least are likely to be first.
local function byCuriosity(deeds)
  local ordered, boredom = { table.unpack(deeds) }, {}
  for _, deed in ipairs(deeds) do boredom[deed] = (timesDone[deed] or 0) * math.random() + math.random() end
  table.sort(ordered, function(one, other) return boredom[one] < boredom[other] end)
  return ordered
end

-- Does a random deed if nothing is in the way.
local function act(deeds)
  if steps.topDialog() then return touchDialog(steps.topDialog()) end
  if obstacle() and obstacle() ~= "a lost link" then return home.go() end
  -- Fails if the answer to an earlier deed brings a question meanwhile.
  if not isAtPlace() and MapLayer.own() and MapLayer.own().twocengflag and not pcall(tap, "Right/loft") then return end
  for _, deed in ipairs(byCuriosity(deeds)) do
    if try(deed) or obstacle() or steps.topDialog() then return end
  end
end

local usualSeconds = {}  -- processor time that ten seconds took when each player watched for the first time

-- While the player only watches, nothing may pile up, such as an effect that starts anew in each tick, and the game may
-- get no slower. For a while the number of things can grow by the guests who come in.
local function expectNothingPilesUp()
  for _ = 1, 12 do  -- until a large restaurant is full
    local things, begin = thingsBeside(find("GameUI/HeadIcon")), mainThreadTime()
    wait(10)
    local seconds = mainThreadTime() - begin
    local player = UserBean.own():getUserId()
    usualSeconds[player] = usualSeconds[player] or seconds
    -- At a real server, processor time is also spent on waiting for the other game.
    local isFast = monkey.isHosted or seconds < 4 * usualSeconds[player]
    if thingsBeside(find("GameUI/HeadIcon")) - things < 100 and isFast then return end
  end
  expect(false, "nodes and components pile up, or ticks take longer and longer, while nobody touches the screen")
end

-- Beginnings of the fields that must be equal in both records: girls and belongings. An expert adds those of its feature.
-- The game fetches many other parts only when their screens open.
expert.sameFields = { "staff", "storage", "gifts" }

local function expectSameRecords()
  local function differences()
    return lists.where(lists.lines(unlikeFields(UserBean.own().gameData)), function(line)
      return lists.first(expert.sameFields, function(beginning) return line:sub(1, #beginning) == beginning end)
    end)
  end
  for _ = 1, 40 do  -- the game repeats a refused heartbeat, which tells it of a new day, after half a minute
    if #differences() == 0 then return end
    wait(1)
  end
  for _, line in ipairs(differences()) do expect(false, "game and server have the same in this field: " .. line) end
end

-- Opens all features and gives the player enough for everything that many of them need.
local function makeAble(data)
  if data:getRestaurantLevel() < LEVEL then steps.setLevel(data, LEVEL) end
  for _, currency in ipairs { expert.coins, expert.crystals, expert.hearts } do currency.set(data, 900000) end
  for _, girl in ipairs(data.staffList) do girl.energy = 150 end
  for _, one in ipairs(data.storageBlock.materialCategory.materials) do one.sum = 400 end
end

function expert.beforeRound() end  -- for an expert that must do something else before each round

-- `prepare` adds to the player's record what only this feature needs. Each deed has a name and a function. Deeds begin
-- in the restaurant, or where the function `isAtOtherPlace` returns true.
function expert.play(prepare, deeds, isAtOtherPlace)
  isAtPlace = isAtOtherPlace or isAtPlace
  local function equip()
    expert.beforeRound()
    change(function(data)
      makeAble(data)
      prepare(data)
    end)
  end
  if isBeforeMeeting then  -- set by game/monkey/random_play, which takes the player to a real server afterwards
    steps.waitForRoom()
    server.serveGuests(8)  -- a player who is too new may not trade or write to all
    equip()
    return otherPlayers.befriend()
  end
  monkey.start()
  if not monkey.isHosted then
    server.serveGuests(8)
    equip()
    rehearse(deeds)
  end
  for _ = 1, ROUNDS do
    if not monkey.isHosted then equip() end
    monkey.playAt({ "the restaurant", function() end }, ACTIONS, function() act(deeds) end)
    for _, fault in ipairs(figures.lastingFaults()) do expect(false, fault) end
    if not monkey.isHosted then expectSameRecords() end
    expectNothingPilesUp()
  end
end

return expert
