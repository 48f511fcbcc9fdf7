using System;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;
using Kind = Halvo.Models.Data.Product.Type;

namespace Halvo;

public partial class ProductData
{
    /// <summary>Whether the picture comes from a bundle, through <see cref="LoadThumbnailAsync"/>.</summary>
    public bool IsLoadAsync() => type is Kind.Item or Kind.BattleItem or Kind.Soul or Kind.UserSymbol or Kind.Character;

    public string GetName() => type switch
    {
        Kind.Coin => "コイン",
        Kind.Stone => "ストーン",
        Kind.Ruby => "ルビー",
        Kind.Item => GetItemData()?.name,
        Kind.BattleItem => GetBattleItemData()?.name,
        Kind.Soul => GetSoulData()?.name,
        Kind.SkillCard => GetSkillData()?.name,
        Kind.UserSymbol => GetUserSymbolMasterData()?.name,
        Kind.Character => GetCharacterMasterdata()?.npc?.name,
        _ => throw Undefined(),
    } ?? "";

    /// <summary>Characters have none.</summary>
    public string GetExplanation() => type switch
    {
        Kind.Coin => FormattableString.Invariant($"コイン{productNumber:#,0}枚"),
        Kind.Stone => $"ストーン{productNumber}個",
        Kind.Ruby => MasterData.rubyDescription,
        Kind.Item => GetItemData()?.explanation,
        Kind.BattleItem => GetBattleItemData()?.explanation,
        Kind.Soul => GetSoulData()?.explanation,
        Kind.SkillCard => SkillEffectMasterData.Find(productNumber, 1)?.explanation,
        Kind.UserSymbol => GetUserSymbolMasterData()?.description,
        _ => throw Undefined(),
    } ?? "";

    /// <summary>For what is always there; null when it is missing.</summary>
    public virtual Sprite? GetThumbnail() => FindIcon(type switch
    {
        Kind.Coin => "ItemDataIcons/icon_coin",
        Kind.Stone => "ItemDataIcons/icon_stone",
        Kind.Ruby => "ItemDataIcons/icon_ruby",
        Kind.SkillCard => "ItemDataIcons/icon_skill_single",
        _ => throw Undefined(),
    });

    /// <summary>The picture is given back with its owner. Null for what has none.</summary>
    public Operation<Asset<Sprite>>? LoadThumbnailAsync(SceneObject? owner, CancellationToken? cancellationToken = null) => type switch
    {
        Kind.Item => GetItemData()?.LoadThumbnailAsync(owner, cancellationToken),
        Kind.BattleItem => GetBattleItemData()?.LoadThumbnailAsync(owner, cancellationToken),
        Kind.Soul => GetSoulData()?.LoadThumbnailAsync(owner, cancellationToken),
        Kind.UserSymbol => GetUserSymbolMasterData()?.LoadSymbolAsync(cancellationToken, owner),
        Kind.Character => GetCharacterMasterdata()?.LoadFaceAsync(owner),
        _ => throw Undefined(),
    };

    protected static Sprite? FindIcon(string path)
    {
        var icon = Assets.Load<Sprite>(path);
        if (icon == null) Debug.LogError("NotFound : " + path);
        return icon;
    }

    protected static InvalidOperationException Undefined() => new("Undefined Product Type");
}
