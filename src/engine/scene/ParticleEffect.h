// Sparks, glows and bursts. docs/figures.md describes their file.
#pragma once

#include <string>

#include "engine/draw/Drawable.h"

namespace vextor {

struct ParticleData;

class ParticleEffect : public Drawable {
 public:
  /// Starts the effect in the asset at `path`. A missing one is a faint labelled ring.
  explicit ParticleEffect(std::string_view path);
  explicit ParticleEffect(std::shared_ptr<const ParticleData> data);

  bool IsStandIn() const { return data_ == nullptr; }
  void Restart();

  /// Multiplies its size.
  void ScaleBy(float factor);

  void Draw(const Canvas& canvas) const override;
  Rect Bounds() const override;

 private:
  void Advance();
  bool Moving() const;

  std::string path_;
  std::shared_ptr<const ParticleData> data_;
  double age_ = 0;
  float scale_ = 1;
  Subscription frame_;
};

}  // namespace vextor
