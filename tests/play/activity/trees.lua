-- options: --player settled
-- The player's wish tree, diamond tree and feeding box, each from a tap on the map to its reward.
local steps, fingers = require("steps"), require("fingers")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local function block() return user.gameData.baseBlock end
local function dew() return user:getItemSum(75, 124) end
local takeReward = require("steps").takeReward
local function slot(place) return WishTreeInterface.getInstance().grid.itemList[place].node end
local function press(node, path)
  wait(0.5)
  tapOn(node:child(path))
end
local function answer(word)
  wait(0.6)
  for _, button in ipairs(UIHelp.getNofityContainsType(Tip).node:children()) do
    if button:get(PellixButton) and button:get(PellixButton).label:text() == word then return press(button, "") end
  end
end

-- ---- the wish tree
fingers.tap(fingers.piece(JiaJu.JJK_WISHTREE).node, 110)
waitFor("WishTreeInterface")
wait(0.6)
shot("wish_tree.png")
expect(textOf("WishTreeInterface/Level") == "Lv.2" and textOf("Blessings/Label") == "10/40",
  "two neighbours have blessed the wish tree")
expect(slot(3):child("Locked/Label"):get(Label):text() == "当许愿树等级达到3级后解锁", "the next slot says which level opens it")

press(slot(2), "Add")
waitFor("WishTreeSelectInterface")
wait(0.6)
shot("choice.png")
tap("IconGroup/item5")
tap("IconTable/item3")
wait(0.3)
shot("choice_decorations.png")
tap("WishTreeSelectInterface/Scroll View/Grid/Item/Wish")
waitFor(function() return not find("WishTreeSelectInterface") end)
expect(slot(2):child("Wish/Name"):get(Label):text() == "樱花树", "the wish is in the free slot")

press(slot(2), "Wish/Filling/Change")
tap("WishTreeSelectInterface/Scroll View/Grid/Item/Wish")
answer("否")
expect(block().wishTree.treeItems[2].resId == 20, "the wish isn't replaced without a yes")
tap("WishTreeSelectInterface/CloseButton")

press(slot(1), "Wish/Filling/Water")
waitFor(function() return dew() == 0 end)
shot("wish_full.png")
press(slot(2), "Wish/Filling/Water")
steps.waitForToast("祈愿露水不足")
local books = user:getItemSum(31, 1)
press(slot(1), "Wish/Full/Claim")
takeReward()
expect(user:getItemSum(31, 1) == books + 3 and slot(1):child("Add"):active(),
  "a full wish is paid, and its slot is free")

tap("WishTreeInterface/LevelUp")
wait(0.6)
expect(textOf("NotYet/Label") == "升级许愿树还需要累计获得310祈愿值", "the window says how many points are missing for the next level")
shot("level.png")
tap("NotYet/Cancel/But_Big237")
tap("WishTreeInterface/Records")
waitFor("WishTreeRecordInterface")
wait(0.6)
expect(textOf("Grid/Item/Deed"):find("各增加5点祈愿值"), "the records list the neighbours' blessings")
expect(WishTreeRecordItem.withoutColours("[388A3e]小[ff]满[abc]") == "小满[abc]",
  "names in the records have no colour codes")
shot("records.png")
tap("WishTreeRecordInterface/CloseButton")
tap("WishTreeInterface/CloseButton")

-- ---- the diamond tree
local tree, crystals = fingers.piece(JiaJu.JJK_TREE), user:getCrystals()
wait(0.5)
fingers.tap(tree.paopaintnode.node)
takeReward()
expect(user:getCrystals() == crystals + 10, "a diamond tree of level 2 pays ten crystals")
steps.onBothSides(function(data) data.baseBlock.selfMonthCard.heapReapTimes = 95 end)
steps.requestAs(13, GetFriendMonthCardRewardRequest, { friendId = user:getUserId() })
waitFor(function() return tree.paovisible end) -- a friend's harvest has completed the points for the bonus
server.change(user:getUserId(), function(data) data.baseBlock.selfMonthCard.heapReapTimes = 130 end)
fingers.tap(tree.node, 90)
waitFor("TreeDialog")
wait(0.6)
expect(textOf("TreeDialog/Growth") == "52/100" and textOf("TreeDialog/Points") == "100/100",
  "the bars show growth and points")
