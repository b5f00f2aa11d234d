-- options: --player rich --size 1200x900
-- On a tablet: a page for drawing girls, girls who come without a draw, and the capsule machine.
local steps, draws = require("steps"), require("draws")
local user = steps.waitForRoom()
draws.open()
shot("page.png", "Scroll View")

local starry = NetSender.recordOfNewGirl(9)
starry.bean.star = 7
NetSender.showNewGirls({ user:getStaff(0).bean, starry.bean, NetSender.recordOfNewGirl(2).bean })
for _, case in ipairs({ { id = 9, stars = 5, ground = "bg/di2.jpg" }, { id = 2, stars = 1, ground = "bg/di.jpg" } }) do
  local entrance = draws.waitForEntrance()
  wait(3.5)
  expect(entrance.staff:getId() == case.id and entrance.bgPath == case.ground,
    "new girls enter one after the other, without the common one")
  expect(entrance.obj_Star:childCount() - 2 == case.stars, "a girl's entrance shows at most five stars")
  shot("entrance_" .. case.id .. ".png", "StaffRecruit")
  tapAt(300, 0)
  wait(0.1)
end
expect(not StaffRecruitStaffAnimation.getInstance(), "no other girl enters")

local machine = PrefabLoader.addCopy(steps.newSheet({ r = 1, g = 0.97, b = 0.92, a = 1 }), "Staff/RecruitRobot"):get(RecruitRobot)
machine.node:get(Panel):setDepth(9000001)
machine:setLabelTip("扭蛋机", "转一下试试")
wait(1)
local ends = 0
machine:doExcateBall(function() ends = ends + 1 end)
wait(1)
expect(machine:isInging() and not machine.ball.node:active(), "the machine rattles before the capsule appears")
wait(2.2)
expect(ends == 1 and machine.ball.node:active(), "the capsule appears, and the callback is called once")
shot("machine.png", "StaffRecruit")
