/*
 * Shows a mark picked by a spot's owner and its bonus count; Setup hides it first, and it appears
 * only when a picture has come, so a free spot or a count below 1 shows none.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>In how many full territories a spot lies, in the colour of its owner.</summary>
public sealed class MapIconNotice : Component, IUiComponent
{
    const int Largest = 6;

    readonly PictureSlot _picture = new();

    [Layout] Image image = null!;

    public void Setup(int? factionId, int number)
    {
        _picture.Dispose();
        image.Enabled = false;
        if (factionId is not { } owner || number < 1) return;
        // Counts above 6 share the picture for 6.
        _picture.Load(_ => FactionData.LoadSpotBonusBalloonAsync(Object, owner, Math.Min(number, Largest), isLeft: false), sprite =>
        {
            image.ReplaceSprite(sprite);
            image.Enabled = sprite != null;
        });
    }

    protected override void OnDestroy() => _picture.Dispose();
}
