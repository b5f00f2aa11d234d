-- options: --player settled
-- Over a slow line the player opens screens before their lists have come. The open screens fill by themselves.
local steps, friends, chat = require("steps"), require("friends"), require("chat")
local staff, visits = require("staff"), require("visits")
steps.keepGuestsAway()
local me = steps.waitForRoom():getUserId()
for _, id in ipairs({ 18, 14 }) do
  friends.writeAs(id, me, "好香啊")
  NetSender.sendAddChatSession(id, true, nil)
end
visits.go(14)
tap("Right_Faction/staff")
wait(1)
tap("BorrowStaff/Borrow")
steps.close("BorrowStaff")
visits.goHome()
wait(1)

local function enterSlowly()
  NetSender.linkBreak(0, nil)
  wait(1.5)
  function NetSender.initDialogData()
    server.delay(8)
    NetSender.original.initDialogData()
  end
  steps.waitForRoom()
  NetSender.initDialogData = nil
end

local function expectLateRows(screen, count, open, list)
  enterSlowly()
  open()
  expect(#list():getDataList() < count, screen .. " is open before its list has come")
  server.delay(0)
  wait(12)
  local shown = #list():getDataList()
  expect(shown == count, screen .. " lists all " .. count .. " once they have come, not " .. shown)
end

expectLateRows("the friends' screen", 12, friends.open, friends.grid)
expect(textOf("panel_Follow/Sprite/FriendItem/Title/userName") == "铃铃", "the guide's card shows her name")
expectLateRows("the message board", 2, function()
  tap("Normal/forum")
  tap("Forum/TempWord")
  wait(1)
end, function() return LeaveDialogInterface.getInstance().grid end)
expectLateRows("the private chat", 3, function()  -- two partners, and the button that adds one
  chat.open()
  chat.showTab(1)
end, function() return ChatDialogInterface.instance.obj_Private.headGrid end)
expectLateRows("the friends' ranking", 13, function()  -- twelve friends and the player
  tap("Normal/forum")
  tap("Forum/Rank")
  waitFor(function() return RankInteface.getInstance() end)
  wait(1)
  RankInteface.getInstance().topTable:setShowItemIndex(2)
  wait(1)
end, function() return RankInteface.getInstance().goodGrid end)

local chosen
local function girlsScreen() return StaffInteface.getInstance() end
expectLateRows("the girls' screen", 13, function()  -- twelve girls and a borrowed one
  staff.open()
  steps.tapNode(staff.cell(6).node)
  chosen = girlsScreen().seleStaff
end, function() return girlsScreen().staffGrid end)
expect(chosen and girlsScreen().seleStaff == chosen, "the girl whom the player has selected stays selected")

-- The game fetches the same borrowed girls once more.
local borrowed = UserBean.own():getBorrowedStaffList(UserStaff.TYPE_ALL, 0)[1]
staff.choose(borrowed)
local card = staff.cell(1).node
NetSender.sendGetBorrowedStaff(me)
wait(2)
expect(girlsScreen().seleStaff == borrowed and staff.cell(1).node == card,
  "the borrowed girl stays selected, and the list isn't filled again")

-- She is fetched for the first time while the player looks at the end of the list.
UserBean.own():removeBorrowedStaff(borrowed:getUserStaff())
wait(1)
staff.choose(chosen)
local list = girlsScreen().staffGrid
list:toEnd()
wait(1)
local place = list.scrollPanel.node:position().y
NetSender.sendGetBorrowedStaff(me)
waitFor(function() return #list:getDataList() == 13 end)
wait(1)
expect(girlsScreen().seleStaff == chosen and math.abs(list.scrollPanel.node:position().y - place) < 1,
  "the list stays where the player has scrolled it, and the selected girl selected")

-- The same happens on the tab of pieces, where no girl is listed.
UserBean.own():removeBorrowedStaff(borrowed:getUserStaff())
steps.onBothSides(function(data)
  for piece = 0, #P_Chip.datas - 1 do data.storageBlock:addItem(StorageItem(Statics.TYPE_STAFF_PIECE, piece, 1)) end
end)
wait(1)
staff.tab(4)
wait(1)
list:scrollOn(1)
wait(1)
place = list.scrollPanel.node:position().y
NetSender.sendGetBorrowedStaff(me)
wait(3)
expect(math.abs(list.scrollPanel.node:position().y - place) < 1, "the list of pieces stays where it was")
