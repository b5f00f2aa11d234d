-- options: --player settled
-- Cooks and researches, and meanwhile gives the cooks other work and moves their stoves.
local expert, fingers, arranging = require("expert"), require("fingers"), require("arranging")
local any = expert.any

local function stove(suits) return any(MapLayer.own():getChuFangList(), suits) end
local function isFree(one) return one.chufangdechushi and not one.nowevent end
local function isBusy(one) return one.task end
local function isRunning(one) return one.task and one.nowevent and one.nowevent.runsta == CTEvent.jobRunning end

-- Only two dishes, so that the same one is often at two stoves. They take an hour, so that much can happen meanwhile.
local function dish(suits)
  return any({ UserBean.own():getDish(25), UserBean.own():getDish(26) }, suits)
end
local function isReadyForStar(one) return one:couldUpgrade() and one:getMenu():isExpFull() end

local function cookEverywhere()
  stove(isFree)
  for _, one in ipairs(MapLayer.own():getChuFangList()) do
    if isFree(one) then MapLayer.own():zuocai(one, dish()) end
  end
end

local HOURGLASS = expert.item(Statics.TYPE_CONSUMABLE, 47)

local function hurry()
  local one = stove(isRunning)
  local isCooking = UserBean.own().gameData:getCookingSequenceByKitchen(one.jjbean.uid)
  expert.pay(isCooking and HOURGLASS or expert.crystals, function()
    MapLayer.own():jiasucook(one)
    local price = expert.priceOn()
    expert.answerIfAsked()
    return price
  end, 1)
end

local function tapBubble()
  local one = stove(function(one) return one.paovisible or one.zuocaishejiaopaovisible end)
  fingers.tap((one.paovisible and one.paopaintnode or one.zuocaishejiaopaopaintnode).node)
end

-- A neighbour sets the heat, which adds portions.
local function receiveHelp()
  local batch = any(UserBean.own().gameData.cookSequenceList)
  expert.askAs(expert.otherPlayer(), X10909Request, { friendUserId = UserBean.own():getUserId(), seqUid = batch.uid })
end

local function busyCook() return stove(isBusy).chufangdechushi.ppbean end
local function otherGirl()
  return any(UserBean.own():getStaffList(), function(girl) return girl:getWorkType() ~= UserStaff.TYPE_COOK end)
end

-- ---- rearranging

local function rearrange(change)
  MonitorJumper.jumpByMonitor(200, true, nil)
  waitFor("FixUp/back")
  wait(1)
  change()
  expert.answerIfAsked()
  tap("FixUp/back")
  expert.answerIfAsked()
end

local function moveStove()
  local one, button = stove(isBusy), any({ "fx", "del" })
  rearrange(function()
    arranging.take(one)
    arranging.press(button)
  end)
end

local function putStoveUp()
  local piece = any(UserBean.own().gameData.storageFurnitureList, function(one)
    return one.type == Statics.TYPE_KITCHEN and one.useType == StorageFurniture.NOT_IN_USE
  end)
  rearrange(function()
    MapLayer.own():addjiajufromstore(piece.type, piece.id, -1, -1, 0, true, true)
    arranging.press("gou")
  end)
end

expert.play(function(record)
  for _, girl in ipairs(record.staffList) do girl.freeCook = 300 end
  HOURGLASS.set(record, 900)
  for _, one in ipairs(record.menuList) do one.unlocked, one.star, one.exp = true, 1, one:getExpLimit() end
end, {
  { "researches", function() MapLayer.own():yanfa(stove(isFree), dish(isReadyForStar)) end },
  { "cooks at all free stoves", cookEverywhere },
  { "hurries a stove", hurry },
  { "throws a dish away", function() MapLayer.own():qicai(stove(isBusy)) end },
  { "taps a bubble", tapBubble },
  { "is helped by a neighbour", receiveHelp },
  { "hires a cook", function() expert.giveJob(otherGirl(), "Job_Cook0") end },
  { "gives a busy cook other work", function() expert.giveJob(busyCook(), any({ "Job_Server1", "Job_Rest3" })) end },
  { "turns a busy cook into a cat", function() MapLayer.own():bian(busyCook()) end },
  { "turns a stove or puts it away", moveStove },
  { "puts a stove up", putStoveUp },
})
