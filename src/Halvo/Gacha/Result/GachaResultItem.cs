/*
 * Holds one piece of drawn gear on the result shelf, in a large or a medium size chosen by the
 * layout. Setup fills the thumbnail and the light and hides everything; ShowAndPlay then springs
 * the piece up, while Show puts it straight into its final state. Both use ShowMarks to bring out
 * the light and the marks that Setup remembered.
 */
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Drawn gear on the shelf.</summary>
public sealed class GachaResultItem : BaseScript, IUiComponent
{
    static readonly Vector2 sizeL = new(180, 180);
    static readonly Vector2 sizeM = new(110, 110);

    [Layout] Size itemSize = default;
    [Layout] UiRect effect = null!;
    [Layout] GachaRarityShine shine = null!;
    [Layout] SceneObject thumbnailRoot = null!;
    [Layout] SceneObject newMark = null!;

    /// <summary>There was no room: it waits in the present box.</summary>
    [Layout] SceneObject toBox = null!;

    ItemThumbnail? _thumbnail;
    UserBattleItemData? _userBattleItem;
    BattleItemData? _battleItem;
    bool _isNew;
    bool _isSentToGiftBox;

    public enum Size
    {
        L = 0,
        M = 1,
    }

    float EffectScale => itemSize == Size.L ? 0.7f : 0.4f;

    public void Setup(UserBattleItemData userBattleItem, bool isNew, bool isSentToGiftBox)
    {
        // The other overload sets _userBattleItem to null, so the owned piece can only be stored
        // after this call.
        Setup(userBattleItem.battleItemData!, isNew, isSentToGiftBox);
        _userBattleItem = userBattleItem;
    }

    public void Setup(BattleItemData battleItem, bool isNew = false, bool isSentToGiftBox = false)
    {
        // Created on the first Setup and reused for later draws; its size is settled then by
        // itemSize.
        _thumbnail ??= ItemThumbnail.Create(itemSize == Size.L ? ItemThumbnail.SizeType.Size180x180 : ItemThumbnail.SizeType.Size110x110, thumbnailRoot);
        _thumbnail.SetData(battleItem, isDisplayPassiveSlot: true);
        (_battleItem, _userBattleItem, _isNew, _isSentToGiftBox) = (battleItem, null, isNew, isSentToGiftBox);
        Object.Active = effect.Object.Active = newMark.Active = toBox.Active = false;
        shine.Setup(battleItem.rarity);
    }

    /// <summary>Springs up. It has its place on the shelf before, so that it pushes nothing aside.</summary>
    public Sequence ShowAndPlay()
    {
        Rect.LocalScale = default;
        Object.Active = true;
        return new Sequence()
            .Append(Rect.ScaleTo(1, 0.2).Ease(Ease.InOutBack))
            .OnComplete(() =>
            {
                // The marks wait until the piece has sprung up. The light's growth is a tween of
                // its own and not a part of the sequence, so finishing the sequence does not
                // finish it.
                ShowMarks();
                effect.LocalScale = default;
                effect.ScaleTo(EffectScale, 0.3).Ease(Ease.InOutBack);
            });
    }

    public void Show()
    {
        Object.Active = true;
        Rect.LocalScale = Vector3.One;
        ShowMarks();
        // Stops a growth that ShowAndPlay may have started, which would otherwise go on changing
        // the scale.
        Tweens.Kill(effect);
        effect.LocalScale = new(EffectScale);
    }

    public void SetShineAlpha(float alpha) => shine.SetAlpha(alpha);

    [Layout]
    public void OnClickItem()
    {
        // Does nothing before the first Setup. The owned piece is null when the gear was set from
        // its master data alone.
        if (_battleItem != null) BattleItemDetailPopupScene.Open(sceneManager, new() { battleItemData = _battleItem, userBattleItemData = _userBattleItem });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Rect.SizeDelta = itemSize == Size.L ? sizeL : sizeM;
    }

    void ShowMarks() => (effect.Object.Active, newMark.Active, toBox.Active) = (true, _isNew, _isSentToGiftBox);
}
