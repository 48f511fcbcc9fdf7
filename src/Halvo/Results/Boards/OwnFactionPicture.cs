using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Shows what belongs to the player's own faction: one of five pictures, or its emblem where there are none.</summary>
public sealed class OwnFactionPicture : BaseScript
{
    readonly PictureSlot _emblem = new();

    [Layout] Sprite[] pictures = [];

    protected override void OnCreate()
    {
        var image = Object.Get<Image>()!;
        var faction = MyUserData.Instance?.GetFactionData()?.id ?? 0;
        if (pictures.Length == 0)
        {
            image.Enabled = false;
            if (FactionData.IsValidId(faction)) _emblem.Load(token => FactionData.LoadFactionEmblemAsync(Object, faction, FactionData.FactionEmblemType.Size110x110, token), Show);
        }
        else if (pictures.ElementAtOrDefault(faction - 1) is { } own)
        {
            image.Sprite = own;
        }

        void Show(Sprite? sprite)
        {
            image.ReplaceSprite(sprite);
            image.Enabled = sprite != null;
        }
    }

    protected override void OnDestroy()
    {
        _emblem.Dispose();
        base.OnDestroy();
    }
}
