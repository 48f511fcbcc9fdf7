using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>A treasure in its cabinet: what it will be, its parts, and what one can do with it.</summary>
public sealed class CollectionPartsListItem : ResizableScrollListItem<CollectionPartsListData>
{
    const double DarkSeconds = 1;
    const int PartPitch = 104;
    const int WellEdge = 20;
    static readonly Color ghost = Color.Parse("#80586E");

    readonly PictureSlot picture = new();
    readonly PictureSlot soulPicture = new();

    [Layout] Text _collectionName = null!;
    [Layout] Image _compiledItem = null!;
    [Layout] Image _blackoutImage = null!;
    [Layout] SceneObject _amountRoot = null!;
    [Layout] Text _amount = null!;
    [Layout] UiRect well = null!;
    [Layout] List<CollectionThumbnail> _partsThumbnails = [];
    [Layout] SceneObject _timeLimitRoot = null!;
    [Layout] Text _timeLimit = null!;
    [Layout] SceneObject _exchangeNotice = null!;
    [Layout] SceneObject _closeSoonNotice = null!;
    [Layout] Image _exchangeIcon = null!;

    CollectionPartsListData? shown;
    Tween? breathing;

    [Layout] public GenericButton compileButton { get; private set; } = null!;

    [Layout] public GenericButton exchangeButton { get; private set; } = null!;

    public override Vector2 OnUpdateSize() => new(1040, 177);

    [Layout] public void OnClickExchange() => data!.onClickExchange?.Invoke(data.collectionData!);

    [Layout]
    public void OnClickCompile() => Assemble(sceneManager.GetActiveScene<CollectionListScene>()?.isAssembleMulti == true ? data!.assembleCount : 1);

    /// <summary>Both buttons as if everything were there.</summary>
    public void ShowAsExample()
    {
        compileButton.SetInteractable(true);
        exchangeButton.SetInteractable(true);
    }

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        var treasure = data!.compiledItem;
        _collectionName.Value = treasure.name;
        if (shown != data)
        {
            shown = data;
            _compiledItem.Enabled = false;
            picture.Load(ct => treasure.itemData!.LoadThumbnailAsync(Object, ct), sprite =>
            {
                _compiledItem.ReplaceSprite(sprite);
                _compiledItem.Enabled = sprite != null;
                _blackoutImage.ReplaceSprite(sprite);
            });
            _exchangeIcon.Enabled = false;
            soulPicture.Dispose();
            if (data.soul is { } soul) soulPicture.Load(ct => soul.productData.LoadThumbnailAsync(Object, ct), sprite =>
            {
                _exchangeIcon.ReplaceSprite(sprite);
                _exchangeIcon.Enabled = sprite != null;
            });
        }
        _compiledItem.Color = treasure.amount > 0 ? Color.White : ghost;
        _blackoutImage.Enabled = false;
        _amountRoot.Active = treasure.isGained;
        _amount.Value = $"{treasure.amount}個";
        var missing = data.parts.Count(static part => part.amount < 1);
        for (var i = 0; i < _partsThumbnails.Count; i++)
        {
            _partsThumbnails[i].Object.Active = i < data.parts.Count;
            if (i < data.parts.Count) _partsThumbnails[i].SetData(this, i, isLastHole: missing == 1);
        }
        well.Width = Math.Min(data.parts.Count, _partsThumbnails.Count) * PartPitch + WellEdge;
        // A treasure without parts cannot be put together.
        compileButton.SetInteractable(missing == 0 && data.parts.Count > 0);
        Breathe(compileButton.isInteractable);
        exchangeButton.SetHighlighted(data.displayExchangeNotice);
        exchangeButton.SetInteractable(true);
        _exchangeNotice.Active = data.displayExchangeNotice;
        _closeSoonNotice.Active = data.displayCloseSoonNotice && !data.displayExchangeNotice;
        _timeLimitRoot.Active = data.timeLimit != null;
        if (data.timeLimit is { } end) _timeLimit.Value = "交換期限 " + end.ToString("yyyy/M/d HH:mm:ss", CultureInfo.InvariantCulture);
    }

    protected override void OnDestroy()
    {
        breathing?.Kill();
        picture.Dispose();
        soulPicture.Dispose();
        base.OnDestroy();
    }

    /// <summary>Everything is there: the button wants to be tapped.</summary>
    void Breathe(bool isReady)
    {
        if (isReady == (breathing != null)) return;
        breathing?.Kill();
        breathing = null;
        compileButton.Rect.LocalScale = Vector3.One;
        if (isReady) breathing = compileButton.Rect.ScaleTo(1.03f, 0.7).Ease(Ease.InOutSine).Loops(-1, LoopKind.BackAndForth);
    }

    /// <summary>The treasure comes out of the dark while the server works; then it is celebrated.</summary>
    void Assemble(int count)
    {
        if (count < 1) return;
        var (record, wait) = (data!, new ShieldObject(ShieldObject.Type.Clear));
        _blackoutImage.Enabled = true;
        _blackoutImage.Fill = 1;
        var call = Services.Get<UserCollectionService>().Assemble(record.collectionData!.id, count);
        _blackoutImage.FillTo(0, DarkSeconds);
        // Also when the list has closed meanwhile.
        Tweens.Delay(DarkSeconds, () => call.OnCompleted(_ =>
        {
            wait.Dispose();
            if (call.Success && !this.IsGone()) CollectionAssembleAnimationScene.Play(sceneManager, record.collectionData, Complete);
            else Complete();
        }));

        void Complete()
        {
            record.UpdateAmounts();
            if (!this.IsGone()) (scrollList as CollectionPartsList)?.UpdateDisplayItems();
        }
    }
}
