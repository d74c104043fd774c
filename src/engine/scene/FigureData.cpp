#include "engine/scene/FigureData.h"

#include "engine/Json.h"
#include "engine/scene/SceneAssets.h"

namespace vextor {

struct FigureFile {
  struct Part {
    std::string bone;
    CutoutPlan shape;
    std::string skin;
  };

  std::vector<FigureData::Bone> bones;
  std::vector<Part> parts;
  decltype(FigureData::animations) animations;
  std::string extends;
  std::vector<std::string> movesLike;
};

namespace {

/// A figure that another one builds on. Figures that build on each other in a ring are missing.
std::shared_ptr<const FigureData> Borrowed(const std::string& path) {
  constexpr int deepest = 4;
  thread_local int depth = 0;
  if (depth == deepest) return nullptr;
  ++depth;
  auto figure = SceneAssets::Instance().figures.Find(path);
  --depth;
  return figure;
}

/// Gives `figure` the motions of `model` for the bones that it has, where it has none of its own.
void TakeMotions(FigureData& figure, const FigureData& model) {
  for (const auto& [name, animation] : model.animations) {
    auto& own = figure.animations.try_emplace(name, FigureData::Animation{animation.length}).first->second;
    for (const auto& [bone, motion] : animation.bones) {
      if (figure.FindBone(bone)) own.bones.try_emplace(bone, motion);
    }
  }
}

}  // namespace

Result<FigureData> FigureData::Decode(std::string_view json) {
  auto file = FromJson<FigureFile>(json, UnknownMembers::Report);
  if (!file) return file.error();

  const auto base = file->extends.empty() ? std::make_shared<const FigureData>() : Borrowed(file->extends);
  if (!base) return Fail("there is no figure {0} to extend", file->extends);
  FigureData data{base->bones, base->parents, base->parts, std::move(file->animations)};
  for (Bone& bone : file->bones) {
    if (const auto inherited = base->FindBone(bone.name)) {
      bone.parent = base->bones[*inherited].parent;
      data.bones[*inherited] = std::move(bone);
      continue;
    }
    if (bone.name.empty() || data.FindBone(bone.name))
      return Fail("bones[{0}]: needs a name of its own", data.bones.size());
    const auto parent = data.parents.emplace_back(data.FindBone(bone.parent));
    if (!parent && !bone.parent.empty())
      return Fail("bone {0}: its parent {1} must come before it", bone.name, bone.parent);
    data.bones.push_back(std::move(bone));
  }
  for (FigureFile::Part& part : file->parts) {
    const auto bone = data.FindBone(part.bone);
    if (!bone) return Fail("parts[{0}]: there is no bone {1}", data.parts.size(), part.bone);
    auto shape = Cutout::From(std::move(part.shape));
    if (!shape) return Fail("parts[{0}]: {1}", data.parts.size(), shape.error().reason);
    data.parts.push_back({*bone, std::move(part.skin), std::move(*shape)});
  }
  for (const auto& [name, animation] : data.animations) {
    if (!(animation.length > 0)) return Fail("animation {0}: its length must be above 0", name);
    for (const auto& [bone, motion] : animation.bones) {
      if (!data.FindBone(bone)) return Fail("animation {0}: there is no bone {1}", name, bone);
    }
  }
  TakeMotions(data, *base);
  for (const std::string& path : file->movesLike) {
    const auto model = Borrowed(path);
    if (!model) return Fail("there is no figure {0} to move like", path);
    TakeMotions(data, *model);
  }
  return data;
}

std::optional<size_t> FigureData::FindBone(std::string_view name) const {
  const auto bone = std::ranges::find(bones, name, &Bone::name);
  return bone == bones.end() ? std::nullopt : std::optional<size_t>(bone - bones.begin());
}

}  // namespace vextor
