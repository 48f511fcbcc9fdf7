using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Cards beyond what one can hold have become star pieces.</summary>
public sealed class PresentBoxReceiveStarPiecePopup : PresentBoxReceiveContent
{
    [Layout] SceneObject thumbnailRoot = null!;
    [Layout] Text receiveMessage = null!;

    public override void InitWithParam(object popupParam)
    {
        var cards = ((Param)popupParam).acquiredSkillCards;
        var changed = cards.Where(card => card.starPieceAmount > 0).ToList();
        var product = new ProductDataWithAmount(Product.Type.Item, MasterData.Constant.STAR_PIECE_ITEM_ID, cards.Sum(card => card.starPieceAmount), null);
        var gained = product.GetName() + product.GetDisplayAmount();
        receiveMessage.Value = changed is [var card]
            ? $"スキルカード:{SkillData.Get(card.skillId)?.name}が所持上限に達したため、\n{gained}に変換されました。"
            : $"複数のスキルカードが所持上限に達したため、\n{gained}に変換されました。";
        ItemThumbnail.Create(ItemThumbnail.SizeType.Size72x72, thumbnailRoot).SetData(product);
        popup.SetTitle(product.GetName() + "変換");
    }

    public sealed record Param(List<AcquiredSkillCardData> acquiredSkillCards);
}
