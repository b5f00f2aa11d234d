-- The portal opens, and the first team is put together.
mission:executeScript(script)
backToRoom()
bell('去遗迹的传送门修好了。这些护符是门票，请收好。')
mission:getItems(script,'63_102_10')
-- The portal shows itself only to those who have had this lesson.
mission:setstep(script,100)
lookAt('传送阵inmap')
bell('看，它亮了。门后的遗迹里，住着从橱窗里逃走的甜点。')
pointInMap('传送阵', '进去看看。', function() return SelectStage.instance ~= nil end)
if exists('第一个关卡') then
  point('第一个关卡', '从这一关开始。')
  show('副本详情', '这里是对手。队伍的战力够得上推荐战力，就不用担心。')
  point('出发按钮', '去挑选队员。')
  point('编队快速编队', '让战力最高的五位店员上场。')
  show('编队出发', '准备好就出发吧。护符只在打赢时用掉。')
end
finish()
