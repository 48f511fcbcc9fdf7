using Engine;

namespace Halvo;

/// <summary>The face of a round button that cannot be used yet: its colour rises from below. Only the button moves it.</summary>
public class BattleGaugeFace : AfterEffectsAnimation
{
    [Layout] Image? fill = null;

    /// <summary>A light line where the colour ends.</summary>
    [Layout] Image? surface = null;

    [Layout] float surfaceHeight = 0.035f;

    protected override void InitializeInstance(AfterEffectsInstance instance)
    {
        base.InitializeInstance(instance);
        instance.speed = 0;
        foreach (var part in (Image?[])[fill, surface])
            if (part != null) (part.FillFrom, part.Fill) = (FillFrom.Bottom, 0);
    }

    protected override void OnPreUpdatePerFrame(float deltaTime)
    {
        var part = instance!.normalizedTime;
        if (fill == null || fill.Fill == part) return;
        fill.Fill = part;
        if (surface != null) surface.Fill = part <= 0 ? 0 : part + surfaceHeight;
    }
}
