using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Warning tapes that slide across the title while the servers are closed.</summary>
public sealed class TopMaintenanceAnimation : Component
{
    const float Width = 2000;
    const float Height = 105;
    const float Duration = 0.5f;

    [Layout] Graphic[] tapes = [];

    public bool isShown { get; private set; }

    /// <summary>The tapes grow from their left end.</summary>
    public void Show()
    {
        isShown = true;
        Array.ForEach(tapes, tape => Pull(tape, 0, Width));
    }

    /// <summary>They shrink towards their right end.</summary>
    public void Hide()
    {
        isShown = false;
        Array.ForEach(tapes, tape => Pull(tape, Width, 0));
    }

    public void HideImmidiate()
    {
        isShown = false;
        foreach (var tape in tapes)
        {
            Tweens.Kill(tape.Rect);
            tape.Enabled = false;
        }
    }

    static void Pull(Graphic tape, float from, float to)
    {
        Tweens.Kill(tape.Rect);
        tape.Enabled = true;
        tape.Rect.Pivot = new Vector2(from > to ? 1 : 0, 0.5f);
        tape.Rect.SizeDelta = new Vector2(from, Height);
        tape.Rect.AnchoredPosition = new Vector2(from, 0);
        tape.Rect.WidthTo(to, Duration);
    }
}
