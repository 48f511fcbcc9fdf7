using System.Collections.Generic;
using Ardun.Assets;
using Ardun.Data;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A tip to read while the game loads: each that has been shown makes room for the next one, also after a restart.</summary>
public sealed class LoadingTip : Component, IUiComponent
{
    static readonly Color UndecidedColor = new Color32(254, 246, 223, 255);

    [Layout] SceneObject withImage = null!;
    [Layout] SceneObject withoutImage = null!;
    [Layout] SceneObject indexRoot = null!;
    [Layout] Text currentIndex = null!;
    [Layout] Text totalIndex = null!;
    [Layout] Text explanationWithImage = null!;
    [Layout] Text explanationWithoutImage = null!;
    [Layout] Image picture = null!;
    [Layout] Graphic ground = null!;

    Asset<Sprite>? sprite;
    int number;

    /// <summary>Moves while the player waits.</summary>
    [Layout] public CanvasGroup loading { get; private set; } = null!;

    [Layout] public Text loadingText { get; private set; } = null!;

    [Layout] public List<Text> ellipsis { get; private set; } = [];

    /// <summary>Without any tips nothing is shown.</summary>
    public void Show()
    {
        var asked = ++number;
        ground.Color = PlayerFaction.Decided?.color ?? UndecidedColor;
        var rows = GameDb.TableExists<TipMasterData>() ? MasterData.tipmasters : null;
        Object.Active = rows is { Count: > 0 };
        if (!Object.Active) return;
        var count = rows!.Count;
        // There may have been more tips the last time.
        var index = (int)((uint)Preferences.GetInt(PlayerPrefsKey.LOADING_TIP_INDEX, 0) % count);
        var tip = rows[index];
        var hasImage = !string.IsNullOrEmpty(tip.path);
        currentIndex.Value = (index + 1).ToString();
        totalIndex.Value = count.ToString();
        withImage.Active = false;
        withoutImage.Active = indexRoot.Active = !hasImage;
        (hasImage ? explanationWithImage : explanationWithoutImage).Value = tip.explanation;
        if (!hasImage)
        {
            Advance();
            return;
        }
        tip.LoadTipImageAsync(picture.Object).OnCompleted(load =>
        {
            if (!load.Success || load.Result == null) return;
            if (asked != number)
            {
                load.Result.Dispose();
                return;
            }
            sprite?.Dispose();
            sprite = load.Result;
            picture.ReplaceSprite(sprite.AssetObject);
            picture.SetNativeSize();
            indexRoot.Active = withImage.Active = true;
            Advance();
        });

        void Advance()
        {
            Preferences.Set(PlayerPrefsKey.LOADING_TIP_INDEX, (index + 1) % count);
            Preferences.Save();
        }
    }

    public void Hide()
    {
        number++;
        Object.Active = false;
        picture.ReplaceSprite(null);
        sprite?.Dispose();
        sprite = null;
    }
}
