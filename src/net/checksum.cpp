#include "net/checksum.h"

#include <openssl/evp.h>

namespace game {

std::string checksumOf(std::string_view file) {
  unsigned char digest[EVP_MAX_MD_SIZE], spelled[2 * EVP_MAX_MD_SIZE];
  unsigned size = 0;
  EVP_Digest(file.data(), file.size(), digest, &size, EVP_md5(), nullptr);
  const int length = EVP_EncodeBlock(spelled, digest, int(size));
  return {reinterpret_cast<char*>(spelled), size_t(length)};
}

}  // namespace game
