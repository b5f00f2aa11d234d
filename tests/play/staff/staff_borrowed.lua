-- options: --player settled
-- One of the player's girls works at a neighbour's, and a friend's girl works for the player, until their time is over.
local steps, fingers, staff = require("steps"), require("fingers"), require("staff")
local errands, visits = require("errands"), require("visits")
fingers.keepRoomStill()
local user, S = steps.waitForRoom(), UserStaff
local NEIGHBOUR, LENDER = 12, 14

local girl = staff.doing(S.TYPE_WAITER)
for _, piece in ipairs(server.dataOf(NEIGHBOUR).storageFurnitureList) do
  if piece.type == Statics.TYPE_VENDING and girl:getWorkType() == S.TYPE_WAITER then
    NetSender.send_doWork_Request(true, NEIGHBOUR, piece, girl, function() MapLayer.getInstance():removePPByUid(girl:getUid()) end)
    waitFor(function() return girl:getWorkType() == S.TYPE_REQUESTING_WORK end)
  end
end

visits.go(LENDER)
tap("Right_Faction/staff")
wait(1)
local lent = BorrowStaffInterface.getInstance().grid:getTransList()[1].bean:getUid()
tap("BorrowStaff/Borrow")
steps.waitForToast("成功发送借用请求")
steps.close("BorrowStaff")
visits.goHome()
jump(0.05)
NetSender.sendMailList()
waitFor(function() return user:isBorrowedByMe(lent) and girl:getWorkType() == S.TYPE_OUTSOURCING end, 70)

-- ---- a borrowed girl is chosen for a job for which she has too little energy
local guest = user:getBorrowedStaff(lent)
guest.bean:setEnergy(0)
UIHelp.showStaffListGiven({ guest }, guest:getEnergyLimit(), GIVEN_TYPE.GIVEN_SOLO, SHOW_TYPE.SHOW_TYPE_POWER, print)
tap("GridList/StaffHeadCard")
steps.waitForToast("精力不足，借来的店员不能补充精力，换一位吧~")
tap("StaffListGiven/CloseButton")
wait(0.6)

-- ---- both are on the girls' screen
local screen = staff.open()
staff.tab(3)
expect(#screen:listedGirls() == 2, "the tab for absent girls lists the player's and the borrowed one")
staff.choose(girl)
expect(textOf("State_Working/PregressBg/Label"):find("^1:5") and not find("State_Working/Button"),
  "the girl's work at the neighbour's lasts two hours")
wait(3)
shot("working.png")
staff.choose(user:getBorrowedStaff(lent))
expect(textOf("State_Borrow/PregressBg/Label"):find("^23:5") and not find("StaffFaction")
  and not find("Label_Property"),
  "a borrowed girl can't be changed by the player")
wait(3)
shot("borrowed.png")

-- ---- the borrowed girl begins to work, and the server thanks her owner
tap("State_Borrow/Button")
tap("But_Work")
errands.closeReward()
local map = MapLayer.getInstance()
expect(map:getFuWuYuan(lent) and BorrowedStaffs.load().staffs[1].uid == lent,
  "the borrowed girl works as a waitress, and her loan is stored for the next start")
expect(#screen:listedGirls() == 1 and screen.seleStaff == girl, "the borrowed girl at work isn't listed as absent")
staff.close()
agree()

-- ---- the borrowed girl stays for an hour, the player's own for two. The borrowed one never rests, even if tired
People.ai110 = nil
local guest = map:getFuWuYuan(lent)
guest.ppbean.bean.energy = 0
wait(30)
expect(guest.bigkind == People.PPK_FUWUYUAN and not guest.upflag and not guest.upingflag,
  "a tired borrowed girl stays downstairs")
jump(1)
waitFor(function() return not map:getFuWuYuan(lent) end, 30)
expect(#BorrowedStaffs.load().staffs == 0, "after an hour the borrowed girl is back with her owner")
jump(1)
waitFor(function() return girl:getWorkType() == S.TYPE_WAITER end, 30)
