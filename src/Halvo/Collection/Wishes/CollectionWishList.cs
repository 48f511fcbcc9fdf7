using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The strips on the board. Pulled beyond an end and let go, it asks for more.</summary>
public sealed class CollectionWishList : ResizableScrollList<CollectionWishListData>
{
    const double _loadingPlayingTime = 1;

    [Layout] CollectionWishListItem itemTemplate = null!;
    [Layout] SceneObject _emptyLabelRoot = null!;
    [Layout] SceneObject _topLoading = null!;
    [Layout] SceneObject _bottomLoading = null!;
    [Layout] SceneObject _centerLoading = null!;

    bool _reachingStartFetch;
    bool _reachingEndFetch;
    bool _isFetching;

    public void SetList()
    {
        ClearData();
        _emptyLabelRoot.Active = false;
        Fetch(_centerLoading, null, null, isBehind: true);
    }

    public override void RemoveAt(int index, int count)
    {
        base.RemoveAt(index, count);
        _emptyLabelRoot.Active = itemsData.Count == 0;
    }

    /// <summary>The strip drops off the board; then the others move up.</summary>
    /// <param name="wishId">Found anew: the rows may have scrolled on.</param>
    /// <param name="isGiven">The part flies to whoever has asked for it.</param>
    public void Drop(long wishId, bool isGiven)
    {
        if (displayedItems.OfType<CollectionWishListItem>().FirstOrDefault(row => row.data?.data.id == wishId) is not { } strip) Remove(wishId);
        else strip.Drop(isGiven).Shielded().OnEnd(() =>
        {
            if (!this.IsGone()) Remove(wishId);
        });
    }

    public void Remove(long wishId)
    {
        for (var i = 0; i < itemsData.Count; i++)
        {
            if (itemsData[i].data.data.id != wishId) continue;
            RemoveAt(i, 1);
            break;
        }
        // The board showed only a part of the wishes.
        if (itemsData.Count == 0) SetList();
        // The same part may be asked for on other strips.
        foreach (var row in displayedItems) row.OnDidUpdateData();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        onReachingStart.Add(() => Reach(isStart: true));
        onReachingEnd.Add(() => Reach(isStart: false));
        _emptyLabelRoot.Active = _topLoading.Active = _bottomLoading.Active = _centerLoading.Active = false;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (_isFetching || Pointers.IsHeld || !_reachingStartFetch && !_reachingEndFetch) return;
        if (_reachingStartFetch) Fetch(_topLoading, itemsData.Select(static record => record.data.data.id).FirstOrDefault(), null, isBehind: false);
        else Fetch(_bottomLoading, null, itemsData.Select(static record => record.data.data.id).LastOrDefault(), isBehind: true);
    }

    void Reach(bool isStart)
    {
        if (_isFetching || itemsData.Count == 0) return;
        if (isStart) _reachingStartFetch = _topLoading.Active = true;
        else _reachingEndFetch = _bottomLoading.Active = true;
    }

    void Fetch(SceneObject loading, long? upperThan, long? lowerThan, bool isBehind)
    {
        _isFetching = loading.Active = true;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var begin = Time.Now;
        Services.Get<UserCollectionService>().WishList(upperThan, lowerThan).OnCompleted(call => Tweens.Delay(Math.Max(0, begin + _loadingPlayingTime - Time.Now), () =>
        {
            wait.Dispose();
            if (this.IsGone()) return;
            _topLoading.Active = _bottomLoading.Active = _centerLoading.Active = false;
            _reachingStartFetch = _reachingEndFetch = _isFetching = false;
            if (call.Success) Add(call.Result!.wishList, isBehind);
            else Debug.Log("Api通信に失敗しました");
            _emptyLabelRoot.Active = call.Success && itemsData.Count == 0;
        }));
    }

    void Add(List<UserCollectionWishWithUserData> wishes, bool isBehind)
    {
        if (wishes.Count == 0) return;
        var anchor = isBehind ? itemsData.Count - 1 : wishes.Count;
        var records = wishes.Select(wish => new CollectionWishListData(itemTemplate.Object, wish));
        if (itemsData.Count == 0) Append(records);
        else InsertAtWithOffset(isBehind ? itemsData.Count : 0, records, new OffsetParam(anchor, 0, isBehind ? 240 : 0, withinViewport: true));
        scrollRect.StopMovement();
    }
}
