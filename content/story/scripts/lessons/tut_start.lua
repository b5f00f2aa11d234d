-- The first day. The server isn't told what the player does here: its record has the results from the beginning.
local user = UserBean.own()
local function map() return MapLayer.getInstance() end
mission:executeScript(script)
local saved = mission:getstep(script)

-- The game knows by a step's number what it has to feign, and what to give back after a new start.
local function step(number, lesson)
  if saved > number then return end
  mission:setstep(script,number)
  lesson()
end

-- ---- what several steps do

local function openGirls(tip)
  backToRoom()
  point('店员', tip)
  point('店员设置', '在这里给大家安排工作。')
end

-- Returns the name of the area of a girl's card.
local function cardOf(id)
  local names = { '第一位店员', '第二位店员', '第三位店员' }
  local place
  await('the girls', function() return exists(names[1]) end)
  for index, one in ipairs(StaffScreen.listedGirls()) do
    if one:getId() == id then place = index end
  end
  return names[place]
end

local function assign(id, job, tip)
  local card = cardOf(id)
  if not card then return end
  if StaffInteface.instance.seleStaff:getId() ~= id then point(card, '选中' .. StaffDef.datas[id + 1].Name .. '。') end
  point(job, tip)
end

local function openShop(tip, whatFor)
  backToRoom()
  point('经营', tip)
  point('商店', whatFor)
end

local function buyAndPlace(card, tip, kind, design, x, y, facing)
  mission:setJJPosAndDirect(kind,design,x,y,facing)
  point(card, tip)
  awaitPiece()
  mission:showTip(script,'位置正好！点绿色的勾，把它放下。')
  mission:lockAction(script,'d-confirm')
end

local function pay()
  point('经营返回', '摆好了！点返回，就去结账。')
  point('做菜加速是', '保存现在的布置。')
  point('购物车购买', '家具是先摆后付的。')
  await('the receipt', function() return not map().configflag end)
end

-- Moves the table to the left of the screen. In the middle, the girl who speaks would hide the guest.
local function lookBesideTable()
  for _, piece in ipairs(map().jjlist) do
    if piece.bigkind == JiaJu.JJK_ZHUOZI then
      local place = piece.node:position()
      mission:centerShop(script,{ x = place.x + 400, y = place.y - 40, width = 0, height = 0 },1)
      return
    end
  end
end

-- ---- the steps

step(0, function()
  mission:playMusic('morning')
  mission:addSGMH('comic/arrival_0',40,40)
  mission:addSGMH('comic/arrival_1',900,40)
  mission:addSGMH('comic/arrival_2',40,450)
  mission:addSGMH('comic/arrival_3',510,450)
  mission:addSGMH('comic/arrival_4',1100,450)
  mission:endSGMH()
  mission:changeBG('bg4',0)
  mission:playSound('bell')
  bell('叮铃——欢迎来到星栗镇！我是铃铃，替镇上看着钟楼上的大铃铛。')
  bell('街角的老甜品屋关了好多年，大家都盼着它再亮起灯呢。')
  bell('钥匙就交给你啦。对了，该怎么称呼你？')
  clearStage()
  mission:changeName(0)
end)

step(3, function()
  mission:changeBG('bg6',0)
  bell('${name}，就是这里了。大家打扫了一整夜，就等你挂招牌啦。')
  clearStage()
  mission:changeName(1)
  girl(CHESTNUT, SHY, '我饿了！……不、不是！新店长好，我是栗子。奶油？只是试味道！')
  girl(CHESTNUT, WAVE, '大家都在等你分配工作呢，跟我来吧。')
  clearStage()
  mission:removeBG()
end)

step(10, function()
  openGirls('先去见见店员们。')
  assign(CHERRY, '厨师按钮', '樱桃手艺最好，让她做甜品。')
  assign(MINT, '服务生按钮', '薄荷从不记错单，让她招呼客人。')
  point('店员设置左上角返回', '栗子也去端甜品，但愿别偷吃。回店里吧。')
  mission:lockAction(script,'店员设置完毕')
end)

step(15, function()
  clearStage()
  mission:lockAction(script,'等待顾客进店离开')
  mission:sleep(1000)
  girl(CHESTNUT, SURPRISED, '糟了，客人走掉了！店里连一张桌子都没有，总不能让人站着吃呀。')
  openShop('去买一张桌子和一把椅子。', '家具都在商店里，先用铃铃的练习币买。')
  point('桌子tab', '先看看桌子。')
  buyAndPlace('第一个桌子', '就要这张草莓圆桌。', JiaJu.JJK_ZHUOZI, 0, 23, 26, 1)
  point('购买模式商店', '还差一把椅子。')
  point('椅子tab', '椅子在这一栏。')
  buyAndPlace('第一个椅子', '草莓木椅和它正好一对。', JiaJu.JJK_YIZI, 0, 22, 26, 3)
  pay()
end)

