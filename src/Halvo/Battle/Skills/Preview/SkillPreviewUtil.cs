using System.Numerics;

namespace Halvo;

/// <summary>The small stage, whose cells are a fifth as wide as those of a battle.</summary>
public static class SkillPreviewUtil
{
    public const float scaleX = 0.325f;

    public static Vector3 ToLocalPosition(float x, float y = 0) => new(x * scaleX, y, 0);
}
