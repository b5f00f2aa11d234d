-- options: --player settled
-- The server throws the player out while a reward is being revealed, or before a new level was shown. The next login
-- shows it.
local steps, draws = require("steps"), require("draws")
steps.keepGuestsAway()
steps.waitForRoom()

local function summon()
  draws.setPrizes("36_12_1")
  MonitorJumper.jump_ToID(20)
  tap(draws.CRYSTALS .. "Free/Free")
  waitFor("RecuritAnimation")
  return RewardBean.getItemName(Statics.TYPE_STAFF, 12)
end

local function turnWheel()
  NetSender.showRollWheelDialog(true)
  tap("RollReward/But")
  local wheel = find("RollReward/RollReward"):get(RollRewardInteface)
  waitFor(function() return wheel.rolling end)
  return wheel.rewards[1]:getItemName()
end

local function combinePieces()
  UIHelp.showMagicDialog()
  wait(0.5)
  tap("Panel_Convert/tap1")
  local circle = MagicDialogInteface.getInstance().panelCombin
  steps.tapNode(circle.but_add.node)
  steps.tapNode(circle.but_Combin.node)
  waitFor(function() return circle.rewardBean end)
  return circle.rewardBean:getItemName()
end

local function goOnDate()
  local room = require("room").enter(UserBean.own():getStaff(1), 0)
  tap("wumenunode/Pages/Nurture")
  wait(0.3)
  tap("wuyangnode/Right/Date")
  wait(0.6)
  local scene, TOWN_SQUARE = PomStaffShoppingBranch(), 4
  scene.rewards = RewardBean.decodeList("63_47_2")
  room.wujuqingnode:startjq({ scene }, TOWN_SQUARE)
  return scene.rewards[1]:getItemName()
end

steps.onBothSides(function(data)
  local pieces = StorageItem()
  pieces.type, pieces.id, pieces.sum = Statics.TYPE_STAFF_PIECE, 2, 9
  data.storageBlock:addItem(pieces)
  for _, girl in ipairs(data.staffList) do girl.star = 5 end
end)
local function throwOut()
  server.tell(PlayerOfflineResponse())
  waitFor("Cover/Start")
  steps.waitForRoom()
end
for _, reveal in ipairs({ summon, turnWheel, combinePieces, goOnDate }) do
  local prize = reveal()
  wait(0.2)
  throwOut()
  waitFor("Reward")
  local told = find("Reward/Reward"):get(UIRewardInteface).reward[1]:getItemName()
  expect(told == prize, "the next login shows the prize " .. prize .. ", not " .. told)
  steps.takeReward()
end

local level = steps.addLevelOnServer()
MonitorJumper.jump_ToID(20)
NetSender.sendCommonInfo()
waitFor(function() return UserBean.own():getRestaurantLevel() == level end)
wait(1)
throwOut()
waitFor("LevelUp/LevelUp")
