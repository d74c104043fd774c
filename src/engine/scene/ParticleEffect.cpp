/*
 * Shows an effect's particles as a function of its age. Advance adds the frame's time and emits
 * `changed`; Draw and Bounds then both go through ForEachParticle, which works out each living
 * particle afresh from seeded Dice. So both find the same particles in the same places as long as
 * age_ stays the same.
 */
#include "engine/scene/ParticleEffect.h"

#include <utility>

#include "engine/draw/Canvas.h"
#include "engine/scene/SceneAssets.h"
#include "engine/time/Loop.h"

namespace vextor {
namespace {

constexpr Rect standInFrame{-48, -48, 96, 96};

/// A particle's own dice. So an effect is a function of its age: it keeps no particles, costs nothing while nobody
/// looks, and leaves the game's dice alone.
class Dice {
 public:
  // Each particle of each generation gets its own seed: the generation sits in the low bits, the
  // particle from bit 32 and the layer from bit 56. A particle index below 2^24 stays clear of the
  // layer's bits.
  Dice(uint64_t layer, uint64_t particle, uint64_t generation) : state_(layer << 56 ^ particle << 32 ^ generation) {}

  float operator()(Spread spread) {
    uint64_t bits = state_ += 0x9E3779B97F4A7C15;  // SplitMix64
    bits = (bits ^ bits >> 30) * 0xBF58476D1CE4E5B9;
    bits = (bits ^ bits >> 27) * 0x94D049BB133111EB;
    // The top 24 bits fit a float exactly, so the share runs from 0 to just below 1.
    return Lerp(spread.from, spread.to, (bits >> 40) / static_cast<float>(1 << 24));
  }

 private:
  uint64_t state_;
};

// The dice come by value and are drawn in a fixed order, so a particle keeps its numbers from
// frame to frame. A new draw put between the others would change all that follow it.
Transform Flight(const Emitter& emitter, Dice dice, float seconds) {
  const Vec2 birthplace{dice({emitter.area.x, emitter.area.Right()}), dice({emitter.area.y, emitter.area.Bottom()})};
  const float direction = dice(emitter.direction);
  const Transform heading = Transform::Of(birthplace, {1, 1}, direction);
  // The distance covered at speed 1. With drag 2 it is 0.43 after one second and nears 0.5;
  // without drag it is the time itself, which also avoids a division by 0.
  const float underWay = emitter.drag > 0 ? (1 - std::exp(-emitter.drag * seconds)) / emitter.drag : seconds;
  // Gravity is added after the heading is applied, so it pulls the same way whatever the
  // particle's direction, and drag does not slow it.
  const Vec2 position = heading(Vec2{0, -dice(emitter.speed) * underWay}) + emitter.gravity * (seconds * seconds / 2);
  const float size = dice(emitter.size) * ValueAt(emitter.scale, seconds / emitter.life, 1.f);
  const float turn = dice(emitter.turn) + (emitter.aligned ? direction : 0);
  return Transform::Of(position, {size, size}, turn + dice(emitter.spin) * seconds);
}

/// Calls `visit` with the layer, the place and the share of its life of each particle that lives at `age`.
void ForEachParticle(const ParticleData& data, double age, auto visit) {
  for (size_t index = 0; index < data.layers.size(); ++index) {
    const Emitter& emitter = data.layers[index].emitter;
    for (int particle = 0; particle < emitter.count; ++particle) {
      // Counts lives since birth. A loop spaces its particles evenly: with count 4, life 2 and no
      // delay, particle 1 is at 1.5 - 0.25 = 1.25 at age 3, which is a quarter into generation 1.
      const double lives = (age - emitter.delay) / emitter.life - (emitter.loop ? 1.0 * particle / emitter.count : 0);
      if (lives < 0 || (lives >= 1 && !emitter.loop)) continue;
      const float share = lives - std::floor(lives);
      visit(data.layers[index], Flight(emitter, Dice(index, particle, lives), share * emitter.life), share);
    }
  }
}

}  // namespace

ParticleEffect::ParticleEffect(std::string_view path) : ParticleEffect(SceneAssets::Instance().effects.Load(path)) {
  path_ = path;
}

ParticleEffect::ParticleEffect(std::shared_ptr<const ParticleData> data)
    : data_(std::move(data)), frame_(Loop::Instance().On(FrameStep::Update, [this] { Advance(); })) {}

void ParticleEffect::Restart() {
  age_ = 0;
  changed.Emit();
}

void ParticleEffect::ScaleBy(float factor) {
  scale_ *= factor;
  changed.Emit();
}

bool ParticleEffect::Moving() const {
  return data_ && std::ranges::any_of(data_->layers, [&](const ParticleData::Layer& layer) {
           return layer.emitter.loop || age_ < layer.emitter.delay + layer.emitter.life;
         });
}

void ParticleEffect::Advance() {
  if (!Moving() || Time::Delta() <= 0) return;
  age_ += Time::Delta();
  changed.Emit();
}

void ParticleEffect::Draw(const Canvas& canvas) const {
  Canvas scaled = Canvas(canvas).Scale({scale_, scale_});
  if (!data_) return DrawStandIn(scaled.Alpha(0.5f), standInFrame, path_, standInFrame.width / 2);
  ForEachParticle(*data_, age_, [&](const ParticleData::Layer& layer, const Transform& place, float share) {
    Canvas particle = Canvas(scaled).Unsnapped().Apply(place).Tint(ValueAt(layer.emitter.tint, share, {}));
    layer.shape.Draw(layer.emitter.additive ? particle.Additive() : particle);
  });
}

Rect ParticleEffect::Bounds() const {
  Rect bounds = data_ ? Rect{} : standInFrame;
  if (data_) {
    ForEachParticle(*data_, age_, [&](const ParticleData::Layer& layer, const Transform& place, float) {
      bounds = bounds.Union(place(layer.shape.Bounds()));
    });
  }
  return Transform::Of({}, {scale_, scale_})(bounds);
}

}  // namespace vextor
