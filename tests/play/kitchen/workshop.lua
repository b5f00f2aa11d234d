-- options: --player settled
-- The alchemist: the player closes the workshop at various moments of smelting and opens it again. Then pieces of girls
-- are combined.
local steps, fingers = require("steps"), require("fingers")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local SCROLL, TWO_STARS, HOURGLASS, GIFT_RECIPE = 54, 174, 47, 2
local press = function(button) steps.tapNode(button.node) end
local onBothSides = require("steps").onBothSides
local function owns(id) return user:getItemSum(Statics.TYPE_CONSUMABLE, id) end
local function scrolls() return user:getItemSum(Statics.TYPE_MIC, SCROLL) end
local pot, circle
local function open()
  UIHelp.showMagicDialog()
  wait(0.5)
  pot, circle = MagicDialogInteface.getInstance().panelConvert, MagicDialogInteface.getInstance().panelCombin
end
local function close()
  tap("MagicDialog/close")
  wait(0.5)
  return not MagicDialogInteface.getInstance()
end
local function shown(button) return button.node:active() end
local function waitForResult(panel) waitFor(function() return panel.finishReward.node:active() and not panel.isPlaying end) end

-- ---- one batch is being smelted, ends while the workshop is closed, and isn't confirmed
open()
shot("workshop_simmering.png")
expect(shown(pot.but_AddSpeed) and not shown(pot.but_finish) and textOf("MicCount/Label") == tostring(scrolls()),
  "the smelting is shown with its scrolls, and can't be collected yet")
expect(close(), "the workshop can be closed while smelting")
jump(0.4)
open()
local had = owns(TWO_STARS)
server.refuseNext(X10402Request, X10402Response.ERROR_101)
press(pot.but_finish)
steps.waitForToast("正在熔炼还没有结束")
press(pot.but_finish)
waitFor(function() return pot.isPlaying end)
expect(not close(), "the workshop can't be closed during the animation")
wait(0.4)
shot("workshop_boiling.png")
waitForResult(pot)
shot("workshop_product.png")
tap("Panel_Convert/tap1")
expect(find("Panel_Convert") and owns(TWO_STARS) == had + 2 and close(),
  "the player has both products, and the workshop can be closed")
open()
expect(shown(pot.but_matlting), "nothing is being smelted after the product was collected")

-- ---- recipes
local function row(recipeId)
  return steps.row(MagicRecipeDialog.instance.grid, function(entry) return entry.bean.Id == recipeId end)
end
local function choose(recipeId)
  steps.tapNode(row(recipeId):get(MagicRecipeItem).node:child("But_Mid178(Clone)"))
  wait(0.5)
  local dialog = find("MagicRecipeSelectDialog/MagicRecipeSelectDialog")
  return dialog and dialog:get(MagicRecipeSelectDialog)
end
local function confirm()
  tapAt(153, -234)
  wait(0.6)
end
press(pot.but_matlting)
wait(0.6)
shot("workshop_recipes.png")
expect(not choose(7) and not row(8),
  "at one heart, the first recipe for two hearts is locked, and the rest isn't listed")
steps.waitForToast("爱心值不足，尚未解锁")
shot("workshop_locked.png")

local stack, all = user:getItem(Statics.TYPE_MIC, SCROLL), scrolls()
stack:setSum(2)
expect(choose(GIFT_RECIPE).maxselecttCount == 1, "the scrolls aren't enough for two products")
confirm()
steps.waitForToast("道具不足")
steps.press("取消")
wait(0.5)
stack:setSum(all)
local counter = choose(GIFT_RECIPE)
tap("Bar_Price/Label_Count")
steps.answerKeyboard("0")
expect(counter.selectCount == 1, "a chosen number of 0 becomes 1")
hold("Bar_Price/Add", 0.8)
expect(counter.selectCount == 3 and counter.label_Time:text() == "03:00",
  "the highest number is what is left of the recipe")
shot("workshop_count.png")
confirm()
expect(not MagicRecipeDialog.instance and scrolls() == all - 12, "the smelting has begun and taken its scrolls")

-- ---- finished at once; the workshop is closed when the reply comes
local crystals, price = user:getCrystals(), tonumber(pot.but_AddSpeed.label_Price:text())
had = owns(HOURGLASS)
server.delay(2)
press(pot.but_AddSpeed)
UIHelp.hideLoading()
expect(close(), "the workshop can be closed before the late reply")
wait(2)
server.delay(0)
expect(owns(HOURGLASS) == had + 3 and user:getCrystals() == crystals - price,
  "the player has the products and has paid the shown price")
tap("Reward/But_Big237")
wait(0.5)
open()
press(pot.but_matlting)
wait(0.6)
expect(not row(GIFT_RECIPE), "a recipe that was used as often as possible isn't listed")

-- ---- the link breaks during the animation of the finished batch
choose(1)
confirm()
press(pot.but_AddSpeed)
waitFor(function() return pot.isPlaying end)
expectError("the link was cut")
server.cutLink()
wait(5)
waitForResult(pot)
press(pot.but_Confirm)
wait(0.2)
expect(shown(pot.but_matlting) and not pot.finishReward.node:active(),
  "after the reconnect the product can be confirmed")

-- ---- a reply is lost with the link, and sent again
press(pot.but_matlting)
wait(0.6)
choose(1)
confirm()
local function products()
  local product = RecipeDef.datas[2].rewards[1]
  return user:getItemSum(product.type, product.id) / product.finalSum
end
had = products()
server.delay(3)
press(pot.but_AddSpeed)
wait(1)
server.cutLink()
server.delay(0)
waitForResult(pot)
press(pot.but_Confirm)
wait(0.2)
expect(shown(pot.but_matlting) and products() == had + 1, "the product counts once, though its reply was lost")

