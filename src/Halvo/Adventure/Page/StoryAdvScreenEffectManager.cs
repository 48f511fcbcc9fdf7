using System;
using Engine;

namespace Halvo;

/// <summary>What happens to the whole screen.</summary>
public sealed class StoryAdvScreenEffectManager : BaseScript
{
    const double Frame = Const.spf;

    static readonly string[] names = ["デフォルトマテリアル", "グレースケールマテリアル", "セピアマテリアル", "画面シェイク", "画面暗転", "画面フラッシュ", "画面バー移動"];

    [Layout] Image plane = null!;
    [Layout] UiRect bar = null!;
    [Layout] StoryAdvFrameManager frames = null!;
    [Layout] StoryAdvBackgroundManager background = null!;

    public static bool Knows(string name) => Array.IndexOf(names, name) >= 0;

    public Sequence Play(string name, int count, Color? color) => name switch
    {
        "デフォルトマテリアル" => Colour(null),
        "グレースケールマテリアル" => Colour("UI/Gray"),
        "セピアマテリアル" => Colour("UI/Sepia"),
        "画面シェイク" => new Sequence().Append(frames.Shake()).Join(background.Shake()),
        "画面暗転" => Cover(color ?? Color.Black).Append(plane.FadeTo(1, 8 * Frame)).Wait(12 * Frame).Append(plane.FadeTo(0, 8 * Frame)),
        "画面フラッシュ" => Flash(count, color ?? Color.White),
        "画面バー移動" => new Sequence().Call(() => bar.X = 1400).Append(bar.MoveXTo(-1400, 20 * Frame)),
        _ => throw new ArgumentException("Undefined Effect Type"),
    };

    Sequence Flash(int count, Color color)
    {
        var steps = Cover(color);
        for (var i = 0; i < count; i++) steps.Append(plane.FadeTo(1, 8 * Frame)).Append(plane.FadeTo(0, 8 * Frame));
        return steps;
    }

    Sequence Cover(Color color) => new Sequence().Call(() => plane.Color = color.WithAlpha(0));

    Sequence Colour(string? shader) => new Sequence().Call(() =>
    {
        var material = shader == null ? null : new Material(shader);
        frames.SetMaterial(material);
        background.SetMaterial(material);
    });
}
