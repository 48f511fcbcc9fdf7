using Engine;

namespace Halvo;

/// <summary>Lets a background reach beyond its parent, to the real edges of the screen.</summary>
public sealed class SafeAreaStretcher : Component, IUiComponent
{
    [Layout] bool isExpandLeft = true;
    [Layout] bool isExpandRight = true;
    [Layout] bool isExpandTop = true;
    [Layout] bool isExpandBottom = true;

    protected override void OnCreate() => SetupSafeArea();

    void SetupSafeArea() => Rect.Stretch(
        isExpandLeft ? -ScreenManager.safeAreaCanvasOffsetLeft : 0,
        isExpandTop ? -ScreenManager.safeAreaCanvasOffsetTop : 0,
        isExpandRight ? -ScreenManager.safeAreaCanvasOffsetRight : 0,
        isExpandBottom ? -ScreenManager.safeAreaCanvasOffsetBottom : 0);
}
