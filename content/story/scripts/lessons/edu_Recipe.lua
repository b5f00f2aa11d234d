-- The alchemist opens her workshop.
mission:executeScript(script)
backToRoom()
lookAt('inmap炼金')
bell('街角来了一位炼金术师，叫紫苏。那口大锅里，煮的可不是汤。')
mission:getItems(script,'75_54_1')
pointInMap('炼金角色', '去和她打个招呼吧。', function() return exists('碎片合成') end)
mission:sleep(800)
if exists('熔炼按钮') then show('熔炼按钮', '选好配方，材料就能熔炼成更好的东西。') end
show('碎片合成', '在这一页，三个碎片能合成更好的一个。')
bell('这张魔法卷轴送给你。卷轴用得越多，紫苏肯教的配方就越多。')
finish()
