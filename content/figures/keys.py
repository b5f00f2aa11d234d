"""The keys of a motion. Between two keys the game goes in a straight line."""


def thinned(keys, tolerance):
    """Leaves out the keys that lie close enough to a straight line between their neighbours. If nothing moves, only one
    key is left."""
    if all(key[1:] == keys[0][1:] for key in keys):
        return keys[:1]
    return straightened(keys, tolerance)


def straightened(keys, tolerance):
    first, last = keys[0], keys[-1]

    def error(key):
        share = (key[0] - first[0]) / (last[0] - first[0])
        return max(abs(a + (b - a) * share - value) for a, b, value in zip(first[1:], last[1:], key[1:]))

    worst = max(range(len(keys)), key=lambda i: error(keys[i]))
    if error(keys[worst]) <= tolerance:
        return [first, last]
    return straightened(keys[: worst + 1], tolerance)[:-1] + straightened(keys[worst:], tolerance)
