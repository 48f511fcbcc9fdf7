/*
 * Lets the player trade a finished collection item for its rewards, on top of the two-step flow of
 * ExchangeScene. InitWithParam keeps the collection and the counts so far, and InitAsync turns the
 * master data into offers before it loads the background. The base then calls ShowTarget when an
 * offer is picked and Exchange when it is confirmed. A trade that went through plays an animation,
 * whose callback books it with OnCompleteReceive; a refused one only shows its message.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>What a finished treasure fetches.</summary>
public sealed class CollectionExchangeScene : ExchangeScene
{
    [Layout] SceneObject _itemThumbnailRoot = null!;
    [Layout] SceneObject _targetIncentiveThumbnailRoot = null!;
    [Layout] SceneObject _compiledItemThumbnailRoot = null!;

    ItemThumbnailWithAmount? _targetIncentiveThumbnail;
    Param _param = null!;

    protected override (string List, string Confirm) Lines => ("collection_select", "collection_amount");

    protected override bool RemovesExhausted => true;

    protected override bool ClosesWhenSpent => true;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (Param)sceneParam;
    }

    public override void InitAsync(Action onComplete)
    {
        var (collection, counts) = (_param.collectionData, _param.exchangeCounts);
        // A reward without a count record has been taken 0 times. Limited rewards with nothing
        // left are dropped: a limit of 3 taken 3 times leaves 0 and goes, while a limit of 0 means
        // unlimited and stays.
        var offers = MasterData.collectionincentives.Where(reward => reward.collectionId == collection.id)
            .Select(reward => new CollectionExchangeListData(_exchangeList.itemTemplate.Object, reward, counts.Find(count => count.collectionIncentiveId == reward.id)?.exchangeCount ?? 0))
            .Where(static offer => offer is { isLimited: false } or { remaining: > 0 });
        SetOffers(offers, UserItemData.GetHavingAmountByItemId(collection.itemId));
        // A thumbnail that already sits below a root is used again, so a second run does not stack
        // another on it.
        foreach (var root in new[] { _itemThumbnailRoot, _compiledItemThumbnailRoot })
            (root.GetAllBelow<ItemThumbnail>().FirstOrDefault() ?? ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, root)).SetData(collection.itemData!.productData);
        // The base gets onComplete only after the background is done, so that the scene is not
        // reported ready before.
        LoadBackground(() => base.InitAsync(onComplete));
    }

    protected override void Leave()
    {
        // Without a scene to go back to, the list opens instead, and this screen does not enter
        // the history.
        if (!sceneManager.BackScene()) sceneManager.ChangeScene<CollectionListScene>(isAddHistory: false);
    }

    protected override void ShowTarget(ExchangeOffer offer)
    {
        _targetIncentiveThumbnail ??= ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size110x110, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, _targetIncentiveThumbnailRoot);
        _targetIncentiveThumbnail.SetData(((CollectionExchangeListData)offer).product);
    }

    protected override void Exchange(ExchangeOffer offer, int count)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Services.Get<UserCollectionService>().Exchange(offer.id, count).OnCompleted(call =>
        {
            wait.Dispose();
            // A failed call books nothing: the offer, the balance and the confirm view stay as
            // they are.
            if (!call.Success) return;
            var warnType = call.Result!.warnType;
            // Both overflow kinds still hand the reward over, as a present or as skill pieces, so
            // they take the path of success. Other warnings mean that nothing was exchanged, and
            // the local counts must not change.
            if (warnType is not (Product.WarnType.None or Product.WarnType.BattleItemOverflow or Product.WarnType.SkillCardOverflow)) PutExchangeWarnMessage(warnType);
            else CollectionExchangeAnimationScene.Play(sceneManager, new(_param.collectionData.itemData!.productData, ((CollectionExchangeListData)offer).product, null), () =>
            {
                OnCompleteReceive(count);
                PutExchangeWarnMessage(warnType);
            });
        });
    }

    static void PutExchangeWarnMessage(Product.WarnType warnType)
    {
        if (warnType == Product.WarnType.None) return;
        var (title, message) = warnType switch
        {
            Product.WarnType.BattleItemOverflow => ("交換成功", "所持上限に達したため、\nプレゼントボックスに送られました。"),
            Product.WarnType.SkillCardOverflow => ("交換成功", "所持上限に達したため、\nスキルのかけらに変換されました。"),
            _ => ("交換失敗", "所持上限に達したため、\n交換することができませんでした。"),
        };
        PopupUtil.ShowAlert(title, message);
    }

    public sealed record Param(List<UserCollectionExchangeCountData> exchangeCounts, CollectionData collectionData);
}
