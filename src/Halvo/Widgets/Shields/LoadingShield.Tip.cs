using System.Collections.Generic;
using Ardun.Assets;
using Ardun.Data;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The tips: each that has been shown makes room for the next one, also after a restart.</summary>
public sealed partial class LoadingShield
{
    const string TipIndexKey = "hvo_loading_tip_index";

    static readonly Color UndecidedColor = new Color32(254, 246, 223, 255);

    [Layout] SceneObject tipRoot = null!;
    [Layout] SceneObject tipContentsWithImageRoot = null!;
    [Layout] SceneObject tipContentsWithoutImageRoot = null!;
    [Layout] SceneObject tipIndexRoot = null!;
    [Layout] CanvasGroup tipLoadingCanvasGroup = null!;
    [Layout] Text tipLoadintText = null!;
    [Layout] List<Text> tipLoadingEllipsis = [];
    [Layout] Text currentTipIndexText = null!;
    [Layout] Text totalTipIndexText = null!;
    [Layout] Text tipExplanationWithImage = null!;
    [Layout] Text tipExplanationWithouImage = null!;
    [Layout] Image tipImage = null!;
    [Layout] List<Graphic> factionColorGraphics = [];

    Asset<Sprite>? tipSprite;
    bool hasTips;
    int tipNumber;

    void SetupTip()
    {
        var number = ++tipNumber;
        var rows = GameDb.TableExists<TipMasterData>() ? MasterData.tipmasters : null;
        hasTips = rows is { Count: > 0 };
        if (!hasTips) return;
        var count = rows!.Count;
        // There may have been more tips the last time.
        var index = (int)((uint)Preferences.GetInt(TipIndexKey, 0) % count);
        var tip = rows[index];
        var hasImage = !string.IsNullOrEmpty(tip.path);
        currentTipIndexText.Value = (index + 1).ToString();
        totalTipIndexText.Value = count.ToString();
        tipContentsWithImageRoot.Active = false;
        tipContentsWithoutImageRoot.Active = tipIndexRoot.Active = !hasImage;
        (hasImage ? tipExplanationWithImage : tipExplanationWithouImage).Value = tip.explanation;
        if (!hasImage)
        {
            Advance();
            return;
        }
        tip.LoadTipImageAsync(tipImage.Object).OnCompleted(load =>
        {
            if (!load.Success || load.Result == null) return;
            if (number != tipNumber || !isDisplaying && !useTip)
            {
                load.Result.Dispose();
                return;
            }
            tipSprite?.Dispose();
            tipSprite = load.Result;
            tipImage.ReplaceSprite(tipSprite.AssetObject);
            tipImage.SetNativeSize();
            tipIndexRoot.Active = tipContentsWithImageRoot.Active = true;
            Advance();
        });

        void Advance()
        {
            Preferences.Set(TipIndexKey, (index + 1) % count);
            Preferences.Save();
        }
    }

    void ColorTip()
    {
        var color = PlayerFaction.Decided?.color ?? UndecidedColor;
        foreach (var graphic in factionColorGraphics) graphic.Color = color;
    }

    void ClearTip()
    {
        tipNumber++;
        tipRoot.Active = false;
        tipImage.ReplaceSprite(null);
        tipSprite?.Dispose();
        tipSprite = null;
    }
}
