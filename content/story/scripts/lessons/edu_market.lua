-- The market.
mission:executeScript(script)
backToRoom()
girl(MINT, TALK, '市场给我们留了一个摊位。多出来的可以卖，缺的可以向邻居买。')
point('市场', '去市场看看。')
show('我的市场', '这里是我们的摊位：选好东西，定个价。')
girl(MINT, TALK, '据我统计，定价不超过原价，半小时内就能卖掉。')
finish()
