/*
 * Fills the panel of one spot from its season data. SetSeasonSpotForListData sets texts and
 * colours at once, while background, emblem and owner's mark come later through three PictureSlots
 * that OnDestroy disposes. An owned spot takes the tone of its faction, a free one a neutral
 * colour and a default icon. SetSpotLevelData can also be called by itself to renew only level and
 * flags.
 */
using System.Globalization;
using Ardun.Plugins;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A spot by itself: its picture, who holds it, level and flags.</summary>
public sealed class FactionMapViewSpotPopupCommonPanel : BaseScript
{
    static readonly Color nobody = new Color32(144, 133, 130);

    readonly PictureSlot _emblem = new();
    readonly PictureSlot _picture = new();
    readonly PictureSlot _mark = new();

    [Layout] UiRect frame = null!;
    [Layout] CroppedImage spotBackground = null!;
    [Layout] Graphic ownerEdge = null!;
    [Layout] Image factionEmblem = null!;
    [Layout] Image spotRarityImage = null!;
    [Layout] Image namePlate = null!;
    [Layout] Text spotName = null!;
    [Layout] Text spotLevel = null!;
    [Layout] Text spotFlag = null!;
    [Layout] Image flag = null!;
    [Layout] Sprite[] defaultRarityIcons = [];

    public UiRect flagCountRect => spotFlag.Rect;

    public void SetSeasonSpotForListData(SeasonSpotForListData spot)
    {
        var data = spot.spotData!;
        spotName.Value = data.name;
        _picture.Load(_ => data.LoadSpotAsync(Object), spotBackground.ReplaceSprite);
        // Hidden until its picture has come, so that the emblem of a spot shown before does not
        // stand beside the new name. A free spot leaves it hidden.
        factionEmblem.Enabled = false;
        if (spot.ownerFactionId is { } owner)
        {
            var color = FactionData.GetToneColor(owner);
            (ownerEdge.Color, namePlate.Color, flag.Color) = (color.WithAlpha(0.85f), color, color);
            _emblem.Load(token => FactionData.LoadFactionEmblemAsync(Object, owner, FactionData.FactionEmblemType.Size200x200, token), sprite =>
            {
                factionEmblem.ReplaceSprite(sprite);
                factionEmblem.Enabled = sprite != null;
            });
            _mark.Load(_ => data.spotType == Spot.SpotType.Home ? FactionData.LoadSpotHomeIconAsync(Object, owner) : FactionData.LoadSpotRarityIconAsync(Object, owner, data.rarity), sprite => spotRarityImage.ReplaceSprite(sprite));
        }
        else
        {
            // Both slots may still hold or await pictures of a former owner, which have no place
            // on a free spot.
            _emblem.Dispose();
            _mark.Dispose();
            (ownerEdge.Color, namePlate.Color, flag.Color) = (nobody.WithAlpha(0.85f), nobody, nobody);
            // A rarity outside the array takes the nearest icon: 0 gives the first, one beyond the
            // length the last.
            spotRarityImage.Sprite = defaultRarityIcons[System.Math.Clamp(data.rarity, 1, defaultRarityIcons.Length) - 1];
        }
        SetSpotLevelData(spot.level, spot.flagCount);
    }

    /// <summary>Of the sheet, for what shall lie on it.</summary>
    public void SetHeight(float height) => frame.Height = height + 20;

    public void SetSpotLevelData(int level, int flagCount) =>
        (spotLevel.Value, spotFlag.Value) = (level.ToString(CultureInfo.InvariantCulture), flagCount.ToString(CultureInfo.InvariantCulture));

    protected override void OnDestroy()
    {
        foreach (var slot in new[] { _emblem, _picture, _mark }) slot.Dispose();
        base.OnDestroy();
    }

    /// <summary>The chat turns it into a way to the spot.</summary>
    [Layout]
    void OnClickIdCopyButton()
    {
        // Reads the name back from the text on the panel, so the panel must have been filled
        // before. What is copied is the name, not a number, although the popup type is called
        // SpotId.
        UniPasteBoard.setClipBoardString("spot:" + spotName.Value);
        CopyClipboardPopup.Open(CopyClipboardPopup.CopyClipboardType.SpotId);
    }
}
