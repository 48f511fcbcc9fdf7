using Engine;

namespace Halvo;

/// <summary>The stage as it is, without a setting of its own.</summary>
public static class ScreenManager
{
    public enum AspectType
    {
        Undefined = 0,
        Between1_33And1_78 = 1,
        SmallerThan1_33 = 2,
        LargerThan1_78 = 3,
    }

    public static int width => Screen.Width;

    public static int height => Screen.Height;

    /// <summary>In parts of the screen; y counts from the top.</summary>
    public static Area safeArea { get; set; } = new(0, 0, 1, 1);

    public static float safeAreaCanvasHeight => aspectType == AspectType.LargerThan1_78
        ? Const.referenceScreenHeight
        : height * safeArea.Height * Const.referenceScreenWidth / (width * safeArea.Width);

    public static AspectType aspectType =>
        width * 3 < height * 4 ? AspectType.SmallerThan1_33
        : width * Const.referenceScreenHeight > height * Const.referenceScreenWidth ? AspectType.LargerThan1_78
        : AspectType.Between1_33And1_78;
}
