-- Follows neighbours, and visits one after the other while a task asks for it.
local steps = require("steps")
local hand, wants, friends, visits = require("hand"), require("wants"), require("friends"), require("visits")
local visiting = {}
local NEIGHBOURS, turn = 3, 0

local function followSome(user)
  friends.turnTo("recommended")
  while #user.follow < NEIGHBOURS do
    hand.press(steps.row(friends.grid(), function() return true end))
    hand.press("FriendHandleDialog/CancelFans")
    hand.press("FriendGroupDialog/Group1")
    wait(1)
  end
  friends.turnTo("follows")
end

local function help()
  local stove = visits.stoveToHelp()
  if not stove then return end
  hand.touch(stove.shejiaopaopaintnode.node)
  wait(5)
  require("chore_runner").closeDialogs()
end

local function giveFlower()
  hand.press("Right_Faction/flower")
  hand.press(hand.dialog(GiveFlowerInterface).grid:getTransList()[1].but_yellow)
  steps.close("GiveFlower")
end

local function offerWork(map)
  local counter = map:getOneWaiMai()
  if not counter or counter.dagongsta ~= 0 then return end
  hand.press("Right_Faction/work")
  wait(2)
  hand.touch(counter.dagongpaopaintnode.node)
  hand.press(steps.row(hand.dialog(StaffListGiven).grid, function(entry) return entry.bean:getWorkType() ~= UserStaff.TYPE_COOK end))
  hand.agreeIfAsked()
end

function visiting.goRound()
  local user = UserBean.own()
  if not wants.any(wants.VISIT, wants.FLOWER, wants.LIKE, wants.WORK) then return end
  hand.open("Normal/friend")
  hand.dialog(FriendInterface)
  followSome(user)
  turn = turn % NEIGHBOURS + 1
  hand.press(steps.row(friends.grid(), function(entry) return entry.userInfoBean == user.follow[turn] end))
  hand.press("FriendHandleDialog/Visit")
  local map = visits.waitForDoors()
  help()
  hand.press("TopPk/Za")
  if wants.any(wants.FLOWER) then giveFlower() end
  if wants.any(wants.WORK) then offerWork(map) end
end

return visiting
