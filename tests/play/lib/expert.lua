-- Somebody who knows one feature plays it at random, while link and clock are disturbed as for the cat. Each file in
-- `tests/play/expert` lists what can be done in a feature.
local steps, cat, home, figures = require("steps"), require("cat"), require("home"), require("figures")
local lists, staff = require("lists"), require("staff")
local expert = {}
local ROUNDS, ACTIONS = 8, 25
local NOT_NOW = {}  -- the error of a deed that isn't possible now

-- Returns a random element that `suits` accepts. If there is none, the deed ends, and the player does another.
function expert.any(list, suits)
  local found = lists.where(list, suits or function() return true end)
  return found[1] and found[math.random(#found)] or error(NOT_NOW)
end

local isCounting = false  -- whether `expert.pay` is trying a price; then every question gets a yes

-- Answers a question at random, if the last tap has brought one.
function expert.answerIfAsked()
  wait(0.6)
  if UIHelp.getNofityContainsType(Tip) then steps.answer(isCounting or math.random(3) > 1) end
end

-- Gives a girl a job by this button on the girls' screen.
function expert.giveJob(girl, button)
  UIHelp.showStaff()
  StaffScreen.setShowStaff(girl)
  tap("Staff_Job/" .. button)
  expert.answerIfAsked()
  staff.close()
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

-- Whether the player has been told that something isn't enough since `hasTooLittle` was set to false.
local hasTooLittle = false
local function listen(text)
  for _, words in ipairs { "不足", "不够", "足够" } do hasTooLittle = hasTooLittle or text:find(words) ~= nil end
end
function Tip:setText(question)
  listen(question.text)
  return Tip.original.setText(self, question)
end
function UIToast:setText(toast)
  listen(toast.content)
  return UIToast.original.setText(self, toast)
end

local isRehearsing = false

-- Does what costs a currency such as `expert.coins`. `act` begins in the restaurant, makes the same choices each time,
-- answers questions by `expert.answerIfAsked`, and returns the price that the player has read. During the rehearsal it is
-- first tried with nothing and with one unit less than the price: it must cost nothing then, and the player is told why.
-- With exactly the price it must work and leave nothing.
function expert.pay(currency, act)
  if not isRehearsing then return act() end
  local function owned() return currency.count(UserBean.own().gameData) end
  local function try(count)
    steps.onBothSides(function(data) currency.set(data, count) end)
    hasTooLittle = false
    local price = act()
    wait(1)
    expect(home.go(), "there is a way home after a deed that costs " .. price)
    local paid = count - owned()
    if price <= count then
      expect(paid == price, ("%d are taken for the price of %d"):format(paid, price))
    else
      expect(paid == 0 and hasTooLittle, ("somebody with %d instead of %d pays %d, and is %stold that this is too little")
        :format(count, price, paid, hasTooLittle and "" or "not "))
    end
    return price, price <= count
  end
  local before = owned()
  isCounting = true
  local price, isPaid = try(0)
  for missing = 1, 0, -1 do
    if not isPaid then price, isPaid = try(price - missing) end  -- meanwhile hurrying can have become cheaper
  end
  isCounting = false
  steps.onBothSides(function(data) currency.set(data, before) end)
end

-- Returns the price that a button with a currency shows; without a button, the one in the question on the screen.
function expert.priceOn(button)
  if button then return tonumber(button.label_Price:text()) end
  return tonumber(UIHelp.getNofityContainsType(Tip).tipLoop.text:match("x(%d+)"))
end

-- ---- deeds

local timesDone = {}

-- Does a deed. Returns whether that was possible, and what has interrupted it.
local function try(deed)
  local name, act = table.unpack(deed)
  local isDone, reason = pcall(act)
  if reason == NOT_NOW then return false end
  timesDone[deed] = (timesDone[deed] or 0) + 1
  print("expert: " .. name .. (isDone and "" or ", but " .. tostring(reason)))
  return true, not isDone and name .. ": " .. tostring(reason)
end

-- Does each deed once without disturbances, so that a mistake in a deed is noticed.
local function rehearse(deeds)
  isRehearsing = true
  for _, deed in ipairs(deeds) do
    local wasPossible, problem = try(deed)
    if not wasPossible then print("expert: can't yet: " .. deed[1]) end
    expect(not problem, problem)
    home.go()
  end
  isRehearsing = false
end

local function topDialog()
  local top
  for _, dialog in ipairs(UIHelp.getNotifyArray()) do
    if not dialog.isPassing and dialog.node:activeInScene() then top = dialog end
  end
  return top
end

-- Touches the topmost dialog, such as a question, or goes home.
local function touchDialog(dialog)
  if math.random(3) == 1 then return home.go() end
  local path = dialog.node:path()
  cat.tapOneOf(function(target) return target.path:sub(1, #path) == path end)
end

-- Orders the deeds at random; those that were done least are likely to be first.
local function byCuriosity(deeds)
  local ordered, boredom = { table.unpack(deeds) }, {}
  for _, deed in ipairs(deeds) do boredom[deed] = (timesDone[deed] or 0) * math.random() + math.random() end
  table.sort(ordered, function(one, other) return boredom[one] < boredom[other] end)
  return ordered
end

-- Does a random deed if only the restaurant is on the screen.
local function act(deeds)
  if topDialog() then return touchDialog(topDialog()) end
  local obstacle = home.obstacle()
  if obstacle and obstacle ~= "a lost link" then return home.go() end
  if MapLayer.own().twocengflag then tap("Right/loft") end
  for _, deed in ipairs(byCuriosity(deeds)) do
    if try(deed) or home.obstacle() then return end
  end
end

-- While the player only watches, nothing may pile up, such as an effect that starts anew in each tick. For a while the
-- number of things can grow by the guests who come in.
local function expectNothingPilesUp()
  for _ = 1, 6 do
    local before = thingsBeside(find("GameUI/HeadIcon"))
    wait(10)
    if thingsBeside(find("GameUI/HeadIcon")) - before < 100 then return end
  end
  expect(false, "nodes and components pile up for a minute in which nobody touches the screen")
end

-- `prepare` changes the player's record so that everything can be afforded. Each deed has a name and a function.
function expert.play(prepare, deeds)
  cat.wake()
  steps.onBothSides(prepare)
  rehearse(deeds)
  for _ = 1, ROUNDS do
    wait(8)  -- late replies would set back what `prepare` changes
    steps.onBothSides(prepare)
    cat.playAt({ "the restaurant", function() end }, ACTIONS, function() act(deeds) end)
    for _, fault in ipairs(figures.lastingFaults()) do expect(false, fault) end
    expectNothingPilesUp()
  end
end

return expert
