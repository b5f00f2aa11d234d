-- The mystic shop.
mission:executeScript(script)
backToRoom()
lookAt('神秘商店inmap')
girl(CHESTNUT, SURPRISED, '店长，街上多了一家小铺子！昨天明明还没有的。')
pointInMap('神秘商店', '过去看看卖些什么。')
bell('这里每四小时换一批货，每样只卖一次。路过时看一眼就好。')
finish()
