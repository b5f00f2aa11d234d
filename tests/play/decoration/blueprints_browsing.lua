-- options: --player settled
local steps, blueprints = require("steps"), require("blueprints")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local block = user.gameData.blueprintBlock

-- ---- a blueprint that is opened before its picture has come shows it later

server.delay(0.8)
blueprints.open()
local details = blueprints.look(0)
server.delay(0)
waitFor(function() return BlueImgManager.getBluePrintImg(details.bluePrint.id).tex end)
expect(details.tex_Thumb:texture() == BlueImgManager.getBluePrintImg(details.bluePrint.id).tex,
  "the blueprint's picture is shown when it comes")
steps.close("BluePrintDetailsDialog")
steps.close("BluePrintDialog")

-- ---- the town's blueprints, page by page and in both orders

blueprints.open()
shot("restaurants.png")
expect(find("ColorItem_Color0/Chosen") and not find("ColorItem_Color1/Chosen"),
  "the present order of the list is marked")
local best, first = blueprints.shown(0), blueprints.page()
expect(best.like_sum > blueprints.shown(5).like_sum and not find("ArrowLeft"), "the most liked blueprints come first")
blueprints.turn("Right")
blueprints.turn("Right")
expect(not find("ArrowRight") and not find(blueprints.card(5)), "the last page isn't full")
blueprints.turn("Left")
blueprints.turn("Left")
expect(blueprints.page() == first, "two pages forth and back lead to the first page")
server.delay(0.1)
hold("ColorItem_Color1", 0.1) -- the busy sign covers the button before the finger lifts
wait(0.6)
server.delay(0)
expect(find("ColorItem_Color1/Chosen") and not find("ColorItem_Color0/Chosen"), "the chosen order is marked")
expect(blueprints.shown(0).createTime > blueprints.shown(1).createTime and blueprints.page() ~= first,
  "the newest blueprints come first")
blueprints.showTab(1)
expect(find("ColorItem_Color0/Chosen"), "the list of staff rooms has kept its own order")
shot("staff_rooms.png")

-- ---- rating and collecting

details = blueprints.look(1)
local likes = details.bluePrint.like_sum
tap("LeftThumb/ReduceRate")
wait(0.3)
tap("LeftThumb/AddRate")
steps.waitForToast("已经评论过了")
expect(textOf("AddRate/Label") == tostring(likes - 1), "a dislike counts once, and a like after it doesn't count")
server.refuseNext(X11908Request, 1010)
tap("LeftThumb/Collect")
wait(0.5)
expect(find("Collect/Off"), "after a refused request the blueprint isn't marked as collected")
tap("LeftThumb/Collect")
steps.waitForToast("收藏成功")
tap("Bottom/button")
steps.waitForToast("尺寸不对提示：当前店铺面积与图纸不符，无法一键购买和自动布置。")
wait(3)
shot("details.png")
steps.expectCalls { { "Author/Label", UIHelp, "showPlayerInfo", details.bluePrint.userId } }
steps.close("BluePrintDetailsDialog")

blueprints.showTab(3)
shot("collection.png")
expect(blueprints.shown(2).type == PomBlueprint.BLUEPRINT_TYPE_STAFFROOM,
  "the newly collected blueprint is the last of the collection")
blueprints.look(0)
tap("LeftThumb/Collect")
wait(0.5)
steps.close("BluePrintDetailsDialog")
for _ = 1, 2 do
  tap(blueprints.card(0) .. "/close")
  steps.answer(true)
  wait(0.6)
end
expect(find("BluePrintDialog/Null") and #server.dataOf().blueprintBlock.markIdList == 0,
  "game and server have an empty collection")
shot("empty.png")

-- ---- more slots

blueprints.showTab(2)
expect(blueprints.page() == "设计者:熟练的店长 空 空 未解锁 未解锁 未解锁",
  "the player has three slots and three locked ones: " .. blueprints.page())
shot("slots.png")
local coins, crystals = user:getCoins(), user:getCrystals()
tap(blueprints.card(5))
tap("BlueUnlockDialog/Coins")
steps.waitForToast("扩展成功")
wait(3)
server.delay(9) -- the busy sign disappears before the reply, and the slot still looks locked
for _, currency in ipairs { "Crystals", "Coins" } do
  tap(blueprints.card(4))
  tap("BlueUnlockDialog/" .. currency)
  wait(6.5)
end
steps.waitForToast("这个位置刚刚已经解锁了，再看看吧。", 10)
server.delay(0)
wait(3)
tap(blueprints.card(5))
wait(0.6)
shot("unlock.png")
expectError("the link was cut")
server.cutAt(X11907Request)
tap("BlueUnlockDialog/Crystals")
waitFor(function() return block.level > 3 end, 30)  -- the game repeats the request over the next link
wait(0.6)
expect(blueprints.page() == "设计者:熟练的店长 空 空 空 空 空", "all six slots are unlocked: " .. blueprints.page())
expect(user:getCoins() == coins - 10000 and user:getCrystals() == crystals - 60, "each slot was paid for once")
blueprints.turn("Right")
expect(textOf("Label_Page") == "·2·" and not find("ArrowRight"), "the second page of slots is the last")
steps.close("BluePrintDialog")

-- ---- pictures are read from the device now. A damaged one is loaded again, and invalid data is never stored

local fetched = {}
function NetSender.sendDownloadBluePrintImg(id, _, deliver)
  fetched[#fetched + 1] = id
  deliver({ 1, 2, 3 })
end
BlueImgManager.addMineBluePrint(best.id, { 255, 216, 0 })
UIHelp.showBluePrintDialog()
wait(1)
expect(#fetched == 1 and fetched[1] == best.id, "only the damaged picture is loaded again")
expect(not BlueImgManager.getBluePrintImg(best.id).tex
  and not Files.exists(BlueImgManager.imgPath() .. best.id .. ".png"), "invalid data isn't stored as a picture")
