-- options: --player settled
-- Lines that offer goods or work, advertise a family, or ask for pieces.
local steps, chat = require("steps"), require("chat")
local Line = ChatRecordBean
steps.keepGuestsAway()
local user = steps.waitForRoom()
local me = user:getUserId()
chat.open()

-- ---- goods
chat.showChannel(5)
local row, offer = chat.lastRow(Line.TYPE_SELL)
tap(row .. "/T_Sell/Button")
waitFor("FriendMarket") wait(1)
back()
waitFor(function() return not find("FriendMarket") end)
tap("SendBar/but_At")
chat.waitForLines(me, "出售")
expect(textOf(chat.lastRow() .. "/T_Sell/Button") == "查看" and textOf("but_At"):find("^00:5"),
  "the player's goods are offered, and the next offer has to wait a minute")
shot("goods.png")
chat.say("快来买")
steps.waitForToast("请休息一下吧再发吧~")
expect(user.gameData.developerChannel == 5 and server.dataOf().developerChannel == 5,
  "game and server store the channel of the last offer")

-- ---- work
chat.showChannel(4)
row, offer = chat.lastRow(Line.TYPE_WORK)
tap(row .. "/T_Work/VendIcon")
waitFor("StaffListGiven") wait(0.6)
local girl = require("staff").doing(UserStaff.TYPE_WAITER)
StaffListGiven.getInstance().callObj(girl)
steps.answerQuestion("打断", "是")
waitFor(row .. "/T_Work/VendIcon/Expired")
expect(user:getWorkBeansByStaffUid(girl:getUid()).to_user_id == offer.from_user_id,
  "the girl has applied to the player who offers the work")
tap("SendBar/but_At")
chat.waitForLines(me, "招工")
expect(find(chat.lastRow() .. "/T_Work/VendIcon"), "the player's free counters are offered")
shot("work.png")

-- ---- a family's advert
chat.showChannel(2)
row, offer = chat.lastRow(Line.TYPE_FAMILY_AD)
chat.list():toEnd()
shot("advert.png")
local appliedTo
function FamilyNetSender.send_Family_RequestInto(id, done) appliedTo = id done(0) end
tap(row .. "/T_Family/Apply")
steps.answerQuestion("申请加入", "确定")
expect(appliedTo == offer.familyAdId and textOf(row .. "/T_Family/Apply") == "已申请",
  "the player has applied to the family in the advert")

-- ---- giving a piece of a girl
chat.showTab(2)
chat.showChannel(1)
row, offer = chat.lastRow(Line.TYPE_FAMILY_STAFF_CHIP)
local PIECES = Statics.TYPE_STAFF_PIECE
tap(row .. "/T_Request/Button")
steps.waitForToast("碎片不足，不能捐献~")
local held = 2
steps.onBothSides(function(data)
  local stack = StorageItem()
  stack.type, stack.id, stack.sum = PIECES, offer.staffChipId, held
  data.storageBlock:addItem(stack)
end)
tap(row .. "/T_Request/Button")
steps.answerQuestion("当前拥有" .. held, "确定")
steps.waitForToast("帮助成功", 10)
wait(4)
expect(textOf(row .. "/T_Request/Expired") == "已捐赠" and textOf(row .. "/T_Request/PregressBg") == "1/20",
  "the given piece counts once in the request")
expect(user:getItemSum(PIECES, offer.staffChipId) == held - 1, "the given piece is taken from the player's own")

-- ---- asking for pieces
local request = NetSender.newChatLine(Line.TYPE_FAMILY_STAFF_CHIP, "求助")
request.channel, request.subChannel = chat.FAMILY, 1
request:setChipBean(3, 10, 0)
NetSender.sendAddChatRec(request, function() end)
chat.waitForLines(me, "求助")
wait(0.2)
row = chat.lastRow()
expect(not find(row .. "/T_Request/Expired") and not find(row .. "/T_Request/Button"),
  "the player's request is open, without a button for the player")
expect(textOf("but_At"):find("^59:"), "the next request for pieces has to wait an hour")
jump(0.5)
waitFor(function() return textOf(row .. "/T_Request/PregressBg") == "3/10" end, 10)
shot("pieces.png")

-- ---- leaving the family
FamilyNetSender.send_Family_Exit(function() end)
waitFor(function() return chat.lines() == "" end)
