-- options: --player settled
-- The gallery of paintings, and the card that shows a new one.
local steps = require("steps")
require("fingers").keepRoomStill()
local user = steps.waitForRoom()
local gallery = UIHelp.showArt()
local function choose(place) steps.tapNode(gallery.grid:getTransList()[place].node) end
wait(0.5)
expect(textOf("Art/Count") == "已收集物品：6/12", "six of the twelve paintings are found")
expect(not find("Art/Magnifier") and find("Reward0") and not find("Reward1"),
  "a missing painting has one reward and can't be enlarged")
choose(6)
wait(0.2)
shot("gallery.png")
tap("Art/Magnifier")
wait(0.2)
shot("large.png", "Art")
tap("Art/Viewer")
tap("Art/Details")
wait(0.5)
expect(not find("ArtShow/Found") and not find("ArtShow/New"), "a painting that was found before isn't shown as new")
tap("ArtShow/Close")
wait(0.5)

-- ---- each reward can be claimed once
server.refuseNext(X11406Request, 11406101)
tap("Art/Claim/But_Mid178")
steps.waitForToast("奖励已经领取")
local crystals = user:getCrystals()
tap("Art/Claim/But_Mid178")
waitFor(function() return user:getCrystals() == crystals + 30 end)
expect(user.gameData.storageBlock.collect[6].rewarded, "the claimed reward is marked")
wait(1)
steps.closeAll()

-- ---- paintings that drop in the restaurant
server.refuseNext(X11405Request, 11405100)
MapLayer.diaoart(1)
steps.waitForToast("今天没有次数了")
local find = X11405Response()
find.rewards = RewardBean.decodeList("1_0_500")
Collection.showFound(9, find)
tap("ArtShow/Close")
steps.waitForToast("该物品已拥有，重复物品已自动兑换500金币")
wait(3)
UIHelp.showArtShow(11, true, false)
wait(0.5)
shot("found.png")
tap("ArtShow/Close")

-- ---- the gallery without any painting, and with the pictures of all
user.gameData.storageBlock.collect:clear()
gallery = UIHelp.showArt()
wait(0.5)
shot("empty.png")
for id = 0, 11 do
  local painting = PomCollect()
  painting.collectId = id
  user.gameData.storageBlock.collect:add(painting)
end
gallery:initlist()
for place = 12, 1, -1 do
  choose(place)
  if place > 4 then gallery.cgnode:setcg2(gallery.bean) end
end
wait(0.2)
shot("all.png")
