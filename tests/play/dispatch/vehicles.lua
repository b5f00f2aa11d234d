-- options: --player rich
-- All four vehicles in their bays, and each with a rider on the lane.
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
expect(last:getdhtext() ~= "lalala", "every girl has a line for the way")
shot("on_the_lane.png")
last.ppbean = nil
expect(last:getdhtext() == "lalala", "without one she hums")
last:dispear()
wait(0.2)
expect(#map.chelist == 3, "one that has stopped is taken away")
agree()
