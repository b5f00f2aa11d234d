-- options: --player settled
-- The player's own stall: offering, advertising, locking, withdrawing, collecting; more places, and the next level of
-- the stall.
local steps, market = require("steps"), require("market")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local function place(n) return market.row(MyMarketInterface, n) end
local function butter() return user:getStorageMaterialCount(market.BUTTER) end

-- ---- "sell" in the warehouse leads to the first free place
steps.openDishes()
tap("GoodShelf/swit_Store")
tap("GoodShelf/Bottom/IconGroup/item5")
tap("GoodShelf/Center/Material/Scroll View/Content/Grid/MaterialItem")
tap("GoodShelf_Handle/material/Sell")
expect(market.ready(MarketSelectDialog).placeId == 3, "the goods from the warehouse go to the first free place")
expect(GoodListInteface.getInstance().topTable.nowindex == 5,
  "the dialog for choosing goods is on the tab of the ingredients")
UIHelp.removeAllNotification(true)

-- ---- the next level of the stall
local screen = market.open()
expect(screen.tipPoint:getCount() == 1 and screen.wanttipPoint:getCount() == 1,
  "the market's buttons count one sale and one ended order")
local coins = user:getCoins()
tap("Bottom/Updata")
wait(0.5)
expect(textOf("Effect/PriceAdd") == "150%", "the question shows the highest price at the next level")
shot("upgrade.png")
steps.press("确定")
steps.waitForToast("升级成功")
expect(user:getCoins() == coins - 27000 and textOf("Bottom/Lv") == "Lv.4", "the stall's next level is paid")

-- ---- a sold offer
tap("Bottom/ButtonMarket")
expect(place(5).isInvitPosition and not place(6).isInvitPosition,
  "the first locked place is the one for inviting friends")
wait(2)
shot("own_stall.png")
local income = place(0).bean.marketPrice * place(0).bean.sum
coins = user:getCoins()
steps.tapNode(place(0).node)
wait(0.5)
shot("sold.png")
local button = place(3).but_PullOn.node
NetSender.sendMarket_CheckSelfMarket(nil) -- the same reply comes when another offer was sold
wait(0.5)
expect(alive(button), "a finger on another place of the stall still presses its button")
tap("MarketSelled/getCoins")
steps.takeReward()
expect(user:getCoins() == coins + income and not place(0).bean, "the sold goods are paid and their place is free")

-- ---- an offer with an advertisement
local had = butter()
steps.tapNode(place(0).but_PullOn.node)
market.ready(GoodListInteface)
tap("TopTable/item5")
wait(0.2)
shot("picker.png")
market.pick(GoodListInteface, 5, "黄油")
local terms = market.ready(MarketSelectDialog)
expect(terms.isAd and terms.lowPrice == 21 and terms.maxPrice == 45, "the price can be 70% to 150% of 30")
tap("SelectCount/ColorItem_Color5")
steps.press("上架")
steps.waitForToast("数量不够呐，暂时不能上架哦！")
hold("Bar_Price/Add", 1.2)
expect(terms.selectPrice == 45, "a held button stops at the highest price")
hold("Bar_Price/Add", 0.35) -- a slow tap
steps.waitForToast("无法设置更高价格了哦，请升级市场等级")
tap("Bar_Price/min")
tap("Bar_Price/Add")
tap("SelectCount/ColorItem_Color1")
expect(textOf("MarketSelectDialog/Item/Currency_Coins") == "220", "ten pieces at 22 coins bring 220 coins")
wait(2)
shot("listing.png")
steps.press("上架")
steps.waitForToast("商品发布成功啦~")
wait(0.5)
expect(not GoodListInteface.getInstance() and butter() == had - 10 and place(0).bean.isAd,
  "the offer is on the stall with its advertisement")
expect(market.text(place(0), "Food/Label_Count") == "[494949]×10[388a3e](-8)",
  "the offer is marked as 8 below the usual price")

-- ---- a building material, whose price moves by 100 at each tap
local planks = StorageItem()
planks.type, planks.id, planks.sum = Statics.TYPE_BUILDMATERIAL, 14, 10
UIHelp.showMarketSelectDialog(planks.type, nil, nil, planks, 3, nil)
terms = market.ready(MarketSelectDialog)
hold("Bar_Price/Add", 0.35)
expect(terms.selectPrice >= 500, "a slow tap raises the price like a quick one, from 400 to " .. terms.selectPrice)
back()
wait(0.5)

-- ---- the same offer again, for friends with a password; then it is withdrawn
steps.tapNode(place(3).node:child("addMenu"))
expect(market.ready(GoodListInteface).topTable.nowindex == 5, "the dialog opens on the tab used last")
market.pick(GoodListInteface, 5, "黄油")
terms = market.ready(MarketSelectDialog)
expect(terms.selectPrice == 22 and terms.selectCount == 10 and find("AdCdLabel"),
  "price and number are those used last, and the next advertisement has to wait")
tap("Bar_Pwd/UserProtocol")
market.typePassword("17<2")
tap("Bar_Pwd/WhichPwd")
shot("password.png")
market.typePassword("34")
expect(not find("PwdInput/Num0"), "a password has four digits")
steps.press("上架")
waitFor(function() return place(3).bean end)
expect(place(3).bean.passwd == "1234" and place(3).bean.friendLock, "the offer is for friends, with the password")
agree()
local crystals = user:getCrystals()
wait(2)
steps.tapNode(place(3).but_PullOff.node)
wait(0.5)
expect(textOf("MyMarketTip/Password/Label") == "1234", "the player can look up the offer's password")
shot("taking_down.png")
tap("MyMarketTip/PullOff")
waitFor(function() return not place(3).bean end)
expect(butter() == had - 10 and user:getCrystals() == crystals - 5,
  "withdrawing an offer costs 5 crystals and returns the goods")

-- ---- neighbours buy while the stall is open. Drawing it again must not restore what they bought
NetSender.sendMarket_PullOn(market.BUTTER, Statics.TYPE_DISH_MATERIAL, 5, 22, "", false, 3, false, nil)
waitFor(function() return place(3).bean end)
jump(0.5)
waitFor(function() return MainScreen.soldGoods() == 2 end, 45)
steps.tapNode(place(6).but_Unlock.node)
steps.press("是")
waitFor(function() return place(5).but_PullOn.node:active() end)
expect(user:getCrystals() == crystals - 205 and place(0).bean.isSold,
  "the sixth place costs 200 crystals, and the sale is shown")
coins = user:getCoins()
steps.press("一键领取")
wait(1)
steps.takeReward()
expect(user:getCoins() == coins + 330 and not find("Reward/But_Big237"),
  "both sales pay the full price and are shown in one window")

-- ---- the link breaks instead of the reply
expectError("the link was cut")
server.cutAt(X11008Request)
steps.tapNode(place(1).but_PullOff.node)
steps.press("是")
wait(15)
agree()

-- ---- over a slow line: the picker for another place is open by the time of the answer
steps.tapNode(place(1).but_PullOn.node)
market.pick(GoodListInteface, 5, "黄油")
market.ready(MarketSelectDialog)
server.delay(12)
steps.press("上架")
server.delay(0)
wait(5.5) -- the busy sign has given up
back()
wait(0.6)
back()
wait(0.8)
steps.tapNode(place(3).but_PullOn.node)
market.ready(GoodListInteface)
waitFor(function() return place(1).bean end, 15)
wait(0.5)
expect(GoodListInteface.getInstance(), "a late reply doesn't close the dialog for another place")
