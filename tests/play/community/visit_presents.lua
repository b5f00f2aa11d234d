-- options: --player settled --now "2027-03-20 10:00"
-- A gift pack, flowers, a red packet, a loan and goods for an order.
local steps, fingers, visits = require("steps"), require("fingers"), require("visits")
local staff, errands, mailbox = require("staff"), require("errands"), require("mailbox")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local function bought() return user.gameData:getBoughtCrystals() end

-- ---- a gift for a friend who has sent one
mailbox.open()
mailbox.showTab(2)
mailbox.press(Mail.TYPE_SYSTEM_SEND_GIFT_TO_FRIEND, 1)
tap("GiveGift/BottomWord/Give")
steps.waitForToast("选择要赠送的物品")
local pack = GiveGiftInterface.getInstance()
local answered = pack.mail
tap("Grid/Item/but_Add")
wait(2)
shot("picker.png")
local picker = GiveGiftPickDialog.getInstance()
local function add() steps.tapNode(picker.goodGrid:getTransList()[1].node:child("Add")) end
add()
tap("IconGroup/item3")
wait(0.3)
shot("picker_floors.png")
add()
expect(pack.beans[2].type == Statics.TYPE_FLOOR and pack.beans[2].finalSum == 144,
  "the pack gets tiles for the whole room")
