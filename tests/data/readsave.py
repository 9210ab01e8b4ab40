"""Reads save files by their published format alone, without any code of the game."""
import struct
import sys


def read(path):
    data = open(path, "rb").read()
    assert data[:17] == struct.pack("<Biiii", 0, 1, -1, 1, 0), "header"
    assert data[17:22] == struct.pack("<Bi", 6, 1), "string object"
    position, length, shift = 22, 0, 0
    while True:
        byte = data[position]
        position += 1
        length |= (byte & 127) << shift
        shift += 7
        if byte < 128:
            break
    assert data[position + length] == 11, "end"
    units = data[position:position + length].decode().encode("utf-16-le")
    key = b"mirelis"
    plain = (unit ^ key[i % 7] for i, (unit,) in enumerate(struct.iter_unpack("<H", units)))
    return b"".join(struct.pack("<H", unit) for unit in plain).decode("utf-16-le")


for path in sys.argv[1:]:
    print(read(path))
