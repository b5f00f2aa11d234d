-- The diamond tree, a reward for the new level, comes out of the warehouse.
mission:executeScript(script)
local function isPlanted() return MapLayer.getInstance():firstOfKind(JiaJu.JJK_TREE) end
local hasTree = UserBean.own():getFurnitureSumShop(Statics.TYPE_MONTHCARD, 0) > 0
-- The hand points at the first tree in the warehouse. Once the wish tree is unlocked, it lies there before this one.
local hasWishTree = UserBean.own():getRestaurantLevel() >= PellixStatic.LOCK_LV_WISHTREE
local comesFirst = not hasWishTree or MapLayer.getInstance():getWishTree()
if hasTree and comesFirst and not isPlanted() then
  backToRoom()
  bell('升级的贺礼里有一棵钻石树，已经送进仓库啦！种在店里，它每天都会结出钻石。')
  plantTree('把钻石树搬出来。', isPlanted)
  if isPlanted() then bell('树上冒出钻石的时候，点一下气泡就能摘下来。') end
end
finish()
