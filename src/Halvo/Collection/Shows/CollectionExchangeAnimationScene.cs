using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What was paid spins away, what was bought lands in a burst.</summary>
public sealed class CollectionExchangeAnimationScene : CollectionShowScene
{
    [Layout] SceneObject _collectionThumbnailRoot = null!;
    [Layout] SceneObject _incentiveThumbailRoot = null!;
    [Layout] CollectionCard _exchangeCard = null!;

    protected override (int Result, int End) Frames => (49, 69);

    public static void Play(SceneManager sceneManager, Deal deal, Action onComplete) => Open<CollectionExchangeAnimationScene>(sceneManager, deal, onComplete);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        var deal = Take<Deal>(sceneParam);
        if (deal.paid != null) ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, _collectionThumbnailRoot).SetData(deal.paid);
        if (deal.bought != null) ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, _incentiveThumbailRoot).SetData(deal.bought);
        _exchangeCard.Object.Active = deal.card != null;
        if (deal.card != null) _exchangeCard.Setup(deal.card, disableDetach: true);
    }

    protected override void Remove() => sceneManager.RemoveScene<CollectionExchangeAnimationScene>();

    /// <param name="bought">Null for a card.</param>
    public sealed record Deal(ProductData? paid, ProductData? bought, CollectionCardData? card);
}
