using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>In and out of the hand, and waiting in it for the server.</summary>
public sealed partial class BattleSkillCard
{
    const double SlideSeconds = 0.25;
    const float StandbyStep = 20;
    const float HeldStep = 12;

    static readonly Vector2 outside = new(0, -300);

    BattleActionStateEffect _standbyEffect = null!;
    BattleActionCancelEffect _cancelEffect = null!;
    bool _shouldPlayAddedSe;

    /// <summary>Present while the server has not answered; 1 is what was asked for last.</summary>
    int? _standbyPriority;

    public void SlideIn(bool useAnimated, bool forcePlaySe)
    {
        state = State.Idle;
        animator.Play("Default");
        if (_shouldPlayAddedSe || forcePlaySe) BaseScene.PlaySe("se_skillcard_add");
        _shouldPlayAddedSe = false;
        Tweens.Kill(Rect);
        var target = new Vector2(0, StandbyStep * (_standbyPriority ?? 0));
        if (useAnimated)
        {
            if (Rect.AnchoredPosition != target) Rect.MoveTo(target, SlideSeconds);
            if (Placement.LocalScale != Vector3.One) Rect.ScaleTo(1, SlideSeconds);
        }
        else (Rect.AnchoredPosition, Placement.LocalScale) = (target, Vector3.One);
        _card.StopEffect();
    }

    public void SlideOut()
    {
        if (state != State.Idle) return;
        state = State.SlidedOut;
        animator.Play("Default");
        Tweens.Kill(Rect);
        Rect.MoveTo(outside, SlideSeconds);
    }

    public void Standby()
    {
        _standbyEffect.Object.Active = true;
        _standbyEffect.Play("begin");
        _standbyPriority = 1;
    }

    public void HideStandbyEffect()
    {
        _standbyEffect.Object.Active = false;
        _standbyEffect.Pause();
        _standbyPriority = null;
        // While another card is chosen, the hand stays aside.
        if (state == State.SlidedOut) return;
        Tweens.Kill(Rect);
        Rect.AnchoredPosition = Vector2.Zero;
    }

    public void TryIncrementStandbyPriority() => _standbyPriority++;

    public void TryDecrementStandbyPriority() => _standbyPriority--;

    public void OnInvoke()
    {
        state = State.Invoked;
        animator.Play("Consume");
    }

    public void OnFailInvoke()
    {
        state = State.SlidedOut;
        _cancelEffect.Object.Active = true;
        _cancelEffect.Play();
    }

    /// <summary>Its page is open.</summary>
    public void SetRaised(bool isRaised)
    {
        Tweens.Finish(_card.Rect);
        foreach (var part in (UiRect[])[_card.Rect, readyEdge.Rect]) part.SetAnchoredPositionY(isRaised ? HeldStep : 0);
        if (isRaised) shineMask.SetSkillDetailMaskVisible(false);
    }

    /// <summary>The animation calls this when the card has left the hand.</summary>
    [Layout]
    public void OnSelectAnimationCardIsOut() { }

    void SetupEffects()
    {
        _standbyEffect = SceneObject.Instantiate(standbyTemplate, Object);
        (_standbyEffect.Rect.AnchoredPosition, _standbyEffect.Placement.LocalScale) = (new Vector2(117, -50), new Vector3(0.7f));
        _cancelEffect = SceneObject.Instantiate(cancelTemplate, Object);
        (_cancelEffect.Rect.AnchoredPosition, _cancelEffect.Placement.LocalScale) = (new Vector2(85, -35), new Vector3(0.5f));
        _standbyEffect.Initialize();
        _cancelEffect.Initialize();
        _standbyEffect.Object.Active = _cancelEffect.Object.Active = false;
    }
}
