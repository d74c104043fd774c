// A fresh pair of Ed25519 keys in PEM form.
#pragma once

#include <openssl/pem.h>

#include <string>

#include "engine/Owned.h"

namespace vextor {

struct SigningKeys {
  SigningKeys() {
    const Owned<EVP_PKEY, EVP_PKEY_free> key(EVP_PKEY_Q_keygen(nullptr, nullptr, "ED25519"));
    const Owned<BIO, BIO_free> text(BIO_new(BIO_s_mem()));
    char block[1024];
    PEM_write_bio_PrivateKey(text.get(), key.get(), nullptr, nullptr, 0, nullptr, nullptr);
    privateKey.assign(block, BIO_read(text.get(), block, sizeof block));
    PEM_write_bio_PUBKEY(text.get(), key.get());
    publicKey.assign(block, BIO_read(text.get(), block, sizeof block));
  }

  std::string privateKey, publicKey;
};

}  // namespace vextor
