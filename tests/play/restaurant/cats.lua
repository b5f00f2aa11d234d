-- options: --player settled
-- A girl turns into a cat, is patted, gets other jobs, is carried, and turns back. Then pictures of all coats and
-- tricks, for people to look at.
local steps, fingers = require("steps"), require("fingers")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local map, free = MapLayer.getInstance(), PMap.getKongCell()
local girl = fingers.girl(People.PPK_CHUANDANYUAN)
local staff = girl.ppbean
local uid = staff:getUid()

local function turn()
  map:bian(staff)
  wait(1)
  return map:getMao(uid), map:getFuWuYuan(uid)
end
expect(not turn(), "a girl can't become a cat before she has one heart")
server.change(user:getUserId(), function(data) data:getStaff(uid):addFavorabilityPoint(1000) end)
staff:addFavorabilityPoint(1000)
girl:putOnCell(28, 30)
function Mao:logic() end
local cat, figure = turn()
expect(cat and not figure and cat.cellx == 28 and cat.celly == 30, "the cat is where the girl stood")

fingers.tap(cat.node, 30)
expect(map.selectmm == cat and #cat.sguanglist == 4 and cat.sta == Mao.STA_DAZHAOHU,
  "the tapped cat is selected and greets")
wait(0.7)
map:motou(staff)
wait(0.5)
shot("patted.png")
Mao.logic = nil
map:yidong(staff)
tapAt(fingers.onCell(30, 27))
expect(cat.runflag and #cat.sguanglist == 0, "the cat runs, and isn't selected any more")
waitFor(function() return not cat.runflag end)
expect(cat.cellx == 30 and cat.celly == 27 and cat.v == 1, "the cat has run to the tapped cell, and walks from then on")

function Mao:logic() end
local stove = fingers.piece(JiaJu.JJK_CHUFANG)
fingers.lookAt(0, 0, 0.6)
fingers.lift(cat)
fingers.carryTo(fingers.onCell(28, 28))
wait(0.2)
shot("carried.png")
fingers.dropAt(fingers.onCell(stove.cellx, stove.celly))
expect(staff:getWorkType() == UserStaff.TYPE_WAITER and cat:getneiwai() == -1,
  "a cat that is put on a stove isn't a cook")
steps.onBothSides(function(data) data:getStaff(uid).workType = UserStaff.TYPE_COOK end)
staff:setWorkTypeOnShow(UserStaff.TYPE_COOK)
fingers.lift(cat)
fingers.dropAt(fingers.onCell(free.x, free.y))
expect(server.dataOf():getStaff(uid).form == UserStaff.FORM_CAT and map:getMao(uid),
  "a cook who is a cat stays a cat when she is put down")
staff:getUserStaff().form = UserStaff.FORM_PERSON -- as if a pending reply had changed the record before the map
fingers.lift(cat)
expect(map.linnode.renpaintnode, "a girl is carried as what her record says")
map:linovertest({ x = -9000, y = 0, z = 0 }) -- puts the girl back
touchUp(0, 0, 0)
staff:getUserStaff().form = UserStaff.FORM_CAT
Mao.logic = nil
wait(1)

cat, figure = turn()
expect(not cat and figure.bigkind == People.PPK_FUWUYUAN, "turned back, the girl is a waitress")
turn()
server.delay(1)
map:zhuanhangone(staff, map:getworktypetransindex(UserStaff.TYPE_PROMOTER), false)
waitFor(function() return map:getFuWuYuan(uid) end)
map:bian(staff) -- the girl's buttons still offer this before the reply
GameUIInteface.getInstance():doShow_Node_Management()
server.delay(0)
wait(4)
expect(find("Manager/PutIt"), "late replies about the girl leave the row of buttons that the player has opened since")
expect(map:getFuWuYuan(uid).bigkind == People.PPK_CHUANDANYUAN, "the girl works in the street")
expect(#map.maolist == 0 and server.dataOf():getStaff(uid).form == UserStaff.FORM_PERSON,
  "the new job has turned the cat into a girl")
cat = turn()
cat:putOnCell(free.x, free.y)
turn()
wait(3)
expect(map:getFuWuYuan(uid):getneiwai() == 1, "turned back in the room, the girl returns to the street")

local sheet = steps.newSheet({ r = 0.96, g = 0.84, b = 0.67, a = 1 })
for place = 0, 38 do
  local behind = place >= 26
  local figure = Mao.newFigure(sheet)
  figure.node:setPosition({ x = place % 13 * 118 - 700, y = 170 - place // 13 * 250, z = 0 })
  figure:setSkin(string.format("Skin_%02d", place % 13 + 1))
  figure:playAction(place < 13 and 0 or place % 13 % 12, true, behind and 1 or 0)
  figure:logic(0.5)
  figure:setdepth(10 + place)
end
shot("all.png", "GameUI")
