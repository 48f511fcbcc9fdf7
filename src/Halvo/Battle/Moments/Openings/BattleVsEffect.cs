using Engine;

namespace Halvo;

/// <summary>The mark between two sides, with ink that splashes around it.</summary>
public sealed class BattleVsEffect : AfterEffectsAnimation
{
    const int FirstInkFrame = 13, InkInterval = 2;

    [Layout] Graphic[] inks = [];

    protected override void InitializeInstance(AfterEffectsInstance instance)
    {
        base.InitializeInstance(instance);
        for (var i = 0; i < inks.Length; i++)
        {
            var ink = inks[i];
            instance.AddCallback(FirstInkFrame + InkInterval * i, () => ink.Enabled = true);
        }
    }

    protected override void OnPlay()
    {
        foreach (var ink in inks) ink.Enabled = false;
    }
}
