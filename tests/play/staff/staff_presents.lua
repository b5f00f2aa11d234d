-- options: --player rich
-- Presents, a commission that a girl offers, and the long list of a player with fifty girls.
local steps, fingers, staff = require("steps"), require("fingers"), require("staff")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local screen = staff.open()

-- ---- the list reuses its cells: none may show the selected girl in another one's place
local first = screen.seleStaff
for _ = 1, 3 do dragAt(310, -380, 0, 550) end
wait(2)
StaffInteface.refreshShowStaff()
for place, girl in ipairs(screen:listedGirls()) do
  expect(not staff.cell(place) or staff.cell(place).bean == girl, "is shown with its own girl: cell " .. place)
end
expect(screen.seleStaff == first, "the selected girl stays selected while the list is scrolled")
expect(not staff.cell(1), "the selected girl's cell is scrolled out of view")
tap("StaffLimit/Add")
steps.waitForToast("超越了上限值")

-- ---- 芋圆 likes roses (20 points), and bears a little less (15)
local taro = user:getStaffListById(1, true)[2]
local function fondness() return math.floor(user:getStaff(1):getFavorablityPoint()) end
local function present(place) return GiftListInteface.getInstance().uiGrid:getTransList()[place].node end
steps.onBothSides(function(data) data:getGift(1).sum = 1 end)
staff.choose(taro)
local before = fondness()
tap("StaffFaction/Gift")
wait(2)
shot("presents.png")
steps.tapNode(present(1))
steps.answerQuestion("玫瑰花束", "否")
steps.tapNode(present(1))
tap("UserProtocol")
steps.answerQuestion("玫瑰花束", "是")
expect(fondness() == before + 30 and textOf("effect_Gift/effect/Label") == "x30",
  "a liked present counts half as much again, also for girls of the same kind")
shot("given.png", "effect_Gift")
steps.tapTwice(present(2):find("UIDovPlayer(Clone)"), 0.45)
wait(1)
expect(fondness() == before + 45 and not find("effect_Gift"),
  "after the tick the question isn't asked again today, and a quick tap after the last piece gives no other present")
expect(#GiftListInteface.getInstance().uiGrid:getDataList() == 7, "a present that is used up isn't listed any more")

-- The next presents move up, also at places that the finger hasn't touched yet.
local listed = GiftListInteface.getInstance().uiGrid:getDataList()
local lastOne, movesUp = listed[1].bean.id, user.gameData:getGift(listed[3].bean.id)
steps.onBothSides(function(data) data:getGift(lastOne).sum = 1 end)
local left = movesUp.sum
for _, at in ipairs { present(1):worldPosition(), present(2):worldPosition() } do
  tapAt(at.x, at.y)
  wait(0.4)
end
wait(1)
expect(#listed == 6 and movesUp.sum == left, "a quick tap on the next place doesn't give the present that has moved there")

-- Taps before the reply do nothing, nor do they delay the next present.
local given = 0
function NetSender.sendSendGife2(...)
  given = given + 1
  return NetSender.original.sendSendGife2(...)
end
server.delay(1)
tapOn(present(1))
wait(0.7)
tapOn(present(1))
waitFor(function() return not UILoading.getInstance() end)
server.delay(0)
wait(0.3)
tapOn(present(1))
wait(1)
expect(given == 2, "the first tap after the reply gives the second present, not the one before it: " .. given)

server.refuseNext(SendGiftRequest, 1)
steps.tapNode(present(1))
steps.waitForToast("没有从自己的店里找到该店员，借来的店员不能贿赂哦~")
expectError("the link was cut")
server.cutAt(SendGiftRequest)
steps.tapNode(present(1))
wait(20)
agree()
UIHelp.removeAllNotification(true)

-- ---- on the map the list closes after each present
local waitress = fingers.girl(People.PPK_FUWUYUAN)
fingers.tap(waitress.node, 90)
-- The tap may have selected another girl, who stood in front of this one.
for _, person in ipairs(MapLayer.getInstance().pplist) do
  if person.selectflag then waitress = person end
end
tap("StaffInfo/Gift")
wait(0.5)
steps.tapNode(present(1))
wait(0.7)
expect(not find("GiftList") and waitress.node:find("effect_Gift(Clone)"),
  "the list closes, and hearts rise above the girl")
shot("on_the_map.png")
wait(2)

-- ---- a commission
local commission = PomTaskStaff()
commission.staffId = 1
for _, words in ipairs { "陪[#1]做3份甜品", "招待20位客人" } do
  local row, task = Task_StaffsBean(), PomTask()
  row.Desc, row.Favor, row.Rewards = words, 10, "1_0_500"
  row:onRead()
  task.templateId = #Task_StaffsDef.datas
  Task_StaffsDef.datas:add(row)
  commission.tasks:add(task)
end
local answers = {}
function NetSender.entrust_Revise(which) answers.accepted = which end
function NetSender.entrust_Refuse(which) answers.refused = which end
UIHelp.showStaffEntrust(commission)
wait(0.5)
tapAt(-700, 0)
back()
wait(0.5)
expect(not find("Tip"), "the back key neither closes the commission's dialog nor asks whether to leave the game")
expect(textOf("StaffEntrustDialog/Content") == "1、陪芋圆做3份甜品\n2、招待20位客人\n", "the parts of the commission are numbered")
expect(textOf("Favor/Label") == "好感度+20", "the reward is the sum of both parts")
shot("commission.png")
steps.press("接受")
expect(answers.accepted == commission and not answers.refused, "the button accepts the commission")
wait(0.5)

-- ---- the simple dialog for choosing a girl
local picked
UIHelp.addPanel(PrefabLoader.getPrefab("Staff/StaffList"), true)
StaffListDialog.getInstance():setCallBackObject(function(girl) picked = girl end)
wait(0.5)
local cell = find("StaffList/ContentGroup/Container/GridList/GridList"):get(GridAdapter):getTransList()[2]
local wanted = cell.bean
steps.tapNode(cell.node)
wait(0.5)
shot("plain_picker.png")
tap("ContentBG/But_Big237")
expect(picked == wanted, "the tapped girl is passed to the callback")
