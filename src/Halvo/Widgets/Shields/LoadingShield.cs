using System.Collections.Generic;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Shown while something takes long: with the faction's emblem, or with a tip for the coming battle.</summary>
public sealed class LoadingShield : Shield
{
    const float LoopDuration = 1.2f;

    [Layout] CanvasGroup canvasGroup = null!;
    [Layout] Text loadintText = null!;
    [Layout] List<Text> ellipsis = [];
    [Layout] List<Image> circle = [];
    [Layout] Image monoEmblem = null!;
    [Layout] SceneObject monoEmblemRoot = null!;
    [Layout] PopupCommonEffect popupCommonEffect = null!;
    [Layout] LoadingTip tip = null!;

    Asset<Sprite>? monoEmblemSprite;
    FactionData? factionData;
    bool isMonoLoaded;
    bool useTip;
    Sequence? showSequence;
    Sequence? loopSequence1;
    Sequence? loopSequence2;
    Sequence? loopSequence3;

    public Sequence Display(bool useTip)
    {
        if (useTip != this.useTip) StopLoops();
        this.useTip = useTip;
        monoEmblemRoot.Active = !useTip;
        if (useTip) tip.Show();
        else
        {
            tip.Object.Active = false;
            if (!isMonoLoaded && PlayerFaction.Decided is { } faction) SetFaction(faction.id);
        }
        if (isDisplaying) PlayLoops();
        return Display();
    }

    /// <summary>The emblem of this faction is shown from now on.</summary>
    public void SetFaction(int factionId)
    {
        factionData = FactionData.Get(factionId);
        DisposeMonoEmblem();
        factionData?.LoadFactionEmblemAsync(monoEmblem.Object, FactionData.FactionEmblemType.Size110x110Gray).OnCompleted(load =>
        {
            if (factionData?.id != factionId) return;
            isMonoLoaded = monoEmblem.Enabled = load.Success && load.Result != null;
            if (!isMonoLoaded) return;
            monoEmblemSprite = load.Result;
            monoEmblem.ReplaceSprite(load.Result!.AssetObject);
            monoEmblem.SetNativeSize();
        });
    }

    public void DisposeMonoEmblem()
    {
        isMonoLoaded = monoEmblem.Enabled = false;
        monoEmblemSprite?.Dispose();
        monoEmblemSprite = null;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        monoEmblem.Enabled = isMonoLoaded;
    }

    protected override Sequence ShowInternal()
    {
        PlayLoops();
        if (showSequence != null) return new Sequence();
        showSequence = new Sequence().Call(() => base.ShowInternal());
        if (!useTip) showSequence.Append(popupCommonEffect.Open());
        // Popups that open at the same moment are seen from the first frame.
        Object.Active = true;
        return showSequence.OnComplete(() =>
        {
            if (useTip) popupCommonEffect.Show();
            showSequence = null;
        });
    }

    protected override Sequence HideInternal()
    {
        var showing = showSequence;
        showSequence = null;
        showing?.Finish();
        StopLoops();
        tip.Hide();
        return base.HideInternal();
    }

    void PlayLoops()
    {
        if (loopSequence1 != null) return;
        var (group, dots) = useTip ? (tip.loading, tip.ellipsis) : (canvasGroup, ellipsis);
        group.Alpha = 1;
        (useTip ? tip.loadingText : loadintText).Enabled = true;
        loopSequence1 = ShieldUtil.CanvasGroupSequence(group, LoopDuration);
        loopSequence2 = ShieldUtil.EllipsisSequence(dots, LoopDuration);
        if (!useTip) loopSequence3 = ShieldUtil.CircleSequence(circle, LoopDuration);
    }

    void StopLoops()
    {
        loopSequence1?.Finish();
        loopSequence2?.Finish();
        loopSequence3?.Finish();
        loopSequence1 = loopSequence2 = loopSequence3 = null;
    }
}
