using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class CollectionExchangeCardListData(SceneObject itemPrefab, CollectionCardData card, int exchangedCount)
    : ExchangeOffer(itemPrefab, card.id, card.name, card.requiredAmount, card.exchangeLimitedCount, exchangedCount)
{
    public CollectionCardData card { get; } = card;

    public override int tradable => card.GetTradableCardCount();
}

public sealed class CollectionExchangeCardListItem : ExchangeListItem
{
    [Layout] CollectionCard _collectionCard = null!;
    [Layout] SceneObject _buttonMessage = null!;
    [Layout] SceneObject _fullTradeMessage = null!;

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        _collectionCard.Setup(((CollectionExchangeCardListData)data!).card, disableDetach: true);
        _fullTradeMessage.Active = data.tradable < 1;
        _buttonMessage.Active = !_fullTradeMessage.Active;
    }
}