expect(textOf("TreeDialog/Harvesters") == "昨天有4个好友领取了钻石", "the window says how many friends harvested yesterday")
shot("diamond_tree.png")
tap("TreeDialog/Claim/But_Mid178")
takeReward()
expect(user:getCrystals() == crystals + 30 and textOf("TreeDialog/Claim") == "累计中", "the bonus is paid once")
server.change(user:getUserId(), function(data)
  data.baseBlock.selfMonthCard.heapReapTimes, data.baseBlock.selfMonthCard.exp = 7, 301
end)
local harvested = X11309Response()
harvested.type = X11309Response.TREE_HARVESTED
server.tell(harvested)
waitFor(function() return textOf("TreeDialog/Points") == "7/100" end, 10)
expect(textOf("TreeDialog/Level") == "3" and textOf("TreeDialog/Yield") == "15",
  "the open window shows the level that the tree has reached by a friend's harvest")
tap("TreeDialog/CloseButton")

-- ---- the feeding box
local map = MapLayer.getInstance()
wait(0.5)
fingers.tap(map.fishbox.node, 20)
waitFor("FishBoxInterface")
wait(0.6)
expect(textOf("FishBoxInterface/Sum") == "当前累计小鱼干数量:5" and textOf("FishBoxInterface/Stock") == "持有:20",
  "the window shows the fish in the box and the player's own")
shot("fish_box.png")
tap("FishBoxInterface/FeedBack")
steps.waitForToast("VIP7开启自动回鱼功能")
tap("FishBoxInterface/Help")
wait(0.6)
expect(textOf("FishBoxHelpInterface/Scroll View/Grid/Item/Title") == "投食箱Lv.5奖励",
  "the list of levels begins with the highest")
for chance, text in pairs({ [0.3333] = "33.3%", [1] = "100%", [0.125] = "12.5%" }) do
  expect(FishBoxItemPercent.asPercent(chance) == text, text)
end
shot("fish_box_levels.png")
tap("FishBoxHelpInterface/CloseButton")
tap("FishBoxInterface/CloseButton")

-- ---- from VIP 7 on, friends and neighbours who feed the player's box get a fish back
local FRIEND, FISH = 11, 125
steps.onBothSides(function(data) data.userData.vip_exp, data.userData.autoRefish = 600, true end)
server.change(FRIEND, function(data) data.storageBlock:addItem(StorageItem(63, FISH, 1)) end)
steps.whileLinkIsBroken(function()
  steps.requestAs(FRIEND, X11521Request, { friendId = user:getUserId(), sum = 1 })
end)
waitFor(function() return not block():canfish(FRIEND) end)
expect(user:getItemSum(63, FISH) == 19, "the player has given the friend a fish")
steps.jumpDays(24)
steps.closeAll()
expect(#block().feedUserIdList == 2 and user:getItemSum(63, FISH) == 17, "two neighbours get a fish back on the next day")
fingers.tap(map.fishbox.node, 20)
waitFor("FishBoxInterface")
wait(0.6)
tap("FishBoxInterface/Claim/But_Mid178")
answer("确定")
takeReward()
expect(block().catBox.resId == -1 and not map.fishbox.node:active(),
  "the feeding box disappears when its reward is claimed")
waitFor(function() return not find("FishBoxInterface") end)
require("friends").expectKnownAsOnServer("after the neighbours' blessings")

-- ---- a friend's tree
local friend = 13
NetSender.sendWishTreeFriendWish(friend, nil)
takeReward()
expect(dew() == 4 and not block():canwish(friend), "a blessing brings dew, and counts once a day")
BeanInstance.getInstance().visitBean = user -- the player's own tree stands in for the friend's
UIHelp.showWishTreeInterfaceFriend()
wait(0.6)
shot("friends_tree.png")
UIHelp.showWishTreeHelpDialog(block().wishTree.treeItems[1], 0)
wait(0.6)
shot("fulfil.png")
server.refuseNext(X11514Request, X11514Response.ERROR_102)
tap("WishTreeHelpDialog/Give")
steps.waitForToast("钻石不足")
BeanInstance.getInstance().visitBean = nil
back()

steps.jumpDays(24)
expect(block():canwish(friend) and block().wishTree.dailyWishSum == 0,
  "after midnight the player can bless the same friend again")

-- ---- a friend pays for a wish while its owner replaces it by another
UIHelp.showWishTreeInterface()
wait(0.6)
server.change(user:getUserId(), function(data)
  for _, wish in ipairs(data.baseBlock.wishTree.treeItems) do wish.nowWish = wish.needWish end
end)
press(slot(2), "Wish/Filling/Change")
wait(0.6)
tap("WishTreeSelectInterface/Scroll View/Grid/Item/Wish")
answer("是")
steps.waitForToast("这个愿望刚刚实现了，先把它领走吧~")
waitFor(function() return not find("WishTreeSelectInterface") end)
press(slot(2), "Wish/Full/Claim")
takeReward()
