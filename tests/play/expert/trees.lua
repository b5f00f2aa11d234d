-- options: --player settled
-- Cares for the wish tree, the diamond tree and the feeding box, at home and on visits. Neighbours do the same in the
-- player's restaurant meanwhile, also while a page is open.
local expert, steps, visits, midnight = require("expert"), require("steps"), require("visits"), require("midnight")
local monkey, fingers, lists = require("monkey"), require("fingers"), require("lists")
local any, answerIfAsked = expert.any, expert.answerIfAsked
local NEIGHBOURS = { 11, 12, 13, 14 }  -- few, so that a day's limits are met often
local DEW, FISH, BOX = expert.item(Statics.TYPE_MIC, 124), expert.item(Statics.TYPE_CONSUMABLE, 125), 18

local function block() return UserBean.own().gameData.baseBlock end
local function me() return UserBean.own():getUserId() end
local function dialog(class)
  waitFor(function() return UIHelp.getNofityContainsType(class) end)
  wait(0.6)
  return UIHelp.getNofityContainsType(class)
end

-- ---- what neighbours do

local function wish() return any(server.dataOf(me()).baseBlock.wishTree.treeItems) end

local neighbours = {
  function() return X11513Request, { friendId = me() } end,
  function() return X11514Request, { friendId = me(), treeIndex = wish().itemIndex } end,
  function() return X11521Request, { friendId = me(), sum = 1 } end,
  function() return GetFriendMonthCardRewardRequest, { friendId = me() } end,
}

local function neighbourActs()
  local neighbour, class, fields = any(NEIGHBOURS), any(neighbours)()
  print(("expert: neighbour %d sends %s: %d"):format(neighbour, class, expert.askAs(neighbour, class, fields).code))
end

-- Call this between a look at a page and the tap.
local function hesitate()
  if not expert.isRehearsing() and not monkey.isHosted and math.random(3) == 1 then neighbourActs() end
  midnight.mayPass()
end

-- ---- the wish tree

local function openWishes()
  NetSender.sendGetWishTree(function() UIHelp.showWishTreeInterface() end)
  return dialog(WishTreeInterface).grid:getTransList()
end

-- Presses this part of a slot that shows it.
local function pressAtWish(part)
  local slot = any(openWishes(), function(one) return one[part]:activeInScene() end)
  hesitate()
  steps.tapNode(slot[part]:children()[1] or slot[part])
end

-- How many wishes wait to be picked, according to the server.
local function fullWishes()
  if monkey.isHosted then return 0 end
  local wishes = server.dataOf(me()).baseBlock.wishTree.treeItems
  return #lists.where(wishes, function(one) return one.nowWish >= one.needWish end)
end

local function choose(part)
  return function()
    pressAtWish(part)
    local choice = dialog(WishTreeSelectInterface)
    tap("IconGroup/item" .. math.random(0, 5))
    wait(0.3)
    local row = any(choice.goodGrid:getTransList(), function(one) return one.wishbut:activeInScene() end)
    hesitate()
    local count = fullWishes()
    steps.tapNode(row.wishbut)
    answerIfAsked()
    expect(fullWishes() >= count, "a wish that a friend has just fulfilled isn't replaced")
  end
end

-- ---- the diamond tree

local function harvest()
  local tree = any({ fingers.piece(JiaJu.JJK_TREE) }, function(one) return one.paovisible end)
  hesitate()
  fingers.tap(tree.paopaintnode.node)
end

local function takeBonus()
  NetSender.sendMonthCardSta(function() UIHelp.showTreeDialog() end)
  local button = dialog(TreeDialog).but
  hesitate()
  steps.tapNode(button.node)
end

-- ---- the feeding box

local function placeBox()
  any({ block().catBox }, function(box) return box.resId < 0 end)
  NetSender.sendUseFishBox(BOX, function() MapLayer.own():setfishbox(P_Article.datas[BOX + 1].EffectNumber) end)
end

