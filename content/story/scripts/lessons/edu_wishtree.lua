-- The wish tree comes out of the warehouse, and gets its first wish.
mission:executeScript(script)
backToRoom()
bell('仓库里那棵小树醒啦！它是许愿树，把愿望挂上去，就会慢慢结出来。')
local function isPlanted() return MapLayer.getInstance():getWishTree() end
if not isPlanted() then plantTree('把许愿树搬出来。', isPlanted) end
if isPlanted() then
  lookAt('祈愿树inmap')
  showInMap('祈愿树', '以后点一下许愿树，就能许愿。') -- just now a bubble may lie over it
  NetSender.sendGetWishTree(function(code) if code == 0 and mission.thread then UIHelp.showWishTreeInterface() end end)
  await('the wishes', WishTreeInterface.getInstance)
  mission:sleep(800)
end
if exists('空白许愿栏') then
  point('空白许愿栏', '这根枝头还空着。')
  show('第一个道具许愿按钮', '想要什么，就在这里许下愿望。')
end
mission:getItems(script,'75_124_5')
bell('许愿要用露水，先给你一些。去给邻居的树送祝福，还能得到更多。')
finish()
