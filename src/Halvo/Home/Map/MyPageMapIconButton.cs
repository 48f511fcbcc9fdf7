using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Follows a mark on the tilted ground, to take its taps.</summary>
public sealed class MyPageMapIconButton : Component, IUiComponent
{
    [Layout] public MapIconSetting setting { get; private set; } = null!;

    [Layout] Camera mapCamera = null!;
    [Layout] ButtonBase button = null!;

    protected override void OnLateUpdate()
    {
        setting.group.Light = button.light;
        var pixel = mapCamera.WorldToScreen(setting.middle.Placement.Position);
        if (Object.Parent!.Rect.ScreenToLocal(new Vector2(pixel.X, pixel.Y), Camera.Main, out var place)) Rect.LocalPosition = new Vector3(place, 0);
    }

    protected override void OnDisable() => setting.group.Light = 1;

    [Layout]
    void OnClickItem() => setting.OnClickItem();
}