tap("IconGroup/item1")
for _ = 3, 8 do add() end
waitFor(function() return not find("GiveGiftPickDialog") end)
expect(#pack.grid:getTransList() == 8 and not find("Grid/Item/but_Add"), "a pack with eight things closes the picker")
steps.tapNode(pack.grid:getTransList()[2]:child("but_Reduce"))
for _ = 1, 4 do steps.tapNode(pack.grid:getTransList()[3]:child("but_Reduce")) end
steps.fill("SearchBox/AccountInput", "谢谢你的奶糖！")
wait(2)
shot("pack.png")
local price, before = pack:getTotalPrice(), bought()
server.refuseNext(SendGiftToFriendRequest, Response.ERROR_NOT_AVAILABLE)
tap("GiveGift/BottomWord/Give")
steps.waitForToast("目前不可用")
expect(#pack.beans == 3 and bought() == before, "a refused gift leaves the pack and the crystals as they were")
tap("GiveGift/BottomWord/Give")
errands.closeReward()
expect(not find("GiveGift") and bought() == before - price and answered:getExtraInfo("sendBack", "") == "true",
  "the gift is paid, and the mail notes that it was returned")
UIHelp.removeAllNotification(true)

-- ---- flowers
local function holdPackets(data) data.storageBlock:addItem(StorageItem(Statics.TYPE_MIC, 130, 2)) end
steps.onBothSides(holdPackets)
visits.go(19)
wait(4)
shot("packets.png")
local flowers = visits.host():getFlowerSum()
tap("Right_Faction/flower")
local rows = visits.dialog(GiveFlowerInterface).grid:getTransList()
local function give(place) steps.tapNode(rows[place].but_yellow.node) end
local free = user:getFreeFlowerSum()
for _ = 1, free do give(1) end
expect(rows[1].obj_FreeTip:active() and not rows[1].but_yellow.node:active(),
  "after the last free flower its button is gone")
wait(3)
shot("flowers.png")
steps.onBothSides(function(data) data.storageBlock:subItem(30, 12, user:getItemSum(30, 12)) end)
before = bought()
give(2)
steps.answerQuestion("剧院小夜", "是")
expect(bought() == before - 10 and visits.host():getFlowerSum() == flowers + free + 1,
  "a rose costs ten crystals and counts as one flower")
expect(user:getFlowerSum() == server.dataOf().userData.flower,
  "the player has received as many flowers as the server says")
expect(textOf("HeadIcon/Flower") == tostring(server.dataOf(19).userData.flower),
  "the screen shows the host's flowers as the server counts them")
steps.onBothSides(function(data) data.userData.bought_crystals = 879 end)
steps.onBothSides(function(data) data.storageBlock:subItem(30, 13, user:getItemSum(30, 13)) end)
give(3)
steps.answerQuestion("每天第一次拜访铃铛总店都能领到", "确定")
steps.onBothSides(function(data) data.storageBlock:addItem(StorageItem(30, 12, 1)) end)
before = bought()
server.delay(3)
for _, friend in ipairs { 19, 11 } do NetSender.sendSendFlower(friend, rows[2].def, false, nil) end
server.delay(0)
steps.waitForToast("这种花刚刚送完了，再看看吧。")
expect(bought() == before, "the only rose is given once, and no other is bought without a question")
steps.close("GiveFlower")

-- ---- red packets: the player can't give the last one
steps.onBothSides(function(data) data.storageBlock:getItem(75, 130).sum = 2 end)
tap("HongBao/bao0")
steps.answerQuestion("是否送出一个小小红包？（当前拥有2个）", "是")
expect(user:getItemSum(75, 130) == 1 and visits.host():getItem(75, 130), "the red packet belongs to the host now")

-- ---- goods for the host's order
tap("Left/order")
waitFor("VisitTakeOut")
wait(0.6)
local orders = VisitTakeOutInterface.getInstance()
local function askedFor()
  for place, order in ipairs(orders.listBean) do
    for line, item in ipairs(order.items) do
      if item.seekHelp then return place, line, item end
    end
  end
end
local place, line, item = askedFor()
errands.setStock(item, item.sum)
steps.tapNode(orders.takeOutList[place])
shot("orders.png")
steps.tapNode(orders.menuGrid:getTransList()[line].node)
steps.tapNode(find("TakeOutAllcGoods/Visit"):childAt(0))
errands.closeReward()
expect(orders.curBean == orders.listBean[place] and orders.curBean.items[line].assistUserId == user:getUserId(),
  "the order's goods are supplied by the visitor")
steps.close("VisitTakeOut")

-- ---- borrowing a girl: the first is already lent, the second is asked for, and then no other can be
tap("Right_Faction/staff")
wait(1)
local girls = BorrowStaffInterface.getInstance().grid:getTransList()
expect(girls[1].bean.def.Rare >= girls[2].bean.def.Rare, "the rarest girls come first")
server.change(visits.host():getUserId(), function(data)
  data:getStaff(girls[1].bean:getUid()).borrowTime = UserBean.getCurrTimeMM()
end)
tap("BorrowStaff/Borrow")
steps.waitForToast("她已经被别的店长约走了，换一位店员吧。")
tap("BorrowStaff/Borrow")
steps.waitForToast("暂时无法借用此店员")
steps.tapNode(girls[2].node)
server.refuseNext(SendMailRequest, Response.FAILED)
tap("BorrowStaff/Borrow")
steps.waitForToast("测试中的拒绝")
tap("BorrowStaff/Borrow")
steps.waitForToast("成功发送借用请求")
wait(3)
shot("borrowing.png")
expect(textOf("BorrowStaff/Borrow"):find("^21:59") and girls[2].label_Flag:text() == "申请中",
  "the next girl can be borrowed after 22 hours")
local wanted = girls[2].bean:getUid()
steps.tapNode(girls[3].node)
tap("BorrowStaff/Borrow")
steps.waitForToast("已经借用过好友的店员了哦")
steps.close("BorrowStaff")
visits.goHome()
jump(0.05)
waitFor(function() return user:isBorrowedByMe(wanted) end, 70)

-- ---- the question about work, which any caller may show
local answer
UIHelp.showDoWorkDialog(user:getUserInfoBean(19):getUserInfo())
visits.dialog(DoWorkDialog).callback = function(button) answer = button end
shot("work_question.png")
tap("Dialog_DoWork/Confirm")
waitFor(function() return answer == 1 and not find("Dialog_DoWork") end)
