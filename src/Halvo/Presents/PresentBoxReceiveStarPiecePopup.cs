using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Cards beyond what one can hold have become star pieces or, the simpler ones, coins.</summary>
public sealed class PresentBoxReceiveStarPiecePopup : PresentBoxReceiveContent
{
    [Layout] SceneObject thumbnailRoot = null!;
    [Layout] Text receiveMessage = null!;

    public override void InitWithParam(object popupParam)
    {
        var cards = ((Param)popupParam).acquiredSkillCards;
        var changed = cards.Where(card => card.starPieceAmount > 0 || card.coinAmount > 0).ToList();
        ProductDataWithAmount[] products = [
            new(Product.Type.Item, MasterData.Constant.STAR_PIECE_ITEM_ID, cards.Sum(card => card.starPieceAmount), null),
            new(Product.Type.Coin, cards.Sum(card => card.coinAmount), 1, null)];
        products = Array.FindAll(products, static product => product.HaveOneOrMore());
        var gained = string.Join("と", products.Select(static product => product.GetName() + product.GetDisplayAmount()));
        receiveMessage.Value = changed is [var card]
            ? $"スキルカード:{SkillData.Get(card.skillId)?.name}が所持上限に達したため、\n{gained}に変換されました。"
            : $"複数のスキルカードが所持上限に達したため、\n{gained}に変換されました。";
        foreach (var product in products) AddIcon(thumbnailRoot, product);
        popup.SetTitle(string.Join("・", products.Select(static product => product.GetName())) + "変換");
    }

    public sealed record Param(List<AcquiredSkillCardData> acquiredSkillCards);
}
