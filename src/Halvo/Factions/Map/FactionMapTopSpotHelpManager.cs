using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A short word that the map can be moved, and arrows to where more of it lies.</summary>
public sealed class FactionMapTopSpotHelpManager : BaseScript
{
    const double FadeSeconds = 4 * Const.spf, ReadSeconds = 2;

    [Layout] CanvasGroup helpLabel = null!;
    [Layout] UiRect arrowRoot = null!;

    /// <summary>Right, down, left, up.</summary>
    [Layout] SceneObject[] arrowImages = [];

    ScrollView? _map;
    Tween? _pulse;
    Sequence? _label;

    public void Show(ScrollView map)
    {
        Hide();
        _map = map;
        _label = new Sequence().Append(helpLabel.FadeTo(1, FadeSeconds)).Wait(ReadSeconds).Append(helpLabel.FadeTo(0, FadeSeconds));
        arrowRoot.Object.Active = true;
        arrowRoot.LocalScale = new(1);
        _pulse = arrowRoot.ScaleTo(1.025f, 1).Loops(kind: LoopKind.BackAndForth);
    }

    public void Hide()
    {
        _map = null;
        _pulse?.Kill();
        _label?.Kill();
        (_pulse, _label) = (null, null);
        arrowRoot.Object.Active = false;
        if (helpLabel.Alpha > 0) helpLabel.FadeTo(0, FadeSeconds);
    }

    /// <param name="position">Of the map, 0 to 1 from the lower left.</param>
    public static bool IsMoreThere(int arrow, Vector2 position) => arrow switch { 0 => position.X < 1, 1 => position.Y > 0, 2 => position.X > 0, _ => position.Y < 1 };

    protected override void Init()
    {
        base.Init();
        helpLabel.Alpha = 0;
        arrowRoot.Object.Active = _map != null;
    }

    protected override void OnUpdate()
    {
        if (_map == null) return;
        var position = new Vector2(MathF.Round(_map.HorizontalPosition, 2), MathF.Round(_map.VerticalPosition, 2));
        for (var i = 0; i < arrowImages.Length; i++) arrowImages[i].Active = IsMoreThere(i, position);
    }
}
