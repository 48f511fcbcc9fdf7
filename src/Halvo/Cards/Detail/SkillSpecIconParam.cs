using Engine;

namespace Halvo;

public sealed record SkillSpecIconParam(Sprite? sprite, string text);
