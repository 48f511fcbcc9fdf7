namespace Halvo;

/// <summary>What a fitted canvas covers.</summary>
public enum CanvasContentType
{
    UISafeArea = 0,
    UIBackground = 1,
    UIFullScreen = 2,
}
