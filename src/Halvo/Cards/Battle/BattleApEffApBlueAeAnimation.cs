using Engine;

namespace Halvo;

/// <summary>The blue badge itself: "on" pulses, "off" is still.</summary>
public sealed class BattleApEffApBlueAeAnimation : AfterEffectsAnimation
{
    public void SetColor(Color color)
    {
        foreach (var graphic in Object.GetAllBelow<Graphic>()) graphic.RendererColor = color;
    }
}
