-- options: --player settled
-- Whatever takes a cook from her stove, game and server agree afterwards on her place, and she stands there.
local steps, fingers, arranging, visits = require("steps"), require("fingers"), require("arranging"), require("visits")
local errands, staff, figures = require("errands"), require("staff"), require("figures")
fingers.keepRoomStill()
steps.keepGuestsAway()
local user, S = steps.waitForRoom(), UserStaff
local function map() return MapLayer.own() end
local cook, heir = map():getChuFangXian(0).chufangdechushi.ppbean, staff.doing(S.TYPE_WAITER)
steps.onBothSides(function(data) data:getStaff(cook:getUid()).favorability = 100 end)

local function stoveOf(girl) return map():getJiaJu(girl.bean.furnitureUid) end
local function turn()
  local wasCat = map():getMao(cook:getUid())
  map():bian(cook)
  waitFor(function() return (map():getMao(cook:getUid()) == nil) == (wasCat ~= nil) end)
end
local function putToWork(girl, job, stove)
  NetSender.sendChangeStaffWorkTypeOne(girl:getUid(), job, stove, false, false, function() map():zhuanhang(girl, job) end)
  waitFor(function() return girl:getWorkType() == job and girl.bean.furnitureUid == stove end)
end
local function expectAtWork(job, after)
  local faults = figures.lastingFaults()
  expect(#faults == 0, after .. ": " .. table.concat(faults, "; "))
  expect(cook:getWorkType() == job, after .. ": the cook's work is " .. cook:getWorkType())
  agree()
end

-- ---- a stove without a cook suggests a girl who could cook there
local idle
for _, piece in ipairs(map().jjlist) do
  if piece.bigkind == JiaJu.JJK_CHUFANG and not piece.chufangdechushi then idle = piece end
end
local tired, asCat, ready = table.unpack(user:getStaffList(S.TYPE_STAFFROOM))
local function setForm(form) steps.onBothSides(function(data) data:getStaff(asCat:getUid()).form = form end) end
steps.onBothSides(function(data) data:getStaff(tired:getUid()).energy = 0 end)
setForm(S.FORM_CAT)
local function whoIsShown()
  fingers.tap(idle.paopaintnode.node)
  waitFor(function() return StaffInteface.instance and StaffInteface.instance.seleStaff end)
  wait(0.5)
  local shown = StaffInteface.instance.seleStaff
  back()
  wait(0.5)
  return shown
end
local shown = whoIsShown()
expect(shown == ready, shown:getName() .. " is suggested for the stove, but cooks already or can't")
setForm(S.FORM_PERSON)
function GameData:getMaxWorkStaffSum() return 0 end
shown = whoIsShown()
GameData.getMaxWorkStaffSum = nil
expect(shown:getWorkType() == S.TYPE_WAITER,
  shown:getName() .. " is suggested for the stove, but there is no room for another girl at work")

-- ---- the cook is a cat, and somebody else gets her stove
local place = cook.bean.furnitureUid
turn()
putToWork(heir, S.TYPE_COOK, place)
turn()
expectAtWork(S.TYPE_COOK, "the cat turned back into a girl")
expect(cook.bean.furnitureUid ~= place, "the cook gets another stove than the one that was given away")

-- ---- the cook is offered at a neighbour's counter, and called back
local counter = visits.go(20):getOneWaiMai()
fingers.tap(counter.dagongpaopaintnode.node)
errands.pick(function(girl) return girl == cook end)
steps.answerQuestion("打断其当前状态", "是")
fingers.tap(counter.dagongpaopaintnode.node)
steps.answerQuestion("取消打工申请", "是")
visits.goHome()
expectAtWork(S.TYPE_COOK, "the cook called back")

-- ---- the cook's stove is put away, and another one is moved to its place
local function rearrange(change)
  arranging.begin()
  change()
  arranging.leave(true)
  arranging.waitUntilOver()
end
local function hold(piece) map().jjconfignode:setJJ(piece, false, true, true) wait(0.5) end
local function putAway(piece)
  hold(piece)
  arranging.press("del")
  wait(0.3)
end
rearrange(function()
  local stove = stoveOf(cook)
  putAway(stove)
  hold(stoveOf(heir))
  arranging.dragTo(stove.cellx, stove.celly)
  arranging.press("gou")
end)
expectAtWork(S.TYPE_COOK, "the cook moved to another stove")

-- ---- her stove is in the player's hand when a late reply makes somebody else a cook
arranging.begin()
hold(stoveOf(cook))
map():getFuWuYuan(heir):gaihang(S.TYPE_COOK)
arranging.press("gou")
tap("FixUp/back")
arranging.waitUntilOver()
expectAtWork(S.TYPE_COOK, "the stove held and put back")

-- ---- while the cook is a cat, the last free stove is put away
turn()
rearrange(function()
  for _, piece in ipairs(map().jjlist) do
    if piece.bigkind == JiaJu.JJK_CHUFANG and not piece.chufangdechushi then putAway(piece) end
  end
end)
turn()
expectAtWork(S.TYPE_WAITER, "the cook without a stove")

-- ---- the result of a cook's research stays on its stove, even if she has moved to another one, which is put away
local research, desk = user.gameData.dishUpgradeSequenceList[1], heir.bean.furnitureUid
putToWork(heir, S.TYPE_WAITER, -1)
putToWork(user:getStaff(research.staffUid), S.TYPE_COOK, desk)
rearrange(function() putAway(map():getJiaJu(desk)) end)
agree()
expect(#server.dataOf().dishUpgradeSequenceList == 1, "the server still has the finished research")
rearrange(function()
  putAway(map():getJiaJu(research.kitchenUid))
  steps.answer(true)
end)
expect(#server.dataOf().dishUpgradeSequenceList == 0, "putting away its stove ends the research")