local function openBox()
  any({ block().catBox }, function(box) return box.resId >= 0 end)
  NetSender.sendGetFishBox(function(log) UIHelp.showFishBox(log) end)
  return dialog(FishBoxInterface)
end

local function pressAtBox(part)
  return function()
    local window = openBox()
    hesitate()
    steps.tapNode(part == "but" and window.but.node or window[part])
    answerIfAsked()
  end
end

-- ---- on visits

local function anyHost() return monkey.isHosted and expert.otherPlayer() or any(NEIGHBOURS) end

local function visit(hostId)
  visits.go(hostId)
  if not UserBean.own():isMyFolloww(visits.host():getUserId()) then NetSender.sendFollow(visits.host(), nil) end
  wait(1)
  return visits.host()
end

local function blessAndHarvest()
  local host = visit(anyHost())
  for _, piece in ipairs { fingers.piece(JiaJu.JJK_TREE) or false, fingers.piece(JiaJu.JJK_WISHTREE) or false } do
    if piece and piece.shejiaopaovisible then fingers.tap(piece.shejiaopaopaintnode.node) end
    midnight.mayPass()
  end
  MapLayer.getInstance():fishboxfish()
  answerIfAsked()
  print("expert: has been at " .. host:getUserId())
end

local boughtCrystals = {
  count = function(data) return data.userData.bought_crystals end,
  set = function(data, count) data.userData.bought_crystals = count end,
}

local function fulfilWish()
  local host = anyHost()
  expert.pay(boughtCrystals, function()
    visit(host)
    UIHelp.showWishTreeInterfaceFriend()
    local row = any(dialog(WishTreeInterfaceFriend).grid:getTransList(), function(one) return one.songbut:active() end)
    local price = tonumber(row.zuanlabel:text())
    steps.tapNode(row.songbut)
    local button = dialog(WishTreeHelpDialog).songbut
    midnight.mayPass()
    steps.tapNode(button)
    return price
  end)
end

-- ---- playing

for _, field in ipairs { "baseBlock.wishDaily", "baseBlock.feedUser", "monthCardCD", "reapFriend" } do
  table.insert(expert.sameFields, field)
end
local LEVELS = { 395, 895, 1595, 2495, 2600 }  -- wish points, mostly just below the next level
local round = 0

local function prepareNeighbours()
  for _, neighbour in ipairs(NEIGHBOURS) do
    expert.askAs(neighbour, FollowRequest, { friendId = me() })
    server.change(neighbour, function(data)
      FISH.set(data, 50)
      boughtCrystals.set(data, 5000)
    end)
  end
end

expert.play(function(data)
  if data == UserBean.own().gameData then
    round = round + 1
    if not monkey.isHosted then prepareNeighbours() end
  end
  local tree = data.baseBlock.wishTree
  tree.exp, tree.level = LEVELS[round % 5 + 1], math.min(round % 5 + 1, 5)
  data.baseBlock.selfMonthCard.heapReapTimes = 95
  data.userData.vip_exp = 4000
  boughtCrystals.set(data, 5000)
  DEW.set(data, 60)
  FISH.set(data, round % 2 * 40 + 2)
  expert.item(Statics.TYPE_CATBOX, BOX).set(data, 3)
end, {
  { "makes a wish", choose("addnode") },
  { "makes another wish", choose("huanbut") },
  { "waters a wish", function() pressAtWish("jiaobutgen") end },
  { "picks a wish", function() pressAtWish("lingbutgen") end },
  { "harvests the diamond tree", harvest },
  { "takes the bonus of the diamond tree", takeBonus },
  { "places a feeding box", placeBox },
  { "feeds friends back, or no longer", pressAtBox("obj_Ad") },
  { "takes the box away", pressAtBox("but") },
  { "helps on a visit", blessAndHarvest },
  { "fulfils a friend's wish", fulfilWish },
  { "sees neighbours help", neighbourActs },
  { "sleeps until something ends", midnight.sleep },
})
