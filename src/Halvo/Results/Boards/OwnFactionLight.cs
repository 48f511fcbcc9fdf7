using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Light in the hall of the player's own faction; the layout says how strong it is.</summary>
public sealed class OwnFactionLight : BaseScript
{
    protected override void OnCreate()
    {
        var image = Object.Get<Image>()!;
        if (MyUserData.Instance?.GetFactionData() is { } faction) image.Color = FactionData.GetLightColor(faction.id).WithAlpha(image.Color.A);
    }
}
