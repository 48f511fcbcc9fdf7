using System;
using Ardun;
using Ardun.Assets;
using Engine;
using Kind = Halvo.Models.Data.Product.Type;

namespace Halvo;

/// <summary>The icons of products.</summary>
public static class ProductPictures
{
    extension(ProductData product)
    {
        /// <summary>Whether the picture comes from a bundle, through <see cref="LoadThumbnailAsync"/>.</summary>
        public bool IsLoadAsync() => product.type is Kind.Item or Kind.BattleItem or Kind.Soul or Kind.UserSymbol or Kind.Character;

        /// <summary>For what is always there; null when it is missing.</summary>
        public Sprite? GetThumbnail() => FindIcon(product.type switch
        {
            Kind.Coin => "ItemDataIcons/icon_coin",
            Kind.Stone => "ItemDataIcons/icon_stone",
            Kind.Ruby => "ItemDataIcons/icon_ruby",
            Kind.SkillCard when product is ProductDataWithAmount { amount: >= 2 } => "ItemDataIcons/icon_skill_multi",
            Kind.SkillCard => "ItemDataIcons/icon_skill_single",
            _ => throw Undefined(),
        });

        /// <summary>The picture is given back with its owner. Null for what has none.</summary>
        public Operation<Asset<Sprite>>? LoadThumbnailAsync(SceneObject? owner, CancellationToken? cancellationToken = null) => product.type switch
        {
            Kind.Item => product.GetItemData()?.LoadThumbnailAsync(owner, cancellationToken),
            Kind.BattleItem => product.GetBattleItemData()?.LoadThumbnailAsync(owner, cancellationToken),
            Kind.Soul => product.GetSoulData()?.LoadThumbnailAsync(owner, cancellationToken),
            Kind.UserSymbol => product.GetUserSymbolMasterData()?.LoadSymbolAsync(cancellationToken, owner),
            Kind.Character => product.GetCharacterMasterdata()?.LoadFaceAsync(owner),
            _ => throw Undefined(),
        };
    }

    static Sprite? FindIcon(string path)
    {
        var icon = Assets.Load<Sprite>(path);
        if (icon == null) Debug.LogError("NotFound : " + path);
        return icon;
    }

    static InvalidOperationException Undefined() => new("Undefined Product Type");
}
