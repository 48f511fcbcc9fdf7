using System;
using Engine;

namespace Halvo;

/// <summary>Somebody runs through the town, as far across the screen as the gauge is full.</summary>
public sealed class DownloadRunner : Component, IUiComponent
{
    const float StepsPerSecond = 16;
    const float PixelsPerSecond = 620;

    [Layout] Image runner = null!;

    /// <summary>The pictures of one stride.</summary>
    [Layout] Sprite[] stride = [];

    [Layout] UiRect shadow = null!;
    [Layout] Image dust = null!;
    [Layout] Sprite[] puffs = [];

    /// <summary>Endless pictures that pass by, the far ones slower.</summary>
    [Layout] RawImage[] passing = [];

    [Layout] float[] speeds = [];

    /// <summary>Streaks of wind.</summary>
    [Layout] UiRect[] wind = [];

    /// <summary>Distance of the runner from both edges at the start and at the end.</summary>
    [Layout] float margin = 150;

    float shown;
    float steps;

    /// <summary>0 to 1.</summary>
    public float Progress { get; private set; }

    public void SetProgress(float value) => Progress = value;

    protected override void OnUpdate()
    {
        if (stride.Length == 0 || puffs.Length == 0) return;
        // A bundle that arrives at once makes the runner hurry, not jump.
        shown += (Progress - shown) * MathF.Min(1, Time.Delta * 2);
        steps += Time.Delta * StepsPerSecond;
        var width = Object.Rect.Width;
        var place = new System.Numerics.Vector2(margin + (width - 2 * margin) * shown, runner.Rect.AnchoredPosition.Y);
        runner.Rect.AnchoredPosition = place;
        shadow.AnchoredPosition = shadow.AnchoredPosition with { X = place.X };
        runner.Sprite = stride[(int)steps % stride.Length];

        var sinceLanding = steps % (stride.Length / 2f);
        dust.Sprite = puffs[Math.Min((int)sinceLanding, puffs.Length - 1)];
        dust.Rect.AnchoredPosition = new(place.X - 60 - sinceLanding * PixelsPerSecond / StepsPerSecond * 0.5f, dust.Rect.AnchoredPosition.Y);

        for (var i = 0; i < passing.Length; i++)
        {
            if (passing[i].Texture is not { } picture) continue;
            var share = passing[i].Rect.Width / picture.Width;
            passing[i].Uv = new Area((passing[i].Uv.X + Time.Delta * PixelsPerSecond * speeds[i] / picture.Width) % 1, 0, share, 1);
        }
        foreach (var streak in wind)
        {
            var x = streak.AnchoredPosition.X - Time.Delta * PixelsPerSecond * 2.6f;
            streak.AnchoredPosition = streak.AnchoredPosition with { X = x < -streak.Width ? width + streak.Width * 0.3f : x };
        }
    }
}
