using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Lies over the map while it is fetched: the hero's emblem, and something that moves.</summary>
public sealed class GrowthTreeLoadingWindow : BaseScript
{
    const float Period = 1.2f;

    readonly PictureSlot emblem = new();

    [Layout] CanvasGroup canvasGroup = null!;
    [Layout] List<Text> ellipsis = [];
    [Layout] List<Image> circle = [];
    [Layout] Image monoEmblem = null!;
    [Layout] PopupCommonEffect popupCommonEffect = null!;

    Sequence[] loops = [];

    /// <param name="characterId">Of the master data.</param>
    public void Open(int characterId)
    {
        StopLoops();
        Object.Active = true;
        LoadEmblem(characterId);
        canvasGroup.Alpha = 1;
        loops = [ShieldUtil.CircleSequence(circle, Period), ShieldUtil.EllipsisSequence(ellipsis, Period), ShieldUtil.CanvasGroupSequence(canvasGroup, Period)];
        popupCommonEffect.Open();
    }

    public void Close(Action? onComplete = null)
    {
        StopLoops();
        emblem.Dispose();
        Object.Active = false;
        onComplete?.Invoke();
    }

    protected override void OnDestroy()
    {
        StopLoops();
        emblem.Dispose();
        base.OnDestroy();
    }

    /// <summary>Whoever has none gets on without it.</summary>
    void LoadEmblem(int characterId)
    {
        monoEmblem.Enabled = false;
        if (UserSymbolMasterData.GetByCharacterMasterId(characterId) is { } row) emblem.Load(token => row.LoadSymbolAsync(token, monoEmblem.Object), sprite =>
        {
            monoEmblem.Sprite = sprite;
            monoEmblem.Enabled = sprite != null;
        });
    }

    void StopLoops()
    {
        foreach (var loop in loops) loop.Kill();
        loops = [];
    }
}
