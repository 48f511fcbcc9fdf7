using System.Collections.Generic;
using System.Numerics;
using Ardun;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>A strip of paper: who asks for what, and whether one has it.</summary>
public sealed class CollectionWishListItem : ResizableScrollListItem<CollectionWishListData>
{
    static readonly Color ghost = Color.Parse("#80586E");

    const double FlightSeconds = 0.25;
    const double DropSeconds = 0.25;
    const float DropWay = 640;
    const float DropTurn = -9;

    readonly PictureSlot picture = new();

    [Layout] Image strip = null!;
    [Layout] List<Sprite> strips = [];
    [Layout] SceneObject _symbolRoot = null!;
    [Layout] Text _userName = null!;
    [Layout] Image ground = null!;
    [Layout] Sprite held = null!;
    [Layout] Sprite hole = null!;
    [Layout] Image part = null!;
    [Layout] Text _amount = null!;
    [Layout] Text _partsName = null!;
    [Layout] ButtonBase _grantButton = null!;

    Symbol? _symbol;
    ItemData? shown;

    public override Vector2 OnUpdateSize() => new(1047, 111);

    [Layout] public void OnClickGrant() => Send(Services.Get<UserCollectionService>().WishGrant(data!.data.id, 1), isGift: true);

    [Layout] public void OnClickHide() => Send(Services.Get<UserCollectionService>().Hide(data!.data.id), isGift: false);

    /// <summary>Off the board. Afterwards the strip is as it was, for another wish.</summary>
    public Sequence Drop(bool isGiven)
    {
        var (piece, place) = (part.Rect, part.Rect.AnchoredPosition);
        var dropping = new Sequence();
        if (isGiven) dropping.Append(piece.MoveWorldTo(_symbolRoot.Placement.Position, FlightSeconds).Ease(Ease.InQuad)).Join(piece.ScaleTo(0.6f, FlightSeconds));
        return dropping.Append(Rect.MoveYBy(-DropWay, DropSeconds).Ease(Ease.InCubic)).Join(Rect.TurnTo(DropTurn, DropSeconds)).OnEnd(() =>
        {
            if (this.IsGone()) return;
            Rect.LocalAngles = Vector3.Zero;
            (piece.AnchoredPosition, piece.LocalScale) = (place, Vector3.One);
        });
    }

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        var wish = data!.data;
        strip.ReplaceSprite(strips[(int)(wish.id % strips.Count)]);
        _symbol ??= Symbol.Create(_symbolRoot);
        _symbol.FixParentSize();
        _symbol.Setup(wish.user.userSymbolSettingData);
        _userName.Value = wish.user.name;
        if (wish.collectionPartsData?.itemData is not { } item) return;
        var amount = UserItemData.GetHavingAmountByItemId(item.id);
        ground.ReplaceSprite(amount > 0 ? held : hole);
        part.Color = amount > 0 ? Color.White : ghost;
        if (shown != item)
        {
            shown = item;
            picture.LoadInto(part, ct => item.LoadThumbnailAsync(Object, ct));
        }
        _amount.Value = $"所持 {amount}";
        _partsName.Value = item.name;
        _grantButton.SetInteractable(amount > 0);
    }

    protected override void OnDestroy()
    {
        picture.Dispose();
        base.OnDestroy();
    }

    /// <summary>Only what the server has done takes the strip away. Until it answers, the row may have scrolled on to another wish.</summary>
    void Send(Operation call, bool isGift)
    {
        var (list, wishId) = ((CollectionWishList)scrollList!, data!.data.id);
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        call.OnCompleted(_ =>
        {
            wait.Dispose();
            if (list.IsGone()) return;
            if (call.Success) list.Drop(wishId, isGift);
            // Somebody was faster: the board has changed.
            else if (call.Exception is { } failure && ErrorData.GetFromException(failure) is { actionType: not Error.ActionType.ReturnToTop }) list.SetList();
        });
    }
}
