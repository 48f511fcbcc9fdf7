using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A part of the puzzle: an amber piece, or a hole with the shadow of what is missing.</summary>
public sealed class CollectionThumbnail : BaseScript, IUiComponent
{
    static readonly Color ghost = Color.Parse("#80586E");
    static readonly Color hotGhost = Color.Parse("#7A4A5E");

    static readonly Color holeLabel = Color.Parse("#4A2A3E");
    const float Tilt = 4;

    readonly PictureSlot picture = new();

    [Layout] Image ground = null!;
    [Layout] Image part = null!;
    [Layout] Image label = null!;
    [Layout] Text _amount = null!;
    [Layout] SceneObject _wishRibbon = null!;

    /// <summary>The left end, the middle, the right end.</summary>
    [Layout] List<Sprite> held = [];
    [Layout] List<Sprite> hole = [];
    [Layout] List<Sprite> lastHole = [];

    CollectionPartsListItem _listItem = null!;
    int _partsIndex;
    ItemData? shown;
    Sequence? shivering;

    CollectionListScene? collectionListScene => sceneManager.GetActiveScene<CollectionListScene>();

    CollectionItemDataWithAmount Item => _listItem.data!.parts[_partsIndex];

    public void SetData(CollectionPartsListItem listItem, int partsIndex, bool isLastHole)
    {
        (_listItem, _partsIndex) = (listItem, partsIndex);
        var item = Item;
        var has = item.amount > 0;
        var end = partsIndex == 0 ? 0 : partsIndex == listItem.data!.parts.Count - 1 ? 2 : 1;
        ground.ReplaceSprite((has ? held : isLastHole ? lastHole : hole)[end]);
        part.Color = has ? Color.White : isLastHole ? hotGhost : ghost;
        label.Color = has ? HouseColours.Ink : isLastHole ? Const.HalvoAlert : holeLabel;
        Shiver(!has && isLastHole);
        _amount.Value = item.isGained ? $"{item.amount}個" : "未獲得";
        _wishRibbon.Active = collectionListScene?.wishList?.Exists(wish => wish.collectionPartsId == item.collectionPartsId) == true;
        if (shown == item.itemData) return;
        shown = item.itemData;
        picture.LoadInto(part, ct => item.itemData!.LoadThumbnailAsync(Object, ct));
    }

    [Layout]
    public void OnClickThumbnail() => CollectionItemPopupScene.Open(sceneManager, new CollectionItemPopupSceneParam(Item, OnAddWish, OnRemoveWish));

    protected override void OnDestroy()
    {
        shivering?.Kill();
        picture.Dispose();
        base.OnDestroy();
    }

    /// <summary>The last part that is missing can hardly wait.</summary>
    void Shiver(bool isImpatient)
    {
        if (isImpatient == (shivering != null)) return;
        shivering?.Kill();
        shivering = null;
        part.Rect.LocalAngles = new(0, 0, isImpatient ? Tilt : 0);
        if (isImpatient) shivering = new Sequence().Wait(2.7)
            .Append(part.Rect.TurnTo(2 * Tilt, 0.075)).Append(part.Rect.TurnTo(0, 0.075)).Append(part.Rect.TurnTo(2 * Tilt, 0.075)).Append(part.Rect.TurnTo(Tilt, 0.075)).Loops();
    }

    void OnAddWish(UserCollectionWishMinimumData wish)
    {
        collectionListScene?.wishList?.Add(wish);
        collectionListScene?.UpdateDisplayItems();
        if (this.IsGone()) return;
        _wishRibbon.Rect.LocalScale = new(1.4f, 1.4f, 1);
        _wishRibbon.Rect.ScaleTo(1, 0.12);
    }

    void OnRemoveWish(UserCollectionWishMinimumData wish)
    {
        collectionListScene?.wishList?.RemoveAll(other => other.id == wish.id);
        collectionListScene?.UpdateDisplayItems();
    }
}
