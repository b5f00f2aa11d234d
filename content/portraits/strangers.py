"""Guests and townspeople as large as the girls, for pictures: they have no moving figures."""
import hats
import headwear
from cast import Girl
from drawing.palette import PINK
from pen import enlarged, put

SMALL_HATS = {name: hat for name, hat in hats.HATS.items() if name not in headwear.HATS}


def enlarged_hat(hat):
    return lambda cloth, band: put(enlarged(hat(cloth, band, False), 2.13), 2, 2)


headwear.HATS |= {name: enlarged_hat(hat) for name, hat in SMALL_HATS.items()}


def stranger(look):
    return Girl(look, 'cake', PINK, 'talk', pattern='pleats')