-- ---- the player is at the magic circle when the reply comes
press(pot.but_matlting)
wait(0.6)
choose(1)
confirm()
server.delay(2)
press(pot.but_AddSpeed)
UIHelp.hideLoading()
tap("Panel_Convert/tap1")
wait(2)
server.delay(0)
tap("Reward/But_Big237")
wait(0.5)
expect(products() == had + 2 and close(), "the reward is shown at the magic circle, and the workshop can be closed")
open()
expect(shown(pot.but_matlting), "nothing is left to collect after the reward was shown")

-- ---- combining pieces
local TARO, MINT, CHERRY, LEGEND = 1, 2, 3, 12
local function pieces(id) return user:getItemSum(Statics.TYPE_STAFF_PIECE, id) end
onBothSides(function(data)
  for id = 0, LEGEND do
    local old = data.storageBlock:getItem(Statics.TYPE_STAFF_PIECE, id)
    if old then data.storageBlock:subItem(Statics.TYPE_STAFF_PIECE, id, old:getSum()) end
  end
  for _, gift in ipairs { { TARO, 2 }, { MINT, 4 }, { CHERRY, 1 }, { 0, 7 }, { 9, 3 }, { LEGEND, 3 } } do
    local item = StorageItem()
    item.type, item.id, item.sum = Statics.TYPE_STAFF_PIECE, gift[1], gift[2]
    data.storageBlock:addItem(item)
  end
  for _, girl in ipairs(data.staffList) do girl.star = girl.id == TARO and 5 or math.min(girl.star, 4) end
end)
local picker
local function openPicker(path)
  tap("Panel_Combin/" .. path)
  wait(0.5)
  picker = find("MagicPieceDialog/MagicPieceDialog"):get(MagicPieceDialog)
end
local function offered()
  local words = {}
  for _, piece in ipairs(picker.showRewardBean) do words[#words + 1] = piece.id .. "x" .. piece.finalSum end
  return table.concat(words, " ")
end
local function pick(place)
  press(picker.grid:getTransList()[place])
  wait(0.5)
end
local function slots()
  local ids = {}
  for slot = 1, 3 do ids[slot] = circle.costItems[slot] and circle.costItems[slot].id or "-" end
  return table.concat(ids, " ")
end

tap("Panel_Convert/tap1")
wait(0.2)
shot("workshop_circle_empty.png")
expect(not find("MicCount") and textOf("UseUp/Label") == "0", "converting costs nothing while nothing is chosen")
openPicker("Item2")
expect(offered() == "1x2", "only pieces of girls with five stars are offered at first, not " .. offered())
tap("MagicPieceDialog/UserProtocol")
wait(0.2)
expect(offered() == "9x3 3x1 1x2 2x4 0x7",
  "all pieces but those of legends are offered, the rarest first: " .. offered())
shot("workshop_picker.png")
pick(2)
tap("Panel_Combin/Rarity")
press(circle.but_add)
steps.waitForToast("没有挑选到合适的碎片")
tap("Panel_Combin/Rarity")
tap("Panel_Combin/Rarity")
press(circle.but_add)
expect(slots() == "1 1 -", "pieces of one rarity replace those of another: " .. slots())
press(circle.but_Combin)
steps.waitForToast("请补全三个相同品质的碎片")
openPicker("Reward0/player0")
expect(offered() == "2x4", "only other pieces of the same rarity are offered")
press(picker.but_AutoPick)
wait(0.5)
openPicker("Item0")
picker:onEvent_AutoPick(nil)
wait(2.5)
expect(slots() == "1 2 2" and textOf("UseUp/Label") == "500", "the missing pieces are put in: " .. slots())
shot("workshop_circle.png")

server.refuseNext(X10403Request, X10403Response.ERROR_102)
press(circle.but_Combin)
steps.waitForToast("投入道具稀有度错误")
local coins = user:getCoins()
press(circle.but_Combin)
waitFor(function() return circle.isPlaying end)
expect(not close(), "the workshop can't be closed during the animation")
waitForResult(circle)
wait(1)
shot("workshop_combined.png")
expect(circle.rewardBean:getItemQuality() == 3 and pieces(TARO) == 1 and pieces(MINT) == 2 and user:getCoins() == coins - 500,
  "three pieces and 500 coins make one of the next rarity")
press(circle.but_Confirm)
wait(0.2)
expect(slots() == "- - -" and textOf("UseUp/Label") == "500",
  "the circle is empty after the combined piece was collected")

-- ---- choosing an article
local stick, chosen = addChild(circle.node, PrefabLoader.getPrefab("MagicDialog/MagicStickDialogItem")):get(MagicStickDialogItem)
stick.node:setPosition({ x = 330, y = 60, z = 0 })
stick:setStick(P_Article.isArticle(Statics.TYPE_MIC, SCROLL), function(article) chosen = article.ID end)
wait(0.2)
press(stick)
expect(chosen == SCROLL and stick.label_Count:text() == "x" .. scrolls(),
  "the chosen article is passed to the callback")

-- ---- an animation without the expected action
function APaintNodeSkel:playActionForce(_, loop) APaintNodeSkel.original.playActionForce(self, 99, loop) end
expectError("no action 99")
onBothSides(function(data) data.storageBlock:getItem(Statics.TYPE_STAFF_PIECE, TARO).sum = 3 end)
press(circle.but_add)
press(circle.but_Combin)
waitForResult(circle)
press(circle.but_Confirm)
tap("Panel_Combin/tap0")
press(pot.but_matlting)
wait(0.6)
choose(1)
confirm()
press(pot.but_AddSpeed)
waitForResult(pot)
expect(close(), "without the animation the products still arrive, and the workshop can be closed")
