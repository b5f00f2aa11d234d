-- options: --player rich
-- All four vehicles are parked, and each drives with a girl on the lane. Then the player wins cards for one of them.
local steps, fingers = require("steps"), require("fingers")
fingers.keepRoomStill()
local user, map = steps.waitForRoom(), MapLayer.getInstance()
local order = PomTakeoutOrderBean()
for vehicle = 0, 3 do
  expect(map.chearray[vehicle + 1].nowAction == 78 + Che.cheduiying[vehicle + 1], "vehicle " .. vehicle .. " is parked")
  order.staff = user:getStaffList(UserStaff.TYPE_WAITER)[vehicle + 1].bean
  map:paisong(order, vehicle)
  wait(vehicle < 3 and 0.9 or 0.3)
end
local last = map.chelist[4]
expect(last:getdhtext() ~= "lalala", "every girl has a line to say on her way")
shot("on_the_lane.png")
last.ppbean = nil
expect(last:getdhtext() == "lalala", "a vehicle without a girl has the default line")
last:dispear()
wait(0.2)
expect(#map.chelist == 3, "a vehicle that has stopped is removed")

-- ---- each card among the rewards lengthens the rent
local SCOOTER, CARDS = 1, 2
local function rentedUntil() return user.gameData.takeoutBlock:getRides(SCOOTER).rentTime end
local before, month = rentedUntil(), Order_Ride.datas[SCOOTER + 1].RentTime * 24 * 3600 * 1000
server.change(user:getUserId(), function(data) data.storageBlock:addItem(StorageItem(Statics.TYPE_VEHICLE, SCOOTER, CARDS)) end)
NetSender.addReward { RewardBean(Statics.TYPE_VEHICLE, SCOOTER, CARDS) }
wait(2)
expect(rentedUntil() == before + CARDS * month, "two cards lengthen the rent by two months")
