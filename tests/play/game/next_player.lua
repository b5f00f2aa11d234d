-- options: --player settled
-- A player logs out with unfinished business. The next player on this device must not meet any of it.
local steps, friends, market, errands = require("steps"), require("friends"), require("market"), require("errands")
steps.keepGuestsAway()
function NetSender.sendTakeOut_CheckHelpList() end
local user = steps.waitForRoom()

-- ---- a delivery whose request is never sent
function NetSender.sendTakeOut_SendOrder() end
local panel = errands.openOrders().take_SiteBar
local order = errands.chooseOrder(2)
for _, item in ipairs(order.items) do item.clear = true end
order.vehicle_uid = user.gameData.takeoutBlock.rides[1].template_id
order.staff = user:getStaffList(UserStaff.TYPE_WAITER)[1].bean
panel:onEvent_but_Gogogo(nil)
expect(TakeOutInteface.invalidRide, "the game remembers the vehicle of the unsent delivery")
UIHelp.removeAllNotification(true)

-- ---- a market offer with a password
market.open()
tap("Bottom/ButtonMarket")
steps.tapNode(market.row(MyMarketInterface, 3).but_PullOn.node)
market.pick(GoodListInteface, 5, "黄油")
market.ready(MarketSelectDialog)
tap("Bar_Pwd/UserProtocol")
market.typePassword("1234")
steps.press("上架")
steps.waitForToast("商品发布成功啦~")
UIHelp.removeAllNotification(true)

-- ---- an unread message on the player's board
friends.writeAs(12, user:getUserId(), "晚上来喝茶")
NetSender.syncMessage()
waitFor(function() return GameUIInteface.leaveWordCount == 1 end)

-- ---- new girls who are shown one after the other
for _, girl in ipairs(user:getStaffList()) do UIHelp.showStaffRecruitStaffAnimation(girl, nil, false, nil) end
waitFor("StaffRecruitStaffAnimation")

-- ---- on the way to a mission of the family, and to the ruins
FamilyTaskBarInteface.familymissionjumpid = 230
MapLayer.openstageflag = true

-- ---- this server's clock is ten minutes ahead of the next one's
ServerTime.set(UserBean.getCurrTimeMM() + 600000)
NetSender.fetchNewLines(0, 0, true)
wait(0.5)

NetSender.sendLogout(false, nil)
steps.openLogin()
expect(FamilyTaskBarInteface.familymissionjumpid == -1, "the way to the family's mission is forgotten at the logout")
expect(not MapLayer.openstageflag, "the way to the ruins is forgotten at the logout")
tap("Login/Label_VisitLogin")
local heir = steps.waitForRoom()
expect(heir:getUserId() ~= user:getUserId(), "the next player has another account")
expect(GameUIInteface.leaveWordCount == 0, "the next player has no unread messages")
expect(not TakeOutInteface.invalidRide, "the next player doesn't have the former player's vehicle")
expect(MarketSelectDialog.mimastring == "", "the next player doesn't see the former player's password")
waitFor(function() return #MessageManager.getChannel(0, 0).chatPublicLists > 0 end, 15)
UIHelp.showRemainStaffAniBufs()
wait(0.2)
expect(not find("StaffRecruitStaffAnimation"), "the next player isn't shown the former player's new girls")
