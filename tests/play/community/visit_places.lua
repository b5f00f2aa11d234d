-- options: --player settled
-- What else can be tapped on a visit: a stove, trees, the feeding box, a painting, the capsule machine of a showroom.
-- Also a visit from the village and back, and a broken link.
local steps, fingers, visits = require("steps"), require("fingers"), require("visits")
local staff, errands, family = require("staff"), require("errands"), require("family")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local base = user.gameData.baseBlock

-- ---- a stove that is in use offers first a helping hand, then setting its heat
local function shows(stove, sign) return stove.shejiaopaovisible and stove.shejiaopaopaintnodeqian.frameid == sign end
local map = visits.go(21)
local function stoveInUse() return map:getJiaJu(map.gameData.cookSequenceList[1].furnitureUid) end
local stove = stoveInUse()
visits.tapBubbleOf(stove)
errands.closeReward()
expect(user:checkKitchenActionStatus(stove.jjbean.uid), "the stove counts as helped")
waitFor(function() return shows(stove, 15) end)
shot("heat.png")
visits.tapBubbleOf(stove)
waitFor(function() return shows(stove, 16) and textOf("TopBar/Adjust") == "9/10" end)
expect(server.dataOf(21).cookSequenceList[1].addDish == 1, "the host gets one portion more")
steps.closeAll()

-- ---- the trees
local crystals, tree = user:getCrystals(), fingers.piece(JiaJu.JJK_TREE)
visits.tapBubbleOf(tree)
errands.closeReward()
expect(user:getCrystals() == crystals + 1 and not tree.shejiaopaopaintnode.node:active(),
  "the host's diamond tree gives the visitor a crystal, once")
tree = map:getWishTree()
visits.tapBubbleOf(tree)
errands.closeReward()
expect(not base:canwish(21), "the host's wish tree counts as blessed today")
wait(1)
fingers.tap(tree.node, 60)
waitFor(function() return WishTreeInterfaceFriend.getInstance() end)
wait(1)
shot("wishes.png")
steps.closeAll()

-- ---- the feeding box is still there if a fish is refused
visits.host():getUserData().autoRefish = false
server.refuseNext(X11521Request, X11521Response.ERROR_100)
visits.tapBubbleOf(map.fishbox)
steps.waitForToast("不是好友")
wait(1)
visits.tapBubbleOf(map.fishbox)
steps.waitForToast("投喂成功")
steps.closeAll()

-- ---- a painting drops when a girl is helped
for _, row in ipairs(GlobalDef.datas) do
  if row.Key == "SERVER_COLLECTION_PERCENT_VALUE" then row.Value = "100" end
end
GlobalDef.onLoaded()
map = visits.go(14)
visits.tapBubbleOf(fingers.girl(People.PPK_FUWUYUAN))
waitFor(function() return #map.dlwlist == 1 end)
steps.closeAll()
waitFor(function() return #map.dlwlist == 0 end, 30)
wait(2)
expect(#UIHelp.getNotifyArray() > 0, "the found painting is shown")
shot("painting.png")
steps.closeAll()

-- ---- another player has set the heat meanwhile, so the stove offers that no longer
waitFor(function() return shows(stoveInUse(), 15) end)
server.refuseNext(X10909Request, X10909Response.ERROR_100)
visits.tapBubbleOf(stoveInUse())
steps.waitForToast("被人帮助过的队列")
waitFor(function() return not stoveInUse().shejiaopaovisible end)

-- ---- without fish the player can go home; a box that others have filled meanwhile asks for no more
local function holdFish(count) steps.onBothSides(function(data) data.storageBlock:getItem(63, 125).sum = count end) end
holdFish(0)
visits.tapBubbleOf(map.fishbox)
steps.answerQuestion("小鱼干不足", "取消")
holdFish(1)
server.change(14, function(data) data.baseBlock.catBox.putSum = 999 end)
visits.host():getUserData().autoRefish = false
visits.tapBubbleOf(map.fishbox)
steps.waitForToast("投食箱已装满")
waitFor(function() return not map.fishbox.shejiaopaovisible end)

-- ---- the guide and the showrooms, while a neighbour helps in the player's restaurant
local help = X10909Request()
help.friendUserId, help.seqUid = user:getUserId(), user.gameData.cookSequenceList[1].uid
expect(server.answerAs(11, help).code == Response.SUCCESS, "a neighbour can set the heat of the player's stove")
wait(6)
visits.go(visits.GUIDE)
expect(find("Right_Faction/staff") and not find("Right_Faction/flower") and not find("Left/Market"),
  "the guide has no flowers and no market")
shot("guide.png")
map = visits.go(101, NetSender.VISIT_THEME)
expect(find("ThemeBar") and not find("Left") and not find("TopPk/PK") and not find("addFollow"),
  "a showroom has neither market nor duel, and can't be followed")
tap("Bot_Faction/Visit")
map = visits.waitForDoors()
fingers.lookAt(fingers.on(map.niudan.node))
shot("showroom.png")
visits.tapBubbleOf(map.niudan)
waitFor("FurnitureRobot")
wait(1)
shot("capsule_machine.png")
expect(visits.host():getUserId() == 102 and visits.dialog(FurnitureRobot).themeType == 1,
  "the capsule machine draws from the theme of this showroom")
steps.closeAll()

-- ---- the link breaks during a visit
expectError("the link was cut")
server.cutAt(VisitRequest)
tap("Bot_Faction/Visit")
wait(15)
expect(NetSender.isOnlogin and MapLayer.getInstance().visitbean == visits.host(),
  "after the broken link the restaurant on the screen is the host's")
map = visits.goHome()
expect(shows(map:getJiaJu(user.gameData.cookSequenceList[1].furnitureUid), 16),
  "the player's stove shows that a neighbour has set its heat")

-- ---- the link is back just as a visit begins: the room at home stays paused, or its guests would count for the host
server.delay(3)
NetSender.sendVisit(22, NetSender.VISIT_FOLLOW, 0, nil, false)
wait(0.5)
server.cutLink()
server.delay(0)
waitFor("VisitLoading", 20)
wait(0.1)
expect(NetSender.isOnlogin and not NetSender.isReLogining and map.pauseflag,
  "the room at home stays paused when the link is back during the way to a visit")
visits.waitForDoors()
visits.goHome()

-- ---- a visit from the village, and back to it
family.enter()
NetSender.sendVisit(22, NetSender.VISIT_FAMILYMEMBER, 0, nil, false)
waitFor("GameUI_Friend", 20)
wait(5)
server.refuseNext(VisitRequest, Response.FAILED)
tap("Bot_Faction/Visit")
wait(1)
tap("Bot_Faction/goHome", 10)
family.waitForVillage()
expect(not visits.host(), "the visit from the village is over")
family.goHome()
