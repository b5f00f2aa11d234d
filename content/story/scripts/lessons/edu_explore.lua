-- The girls can be sent out to spread the word. The player may have done so already, because the goals lead there, too.
mission:executeScript(script)
backToRoom()
local isFree = not mission:isTrue('该区域正在宣传') and not mission:isTrue('该区域宣传完成')
if isFree then
  girl(MINT, TALK, '统计过了：镇上还有八成的人不知道我们重新开张。建议外出宣传。')
  point('外出宣传', '打开镇上的地图。')
  point('住宅小区', '先从最近的地方开始。')
end
girl(MINT, TALK, '回来时会带着建材和礼物。出门期间不能在店里工作，请留够人手。')
if isFree then point('住宅小区添加店员', '选出要去的店员，再让她们出发。') end
finish()
