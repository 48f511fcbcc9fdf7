using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Gear of five stars: everything goes dark, then it comes out of the middle of the board.</summary>
public sealed class GachaGearRare5AeAnimation : AfterEffectsAnimation
{
    /// <summary>Glitters on its own.</summary>
    [Layout] AfterEffectsAnimation kira = null!;
    [Layout] SceneObject itemThumbnailRoot = null!;
    [Layout] Text itemName = null!;
    [Layout] SceneObject newItem = null!;

    ItemThumbnail? _itemThumbnail;

    public void Setup(BattleItemData? data, bool isNewItem)
    {
        if (_itemThumbnail.IsGone()) _itemThumbnail = ItemThumbnail.Create(ItemThumbnail.SizeType.Size180x180, itemThumbnailRoot);
        newItem.Active = isNewItem;
        if (data == null) return;
        _itemThumbnail.Reset();
        _itemThumbnail.SetData(data, isDisplayPassiveSlot: true);
        itemName.Value = data.name;
    }

    /// <summary>What was to be told at an earlier reveal is forgotten.</summary>
    public void PlayReveal(int jingleFrame, Action onJingle, Action onEnd)
    {
        Dispose();
        AddCallback(jingleFrame, onJingle);
        Play(onEnd);
    }

    protected override void OnPlay() => kira.Play();
}
