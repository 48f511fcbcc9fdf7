namespace Halvo;

/// <summary>A little hop every two thirds of a second, the fourth one at once followed by the next.</summary>
static class Bobbing
{
    public const float FrameRate = 30;

    static readonly AfterEffectsCurveFloat Y = new(
        [0, 3, 5, 7, 20, 23, 25, 27, 40, 43, 45, 47, 60, 63, 65, 67],
        [0, -1, 2, 0, 0, -1, 2, 0, 0, -1, 2, 0, 0, -1, 2, 0]);

    public static float At(float frame) => Y.GetLooped(frame);
}
