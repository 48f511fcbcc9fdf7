using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>From the question to the finished card. Whatever fails leads back to the card.</summary>
public sealed partial class SkillCardDetailPopupScene
{
    const int _confirmRootSizeS = 722;
    const int _confirmRootSizeL = 997;
    const int _confirmRootNoAlertSize = 461;
    const int _confirmRootAlertSize = 535;
    const int SoulRowHeight = 100;
    const int FastFrames = 5;

    static readonly Vector2 _confirmRootNoAlertPosition = new(0, 8);
    static readonly Vector2 _confirmRootAlertPosition = new(0, 20);

    void SetupEnhance(SkillCardData card, SkillCardStep step)
    {
        _nextLevelText.Value = string.Create(CultureInfo.InvariantCulture, $"カードLv.{card.skillLevel + 1}まで");
        _enhanceGauge.Setup(card, SkillCardEnhanceGaugeBase.TextType.Progress, 0);
        var souls = step.current?.requiredSoulToNextLevelInfo ?? [];
        for (var i = 0; i < _requiredSouls.Count; i++)
        {
            if (i < souls.Count) _requiredSouls[i].Setup(souls[i], HavingSouls(souls[i].soulId));
            else _requiredSouls[i].Hide();
        }
        var coins = step.current?.requiredCoinToNextLevel ?? 0;
        _money.Value = coins.ToString(CultureInfo.InvariantCulture);
        _money.Color = MyUserData.Instance!.user.coin < coins ? Const.HalvoAlert : Const.HalvoWhite;
    }

    [Layout]
    public void OnClickEnhance()
    {
        if (_param.skillCardData is not { } card) return;
        var step = SkillCardStep.Of(card);
        if (step.next == null)
        {
            Debug.LogError("次のレベルのデータがないのに強化ボタンが押せちゃっているよ");
            return;
        }
        if (card.totalGotCount is not { } got)
        {
            Debug.LogError("所持したことないカードなのに強化ボタン押せちゃっているよ");
            return;
        }
        var souls = step.current!.requiredSoulToNextLevelInfo ?? [];
        _confirmRoot.Width = souls.Count >= 3 ? _confirmRootSizeL : _confirmRootSizeS;
        _singleItemConsumeItemOffset.Active = souls.Count == 1;
        _consumeSoulsRoot.Active = souls.Count > 0;

        var coins = step.current.requiredCoinToNextLevel;
        var isEnough = _consumeItems[0].CheckAmountAndSetup(card, step.CountGathered(got), step.requiredCards)
            & _consumeItems[1].CheckAmountAndSetup((int)MyUserData.Instance!.user.coin, coins);
        for (var i = 2; i < _consumeItems.Count; i++)
        {
            var item = _consumeItems[i];
            item.root.Active = i - 2 < souls.Count;
            if (!item.root.Active) item.ResetItemThumbnail();
            else isEnough &= item.CheckAmountAndSetup(souls[i - 2], HavingSouls(souls[i - 2].soulId), souls[i - 2].requiredAmount);
        }
        _confirmRoot.Height = (isEnough ? _confirmRootNoAlertSize : _confirmRootAlertSize) - (souls.Count == 0 ? SoulRowHeight : 0);
        _confirmRoot.AnchoredPosition = isEnough ? _confirmRootNoAlertPosition : _confirmRootAlertPosition;
        _alert.Active = !isEnough;
        _enhanceOkButton.SetInteractable(isEnough);

        _renderingType = RenderingType.EnhanceConfirm;
        motion.Enable(ShieldObject.Type.Clear);
        _detailPopupEffect.Close().OnComplete(() => _confirmPopupEffect.Open().OnEnd(motion.Dispose));
    }

    [Layout]
    public void OnClickEnhanceCancel()
    {
        motion.Enable(ShieldObject.Type.Clear);
        _renderingType = RenderingType.SkillCardDetail;
        _confirmPopupEffect.Close().OnComplete(OpenDetailPage);
    }

    [Layout]
    public void OnClickEnhanceOk()
    {
        if (_renderingType != RenderingType.EnhanceConfirm) return;
        _renderingType = RenderingType.EnhanceAnimation;
        motion.Enable(ShieldObject.Type.Clear);
        _confirmPopupEffect.Close();
        var before = _param.skillCardData!;
        Services.Get<SkillCardService>().Enhance(before.id).OnCompleted(call =>
        {
            if (call.Success) Guard.Run(() => _param.onChange?.Invoke());
            if (isClosed) return;
            if (!call.Success || FindOwned(before) is not { } after) OpenDetailPage();
            else WaitingFrameAction(() => PlayEnhance(before, after), FastFrames);
        });
    }

    void PlayEnhance(SkillCardData before, SkillCardData after)
    {
        SkillCardEnhanceAnimationScene.Prepare();
        List<SkillCardEnhanceAnimationMaterial.Param> materials =
        [
            .. _consumeItems.Select(static item => item.GetRenderingSprite()).OfType<Sprite>().Select(static sprite => new SkillCardEnhanceAnimationMaterial.Param(sprite)),
            new SkillCardEnhanceAnimationMaterial.Param(before),
        ];
        SkillCardEnhanceAnimationScene.Play(before, after, materials, isLevelMax: SkillCardStep.Of(after).next == null, FinishEnhance, motion.Dispose);
    }

    void FinishEnhance()
    {
        if (isClosed) return;
        _param.skillCardData = FindOwned(_param.skillCardData!) ?? _param.skillCardData;
        _param.skillData = _param.skillCardData!.skillMasterData;
        SetupUI();
        OpenDetailPage();
    }

    static SkillCardData? FindOwned(SkillCardData card) => MyUserData.Instance!.skillCards.Find(owned => owned.skillId == card.skillId);
}
