-- options: --lessons on
-- From the very first start to the farewell. The player follows the hand, each time after a swipe there and a tap
-- beside it.
local steps, lessons = require("steps"), require("lessons")
steps.acceptFirstDialogs()
steps.openLogin()
tap("Login/Label_VisitLogin")
lessons.waitForLesson()
local layer = ScriptManager.current

lessons.followUntil(function() return layer.mhbutkind == 20 end)
expect(#layer.mhlist == 5, "the comic waits for a tap when its page has five pictures")
shot("comic.png")
lessons.followUntil(function() return find("Naming") end)
expect(not layer.manhuaban.node:active(), "the comic is closed before the player is asked for a name")
tap("Naming/Field/Input")
type("小满")
expect(layer.shurukuang:text() == "小满", "a typed name replaces the one that the game has offered")
for name, complaint in pairs({ ["  "] = "姓名不能为空", ["[ff0000]"] = "名字不能为纯颜色值", ["官方客服"] = "姓名不合法" }) do
  steps.fill("Naming/Field/Input", name)
  tap("Naming/Confirm")
  steps.waitForToast(complaint)
end
local offered = "抹茶大福"
layer:offerName(offered)
server.change(104, function(data) data.userData.nick_name = offered end)
tap("Naming/Confirm")
steps.waitForToast("镇上已经有人叫这个名字了，换一个吧。")
expect(layer.shurukuang:text() ~= offered, "another name is offered if somebody has the first one")
steps.fill("Naming/Field/Input", "星栗镇的新店长啊")
expect(layer.shurukuang:text() == "星栗镇的新店长", "the name has at most seven characters")
tap("Gender/Boy")
wait(3)
shot("name.png")
lessons.followUntil(function()
  return layer.shurukuangroot:activeInScene() and layer.shurukuanglabel:text() == "请输入店铺名"
end)
steps.fill("Naming/Field/Input", "  ")
tap("Naming/Confirm")
steps.waitForToast("店名不能为空")
steps.fill("Naming/Field/Input", "绒铃餐厅")

-- The link breaks during a lesson for so long that the player is asked whether to wait. Meanwhile a neighbour begins to
-- follow.
local function losesLinkForLong()
  server.delay(12)
  server.cutLink()
  local request = FollowRequest()
  request.friendId = UserBean.own():getUserId()
  server.answerAs(21, request)
  waitFor("otherroot/Tip/Tip", 30)
  lessons.nextAction()()
  wait(1)
  expect(layer.otbut:activeInScene(), "the tap goes to the question about the broken link, and the lesson waits")
  back() -- the player goes on waiting
  server.delay(0)
  waitFor(function() return not NetSender.isReLogining end, 30)
  wait(1)
end

expectError("the link was cut")
local shown, practice, hasSlid = {}, nil, false
lessons.followUntil(lessons.isOver, function(tip)
  if not shown[Teaching.teachstep] then shot("step_" .. Teaching.teachstep .. ".png") end
  shown[Teaching.teachstep] = true
  practice = UserBean.own():getCoins() .. " " .. UserBean.own():getCrystals()
  if tip:find("就要这张") then losesLinkForLong() end
  if tip:find("就去结账") then -- just before the question whether to save
    lessons.nextAction()()
    tap("Skip")
    steps.answer(false)
  end
  -- Has no effect, as the purchase in the tutorial isn't sent to the server.
  if tip:find("食材商店里") then server.loseLink() end
  if tip:find("面粉到手") then
    server.cutLink()
    waitFor(function() return NetSender.isReLogining end)
  end
  if tip:find("绿色的勾") and not hasSlid then
    hasSlid = true
    shot("placing.png")
    dragAt(0, 20, 160, 90)
    wait(0.5)
    expect(layer.tslabel:text():find("手指着的地方"), "the tip says that a piece which has slid has to go back")
    dragAt(160, 110, -160, -90)
    wait(0.5)
  end
  if tip:find("领取奖励") then shot("first_task.png") end
  if tip:find("这是人气") then shot("popularity.png") end
  if tip:find("任务完成") then
    local paper = layer.tslabel.node:parent()
    local place = paper:worldPosition()
    wait(3)
    expect(not find("TaskNotify") and paper:worldPosition().x == place.x,
      "the tip stays in its place, and no notice of a task covers it")
  end
  if tip:find("保存现在") then -- another question is already open
    tap("Skip")
    server.cutLink()
    waitFor(function() return NetSender.isReLogining end)
    waitFor(function() return not NetSender.isReLogining end)
    steps.answer(false)
    expect(Teaching.teachflag, "the tutorial goes on after the player has declined to skip it")
  end
  if tip:find("客人只买这里的") then -- the guest of this lesson hasn't come yet
    tap("Skip")
    wait(20)
    back()
    wait(1)
    expect(Teaching.teachflag and not find("otherroot/Tip"), "the back key answers the question about skipping with no")
  end
  if not layer.otbut:activeInScene() then return end
  if not layer.areapressstate then lessons.swipe() end -- else its press is enough
  tapAt(0, AdaptiveUI.UIScreenHeight / 2 - 10)
  wait(0.5) -- or the next tap would count as part of a double tap
  if tip:find("草莓蛋糕") then
    local corner, size = layer.otbut:position(), layer.otbut:get(Collider).size
    tapAt(corner.x + size.x / 2, corner.y + size.y) -- this point is just outside of the marked place
    wait(0.1)
  end
  expect(layer.otbut:activeInScene(), "a tap beside the marked place does nothing: " .. tip)
end)
lessons.expectTutorialDone()
expect(#UserBean.own().newFans == 1, "the player's first fan is announced")
local mine = server.dataOf().userData
expect(mine.nick_name == "星栗镇的新店长" and mine.gender == 0 and mine.cafe_name == "绒铃餐厅",
  "the server has stored both names")
local purse = UserBean.own():getCoins() .. " " .. UserBean.own():getCrystals()
expect(purse == practice,
  "coins and crystals are the same at the end of the tutorial, but before they were " .. practice .. " and now "
  .. purse)
for _, piece in ipairs(UserBean.own().gameData.storageFurnitureList) do
  local same = UserBean.own().gameData:getStorageFurnitureList(piece.type, piece.id):size()
  local listed = UserBean.own():getFurnitureSumShop(piece.type, piece.id)
  expect(listed == same, "the shop counts the player's pieces: " .. listed .. " instead of " .. same)
end
local unlike = ""
for _ = 1, 20 do
  unlike = unlikeFields(UserBean.own().gameData)
  if unlike == "" then break end
  wait(0.5)
end
expect(unlike == "", "after the tutorial the whole record is the same on the server: " .. unlike:match("[^\n]*"))
shot("end.png")

-- ---- the guide has spoken of old furniture in the warehouse

tap("TeachTip/Close")
tap("CheckIn/CloseButton")
wait(1)
tap("Normal/management")
wait(1)
tap("Manager/Store")
waitFor("Store")
wait(0.5)
expect(find("GridList/StoreGoodItem"), "the warehouse opens at a list with furniture")
tap("Store/ContentGroup/IconGroup/item2")
wait(0.5)
expect(find("GridList/StoreGoodItem"), "the decorations open at a list with furniture, too")
tap("Store/ContentGroup/TopTable/item0")
wait(0.5)
shot("empty_list.png")
tap("ContentGroup/FillList")
wait(0.5)
expect(find("GridList/StoreGoodItem"), "the button on an empty list leads to one with furniture")
