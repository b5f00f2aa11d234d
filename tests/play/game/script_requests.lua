-- options: --player settled
-- Requests that only scripts send, no screen. Game and server must record the same.
local steps, mailbox = require("steps"), require("mailbox")
require("fingers").keepRoomStill()
local user = steps.waitForRoom()
local data = user.gameData

local function booked(ask, isBooked)
  ask()
  waitFor(isBooked)
  wait(0.3)
  agree()
end

-- ---- the player's own figure
booked(function() NetSender.sendSetManager(user:getNickName(), false, 3, 4, 5, 6) end,
  function() return data.managerSettings and data.managerSettings.hair == 3 end)
local look = server.dataOf().managerSettings
expect(look.inited and look.color == 4 and look.face == 5 and look.dress == 6 and user:getUserData().gender == 1,
  "the server has stored the player's figure as sent")

-- ---- small ones: each request, and what must then be true on both sides
local maid, sofa = user:getStaffList(UserStaff.TYPE_STAFFROOM)[1], nil
for _, piece in ipairs(data.storageFurnitureList) do
  if piece.type == Statics.TYPE_F_SECONDFLOOR and piece.useType == 2 then sofa = piece end
end
local team = PomFightTeam()
team.staffUidList:add(maid:getUid())
local helper = maid:getId()
for _, case in ipairs({
  { function() NetSender.sendChangeAssistant(helper) end, function(own) return own.assisatntId == helper end },
  { function() NetSender.sendFoundSpecialCustomer(2) end, function(own) return own:getSpCustomerRecord(2) end },
  { function() NetSender.sendFightTeam(1, team, nil) end,
    function(own) return own.fightBlock.fightTeamList[2].staffUidList[1] == maid:getUid() end },
  { function() NetSender.sendUseFurniture(sofa, maid, nil) end,
    function(own) return #own.furnitureCds > 0 and own.furnitureCds[#own.furnitureCds].uid == sofa.uid end },
  { function() data.allowOfflineBusiness = false NetSender.sendChangeOfflineRules(false) end,
    function(own) return not own.allowOfflineBusiness end },
  { function() NetSender.sendClearHandle() end, function(own) return #user.beHandleActions.staffActions == 0 end },
}) do
  local ask, holds = table.unpack(case)
  booked(ask, function() return holds(data) and holds(server.dataOf()) end)
end
local hasBooks = false
NetSender.sendGetRevenueRec(function() hasBooks = data:getRevenueRec() ~= nil end)
waitFor(function() return hasBooks end)

-- ---- requests that only read something
local activity = data.taskBlock.actives[1]
for _, case in ipairs({
  { function(hear) NetSender.sendGetRecentVisit(false, nil, hear) end, function(users) return users ~= nil end },
  { function(hear) NetSender.sendGetFriendsTakeoutOrders(20, nil, hear) end,
    function(orders) return #orders > 0 and orders[#orders].place_id == #orders - 1 end },
  { function(hear) NetSender.send_Activity_GetPomActive(activity.uid, hear) end,
    function(active) return active.uid == activity.uid end },
}) do
  local ask, fits = table.unpack(case)
  local answer
  ask(function(told) answer = fits(told) and "fits" or "doesn't fit" end)
  waitFor(function() return answer end)
  expect(answer == "fits", "the reply is passed to the callback, and " .. answer)
end

-- ---- a talent that a girl has got by her awakening
local girl = user:getStaffList()[1]
local HUMS, uid = 4, girl:getUid()
steps.onBothSides(function(own)
  local talent = UserStaffSkill()
  talent.staffUid, talent.templateId, talent.skillLevel = uid, HUMS, 2
  own:getStaff(uid).skills:add(talent)
end)
local talent, songs = girl.bean.skills[#girl.bean.skills], 0
booked(function() NetSender.sendStaffSkill_Use(girl, talent, function(values) songs = values[1] end) end,
  function() return songs ~= 0 end)
expect(songs == 5 and talent.nextCDOverTime > UserBean.getCurrTimeMM(),
  "the talent brings five songs and then has to wait")
local answers = 0
NetSender.sendStaffSkill_Use(girl, talent, function(values) answers = answers + (values and #values > 0 and 100 or 1) end)
waitFor(function() return answers == 1 end)

-- ---- the older kind of training
local BERRY = 5
for _, one in ipairs(user:getStaffList()) do girl = one:getId() == BERRY and one or girl end
uid = girl:getUid()
local function bring(costs)
  local items = {}
  for _, cost in ipairs(costs) do
    items[#items + 1] = StorageItem(cost.type, cost.id, cost.finalSum)
    steps.onBothSides(function(own) own.storageBlock:addItem(StorageItem(cost.type, cost.id, cost.finalSum)) end)
  end
  return items
end
local quality = girl:getQuality()
local items = bring(StaffQualityDef.datas[quality + 1]:getNeedMaterials(girl))
booked(function() NetSender.sendDTAddStaffQuality(girl, items, nil) end,
  function() return girl:getQuality() == quality + 1 and server.dataOf():getStaff(uid).quality == quality + 1 end)

steps.onBothSides(function(own) own:getStaff(uid).favorability, own:getStaff(uid).wakeup = 3000, false end)
items = bring(StaffAwakening.getStaffAwakeBean(BERRY).materialList)
booked(function() NetSender.sendDTWakeupStaff(girl, items, nil) end,
  function() return girl.bean.wakeup and server.dataOf():getStaff(uid).wakeup end)

local speed = girl.bean.speed
booked(function() NetSender.sendDTTrainStaff(girl, DTTrainStaffRequest.TRAIN_RUN) end,
  function() return girl.bean.speed > speed and girl.bean.speed == server.dataOf():getStaff(uid).speed end)

-- ---- a friend's girl sells at the player's take-out counter
mailbox.agreeToWork()
local coins, counter = user:getCoins(), nil
for _, one in ipairs(MapLayer.getInstance().waimailist) do
  if #one.dagongbean > 0 then counter = one.jjbean.id end
end
booked(function() NetSender.sendVendingSell(counter) end,
  function() return user:getCoins() == coins + F_VendingDef.datas[counter + 1].ItemPrice end)
expect(unlikeFields(data) == "", unlikeFields(data))

-- ---- the rating of the restaurant, once a day. A new rating gives more
local level = data:getCafeRateLevel()
local row = RestaurantScoreDef.datas[level + 1]
data.rateReward[level + 1] = false
server.change(user:getUserId(), function(own) own.rateReward[level + 1], own.lastRateCafeTime = false, 0 end)
for _, case in ipairs({ { row.ScoreReward, false }, { row.NomalReward, true } }) do
  local rewards, isShown = table.unpack(case)
  local coins = user:getCoins()
  booked(NetSender.sendCafeContest, function() return user:getCoins() == coins + rewards[1].finalSum end)
  expect(data.rateReward[level + 1] and (find("Reward") ~= nil) == isShown,
    "the first rating pays the reward of a new one, and the next the usual one with a dialog")
  if isShown then steps.takeReward() end
  NetSender.sendCafeContest()
  wait(1)
  expect(user:getCoins() == coins + rewards[1].finalSum, "a second rating on the same day pays nothing")
  steps.jumpDays(24)
end