step(20, function()
  local function cooking() return map():getChuFangMang() end
  girl(CHERRY, PROUD, '桌椅有了，就看我的了。等着瞧！……咦，面粉呢？')
  backToRoom()
  point('买食材', '食材商店里有面粉。')
  point('第一种食材', '点一下，就买下一整份。')
  point('买食材关闭', '面粉到手，回厨房去。')
  await('the cook', function() return map():getChuFangXian(0) end)
  lookAt('灶台气泡inmap')
  pointInMap('灶台气泡', '点工作台上的气泡，选一种甜品。', function() return exists('第一道菜') end)
  point('第一道菜', '第一份，就做草莓蛋糕。')
  mission:sleep(800)
  if UIHelp.isShowFullDialog() then point('菜单返回', '回去看看樱桃做得怎么样。') end
  await('the heat', function() return cooking() and cooking().nowevent:isJobRunning() end)
  lookAt('灶台气泡inmap10')
  girl(CHERRY, TALK, '火候我调好了。以后看见温度计就点一下，能多做几份。')
  pointInMap('灶台气泡10', '还要烤一会儿。点一下看看。', function() return exists('做菜加速') end)
  point('做菜加速', '等不及的话，可以加速。', function() return exists('做菜加速是') end)
  point('做菜加速是', '这次的三个加速器，铃铃请客。')
  local function isServed()
    local dialog = TakeTempeDialog.getInstance()
    return dialog and dialog.but_Contrim.node:activeInScene() and not dialog.isCollectMenuing
  end
  -- The dialog opens by itself, unless the game was in the background just then.
  await('the cake', function() return isServed() or cooking().nowevent:isWaitingForTap() end)
  if not isServed() then pointInMap('灶台气泡10', '烤好啦！点一下，把蛋糕端出来。', function() return not cooking().nowevent:isWaitingForTap() end) end
  await('the plate with it', isServed)
  celebrate('完成界面是', '好香！把蛋糕端出来吧。')
  await('the plate', function() return not cooking() end)
end)

step(35, function()
  showInMap('点击橱柜', '甜品放进了橱柜，客人只买这里的。')
  girl(CHESTNUT, SHY, '蛋糕少了一角？一、一定是你看错了。')
  girl(CHESTNUT, SURPRISED, '啊，门口有脚步声！')
  clearStage()
  map():addGKTeach(35)
  await('the guest', function()
    for _, event in ipairs(map().eventlist) do
      if event.eid == CTEvent.EID_JINMEN then return false end
    end
    return true
  end)
  lookBesideTable()
  mission:sleep(2000)
  girl(CHESTNUT, CHEER, '第一位客人！等盘子空了，金币就会飞进我们的钱袋。')
end)

step(40, function()
  bell('开张大吉！不知道接下来做什么的时候，就看看任务。')
  backToRoom()
  map():movescreentomid(false)
  mission:setTeachMission(true)
  point('任务列表', '已经有一个任务完成了。')
  point('领取奖励', '领取奖励吧。')
  celebrate('任务奖励确定')
  mission:setState(1)
  mission:setTeachMission(false)
  celebrate('升级确定')
end)

step(43, function()
  girl(CHESTNUT, THINK, '以后客人多了，这里可转不开身。要是墙能往外挪一点就好了。')
  openShop('用刚拿到的钻石扩张吧。', '扩张也在商店里。')
  point('扩张icon', '扩张在这里。')
  point('第一个扩张', '扩张到 8×7。')
  await('the builders', function() return user.gameData.restaurantXTileSum == 8 end)
end)

step(45, function()
  backToRoom()
  mission:sleep(1500)
  girl(CHESTNUT, HAPPY, '真的变宽了！再打扮一下，人气高了，客人也会更多。')
  openShop('再添一盆绿叶和一幅窗帘。', '又是熟悉的商店。')
  point('装饰icon', '装饰在这里。')
  point('装饰tab', '先看看摆设。')
  buyAndPlace('第一个装饰品', '墙角放一盆绿叶。', JiaJu.JJK_ZHUANGSHI, 0, 18, 31, 0)
  point('购买模式商店', '墙上也有点空。')
  point('墙饰tab', '墙饰就在旁边一栏。')
  buyAndPlace('第一个墙饰', '薄荷窗帘，看着就凉快。', JiaJu.JJK_QIANGSHI, 1, 19, 32, 2)
  pay()
  backToRoom()
  show('人气', '前面是人气：客人吃得满意就涨，越高，路过的人越多。后面是满意度：多摆家具就涨，是人气的上限。')
end)

step(50, function()
  bell('店里像样了，还缺一位在街上招呼客人的。摇摇铃，看谁会来？')
  backToRoom()
  point('店员', '去召唤新店员。')
  point('召唤店员', '铃声从这里传出去。')
  point('召唤一次', '召唤一次。')
  point('做菜加速是', '这 100 钻石铃铃来出。')
  mission:lockAction(script,'zhaohuan')
  celebrate('召唤完毕是')
end)

step(55, function()
  backToRoom()
  girl(TARO, SLEEPY, '唔……被铃声叫醒了。有能边打盹边做的工作吗……')
  openGirls('给芋圆也安排一份工作。')
  assign(TARO, '招待按钮', '去门口发传单，别睡着就好。')
  point('店员设置左上角返回', '有人发传单，进店的客人更多。')
end)

step(60, function()
  ScriptManager.jiaxieyi(60, true)
  backToRoom()
  bell('刚才花的都是铃铃的练习币。现在钱袋里的，才是店里真正的本钱。')
  bell('仓库里还有旧桌椅和一座烤炉，搬出来就能用。有不懂的，就翻翻帮助。')
  girl(CHESTNUT, CHEER, '${name}，从今天起请多关照！一起让全镇都闻到香味吧。')
end)

clearStage()
mission:setstep(script,100)
mission:endTeach()
mission:endScript(script)
