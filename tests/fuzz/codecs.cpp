// Compressed and Base64 bytes, byte arrays, stored records and dates. The first byte chooses the reader.
#include "common/codecs.h"

#include <unistd.h>

#include "common/archives.h"
#include "defs/date.h"
#include "tests/fuzz/fuzzing.h"
#include "text/ct_tools.h"
#include "wire/byte_array.h"
#include "wire/data_base.h"

namespace game {

// Hands the input without its first byte to the one reader which that byte selects; an unknown
// letter does nothing. samples() makes valid inputs with the matching letters in front, so the two
// must be changed together. Readers that want a file get one in a folder whose name holds the
// process number, which keeps parallel runs apart.
static const std::string folder = std::filesystem::temp_directory_path() / ("codecs" + std::to_string(getpid()) + "/");
static const std::string key = "12345678";

static std::string asFile(const std::string& name, std::string_view bytes) {
  // Empties the folder first, so nothing unpacked from an earlier input is left over. An earlier
  // file from here is gone as well.
  Files::remove(folder);
  Files::write(folder + name, bytes);
  return folder + name;
}

void decode(std::string_view all) {
  if (all.empty()) return;
  const std::string bytes(all.substr(1));
  switch (all[0]) {
    case 'g': ZipUtils::UnZipByte(asBytes(bytes)); break;
    case '2': ZipUtils::UnZipFile(asFile("in", bytes), folder + "out", ZipEnum::BZIP2); break;
    case 'z': ZipUtils::UnZipFiles(asFile("in", bytes), folder + "out/", key); break;
    case 'b': DovBase64::decode(bytes); break;
    case 'h': DovBase64::removeHtml(bytes); break;
    case 'd': DESUtils::Decrypt(bytes, key); break;
    case 'r': DataBase::isLegal(asBytes(bytes)); break;
    case 't': Date::parseDate(bytes, true); break;
    case 'x': AnyConvert::x2h(bytes, 36); break;
    // The loop has no condition: it reads a text, a length and that many bytes in turn until a
    // read throws, which the caller takes as a refusal.
    case 'a':
      for (const auto array = make<ByteArray>(asBytes(bytes));; array->readByteArray(array->readInt()))
        array->readUTF();
  }
}

std::map<std::string, std::string> samples() {
  const std::string text = "草莓 and cream 🍓";
  ZipUtils::ZipFile(asFile("cake.jpg", text), folder + "bzip2", ZipEnum::BZIP2);
  // By now the folder holds cake.jpg and bzip2. Another asFile() before the results are read would
  // delete them.
  ZipUtils::ZipFiles(folder, folder + "zip", 0, key, "");
  return {{"gzip", "g" + gzip(text)},
          {"bzip2", "2" + *Files::read(folder + "bzip2")},
          {"zip", "z" + *Files::read(folder + "zip")},
          {"base64", "b" + toBase64(text)},
          {"html", "h<b>" + text + "</b>"},
          {"des", "d" + DESUtils::Encrypt(text, key)},
          {"record", "r" + text + md5(text)},
          {"time", "t202702282358"},
          {"number", "xCAKE"},
          {"array", "a" + std::string(viewOf(ByteArray::getByteArrFromUTF(text)))}};
}

}  // namespace game
