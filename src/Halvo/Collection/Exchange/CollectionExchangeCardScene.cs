using System;
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Pieces of stars for skill cards.</summary>
public sealed class CollectionExchangeCardScene : ExchangeScene
{
    [Layout] CollectionCard _targetCard = null!;

    CollectionCardTermData _cardTerm = null!;

    protected override (string List, string Confirm) Lines => ("collection_piece", "collection_piece_select");

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _cardTerm = ((Param)sceneParam).cardTerm;
    }

    public override void InitAsync(Action onComplete) => LoadBackground(() => Services.Get<UserCollectionService>().CardInfo(_cardTerm.id).OnCompleted(call =>
    {
        if (call.Success) SetOffers(MasterData.collectioncards.Where(card => card.collectionCardTermId == _cardTerm.id)
            .Select(card => new CollectionExchangeCardListData(_exchangeList.itemTemplate.Object, card, call.Result!.cardCounts.Find(count => count.collectionExchangeCardId == card.id)?.exchangeCount ?? 0)),
            MyUserData.Instance!.GetFiveStarPieceHavingAmount());
        else sceneManager.CancelLoading();
        base.InitAsync(onComplete);
    }));

    protected override void Leave()
    {
        if (!sceneManager.BackScene()) sceneManager.ChangeScene<CollectionTopScene>(isAddHistory: false);
    }

    protected override void ShowTarget(ExchangeOffer offer) => _targetCard.Setup(((CollectionExchangeCardListData)offer).card, disableDetach: true);

    protected override void Exchange(ExchangeOffer offer, int count)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Services.Get<UserCollectionService>().CardExchange(offer.id, count).OnCompleted(call =>
        {
            wait.Dispose();
            if (call.Success) CollectionExchangeAnimationScene.Play(sceneManager, new(ItemData.Get(MasterData.Constant.STAR_PIECE_ITEM_ID)?.productData, null, ((CollectionExchangeCardListData)offer).card), () => OnCompleteReceive(count));
        });
    }

    public sealed record Param(CollectionCardTermData cardTerm);
}
