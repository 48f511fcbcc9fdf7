using System;
using Engine;

namespace Halvo;

/// <summary>A finger on a card shows what it reaches; one that stays opens its page. Sliding on goes from card to card.</summary>
public sealed partial class BattleSkillCardContainer
{
    const float LongTapThreshold = 0.25f;

    /// <summary>A slow frame does not make a rest of a tap.</summary>
    const float LongestFrame = 0.05f;

    /// <summary>An open page lies over everything in the battle, also over the spotlight and the hand of a lesson.</summary>
    const int OrderOfHand = 70, OrderOfPage = 455;

    BattleSkillDetail? _skillDetail;
    BattleSkillCard? _touchingCard;
    BattleSkillCard? _detailShownCard;
    float _touchDuration;
    int _finger;
    bool _rangeViewWasMoveBeforePreview;

    /// <summary>Quests let the player look at his cards in peace.</summary>
    public bool needsStopOrderTimer => _rangeViewWasMoveBeforePreview;

    public bool IsTouching() => _touchingCard != null;

    /// <summary>One finger at a time: what others do on the hand meanwhile means nothing.</summary>
    public bool TryTakeFinger(int finger)
    {
        if (IsTouching() && _finger != finger) return false;
        _finger = finger;
        return true;
    }

    public bool IsTouchedBy(int finger) => IsTouching() && _finger == finger;

    public bool IsSkillDetailShown() => _detailShownCard != null;

    public void OnBeginTouch(BattleSkillCard card)
    {
        if (_touchingCard == null) _touchDuration = 0;
        _touchingCard = card;
        card.ShowTouch();
        if (_actionButtonWindow.IsMoveRangeShown()) _rangeViewWasMoveBeforePreview = true;
        _actionButtonWindow.OnSkillCardSelect(card, BattleSkillCard.SelectType.Preview);
    }

    public void OnEndTouch()
    {
        HideSkillDetail();
        // Not the card that was pressed first hears of the end, if the finger has slid on.
        _touchingCard?.LetGo();
        _touchingCard = null;
        if (!_rangeViewWasMoveBeforePreview) return;
        _rangeViewWasMoveBeforePreview = false;
        _actionButtonWindow.RestoreMoveRange();
    }

    void UpdateTouch(float deltaTime)
    {
        if (_touchingCard?.skill == null) return;
        _touchDuration += MathF.Min(deltaTime, LongestFrame);
        if (_touchDuration > LongTapThreshold && _detailShownCard != _touchingCard) ShowSkillDetail(_touchingCard);
    }

    void ShowSkillDetail(BattleSkillCard card)
    {
        if (_skillDetail == null)
        {
            _skillDetail = SceneObject.Instantiate(detailTemplate, skillDetailRoot);
            _skillDetail.Setup();
        }
        _skillDetail.Object.Active = true;
        _skillDetail.SetSkill(card.skill!, card.skillLevel, card.skillValueType, card.skillValue);
        detailScreen.Object.Active = true;
        canvas.Order = OrderOfPage;
        _actionButtonWindow.OnSkillDetailShown(true);
        _detailShownCard?.SetRaised(false);
        card.SetRaised(true);
        _detailShownCard = card;
    }

    void HideSkillDetail()
    {
        if (_detailShownCard == null) return;
        _skillDetail!.Object.Active = detailScreen.Object.Active = false;
        canvas.Order = OrderOfHand;
        _actionButtonWindow.OnSkillDetailShown(false);
        _detailShownCard.SetRaised(false);
        _detailShownCard = null;
    }
}
