-- Everything that was bought is where the player has put it. Then the restaurant is extended.
local steps, shops = require("steps"), require("shops")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local map = MapLayer.getInstance()
local table_ = map:getJiaJuByPos(24, 25)
expect(table_.bigkind == JiaJu.JJK_ZHUOZI and table_.smallkind == 1 and table_.jjbean.uid > 0,
  "the bought table is where the player has put it")

UIHelp.showLimitShop()
steps.waitForToast("神秘商店尚未开放，需要餐厅等级达到15级")

-- In the game and on the server.
for _, size in ipairs(Expand_Restaurant.datas) do size.UnlockLv, size.UnlockGPLimit = 1, 0 end
shops.open()
shops.turnTo(5, 0)
local nextSize, sizeAfter = shops.titles():match("(%S+) %S+ (%S+)")
shops.buy(sizeAfter)
steps.waitForToast("完成上一项解锁")
shops.buy(nextSize)
steps.waitForToast("升级餐厅成功")
local data = user.gameData
expect("店面" .. data.restaurantXTileSum .. "×" .. data.restaurantYTileSum == nextSize and not find("Shop/ContentGroup"),
  "the restaurant has the next size, and the shop has closed")
shops.open()
expect(shops.titles():match("%S+") == sizeAfter, "the list of sizes begins with the following one")
