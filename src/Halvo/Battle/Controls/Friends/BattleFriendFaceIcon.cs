/*
 * Joins a friend's face, gauge, points, burst mark and knock-out sign, and decides which of them
 * show. Setup comes first, as it makes ap; SetCharacter then fills the icon, and is called again
 * when another character takes the place. UpdatePerFrame turns the battle's time into the gauge
 * while the character is active. The burst mark and the move frame exclude each other:
 * ShowFireAndGo and HideFireAndGo switch both together. _requesting carries a call for the burst
 * across these changes until BeginBurst clears it.
 */
using System;
using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A friend among the controls: his face fills with colour until he can move again, and shows when he calls for the burst or is out.</summary>
public sealed class BattleFriendFaceIcon : Component, IUiComponent, IFocusable, IOverAvatarUiLocator, IDisposable
{
    [Layout] Image iconMonochrome = null!;
    [Layout] UiRect iconMask = null!;
    [Layout] UiRect iconMaskedRoot = null!;
    [Layout] Image icon = null!;
    [Layout] BattleFriendFaceIconMoveFrame moveFrame = null!;
    [Layout] BattleFriendBurstMark burstMark = null!;
    [Layout] BattleKnockOutHitEffect knockOutHitEffect = null!;
    [Layout] Image koImage = null!;
    [Layout] BattleAp apTemplate = null!;
    [Layout] SceneObject apRoot = null!;
    [Layout] SceneObject emoticonLocation = null!;

    /// <summary>
    /// Outlives a knock-out, so the character who comes next gets the mark again in SetCharacter.
    /// </summary>
    bool _requesting;
    bool _isOrderEnd;
    float _moveGauge;

    GrayoutGroup? _grayout;

    public BattleCoreCharacter? character { get; private set; }

    public BattleCoreCharacter.ThemeColor themeColor { get; private set; }

    public BattleAp ap { get; private set; } = null!;

    public UiRect rectTransform => Rect;

    public bool isLeft => false;

    public bool stayAtFirstPosition => false;

    public Vector3 position => emoticonLocation.Placement.Position;

    public bool is3d => false;

    public int stageY => BattleUtil.UnsetCell;

    public float offsetX => 0;

    public float offsetY => 0;

    public bool isFocusable => true;

    public void Setup(BattleCoreCharacter.ThemeColor themeColor, SceneObject fireRoot)
    {
        this.themeColor = themeColor;
        burstMark.Setup(fireRoot);
        moveFrame.Setup(themeColor);
        if (!_requesting) HideFireAndGo();
        ap = SceneObject.Instantiate(apTemplate, apRoot);
        ap.Object.Active = true;
        SetKnockOutVisible(false);
    }

    public void SetCharacter(BattleCoreCharacter character, Sprite? faceSprite)
    {
        var isFirst = this.character == null;
        this.character = character;
        icon.Sprite = iconMonochrome.Sprite = faceSprite;
        icon.Enabled = iconMonochrome.Enabled = faceSprite != null;
        // The display of points is set up once. For a successor it is changed by the difference: 5
        // points against a shown 2 gives a change of 3.
        if (isFirst) ap.Setup(character.ap);
        else SyncAp();
        SetKnockOutVisible(character.status == BattleCharacter.Status.KnockedOut);
        // Comes after SetKnockOutVisible, which hides the mark of one who is out. For a character
        // who is not active this does nothing, and the request stays waiting.
        if (_requesting) ShowFireAndGo();
    }

    public void SyncAp() => ap.Modify(character!.ap - ap.value, captured: false, isRevengeBonus: false);

    /// <summary>Only those who stand have their points kept up.</summary>
    public bool ValidateAp() => !character!.IsActive() || character.ap == ap.value;

    /// <summary>He wants the burst.</summary>
    public void OnBurstRequest()
    {
        // A request made while the mark is up is dropped, so it neither restarts the animation nor
        // outlasts a burst under way.
        if (burstMark.isShown) return;
        _requesting = true;
        ShowFireAndGo();
    }

    public void BeginBurst()
    {
        _requesting = false;
        ShowFireAndGo();
    }

    public void EndBurst()
    {
        // A request still waiting keeps its mark when an order ends without a burst.
        if (!_requesting) HideFireAndGo();
    }

    /// <summary>He has had enough of this order.</summary>
    public void OnEndOrderRequest() => _isOrderEnd = true;

    public void OnDidOrderStart() => _isOrderEnd = false;

    public void OnSelfKnockOut(BattleCoreCharacter knockedOut)
    {
        if (!_requesting) HideFireAndGo();
        SetKnockOutVisible(true);
    }

    public void UpdatePerFrame(float deltaTime, BattleLogic logic)
    {
        // Covers a missing character too. The gauge of one who is out stays as it was, hidden with
        // iconMask.
        if (character?.IsActive() != true) return;
        burstMark.UpdatePerFrame(deltaTime);
        UpdateGauge(logic.IsInMyOrderTime() ? character.GetMoveGaugeRatio(logic.secondsSinceOrderStart) : 0);
        moveFrame.UpdatePerFrame(deltaTime);
    }

    public void Dispose()
    {
        ap?.Dispose();
        burstMark.Dispose();
        knockOutHitEffect.Dispose();
        character = null;
    }

    public void SetOverridePositionRelative(Vector3? position) => throw new NotImplementedException();

    public float GetFocusDiameter() => Rect.Height + 50;

    public Vector3 GetFocusCenter() => MathUtil.GetCenterWorldPosition(Rect);

    public Vector2 GetScreenPoint() => BattleScreenPoint.Of(GetFocusCenter());

    public void OnHighlight() => SetGrayout(false);

    public void OnUnhighlight() => SetGrayout(true);

    /// <summary>Grey faces: nothing to expect of them now.</summary>
    void UpdateGauge(float ratio)
    {
        ratio = character!.isActionPausedForTutorial || _isOrderEnd ? 0 : Math.Clamp(ratio, 0, 1);
        // The square makes the colour rise slowly at first. At ratio 0.5 and height 100 the mask
        // sinks by 75, which leaves the lowest quarter in colour, and the root inside it rises by
        // 75 so that the face itself stands still.
        var sunk = (1 - ratio * ratio) * iconMask.Height;
        if (iconMask.AnchoredPosition.Y != -sunk)
        {
            iconMask.AnchoredPosition = new(0, -sunk);
            iconMaskedRoot.AnchoredPosition = new(0, sunk);
        }
        // The move frame is hidden during a burst, and OnFull would light its glow all the same.
        if (!burstMark.isShown)
        {
            // OnFull is called at the step from below 1 to 1, not on each full frame, since it
            // starts the flash from the beginning.
            if (ratio < 1) moveFrame.OnNotFull();
            else if (_moveGauge < 1) moveFrame.OnFull();
        }
        _moveGauge = ratio;
    }

    void ShowFireAndGo()
    {
        if (character?.IsActive() != true) return;
        burstMark.Show();
        moveFrame.Hide();
    }

    void HideFireAndGo()
    {
        burstMark.Hide();
        moveFrame.Show();
    }

    void SetKnockOutVisible(bool visible)
    {
        koImage.Object.Active = knockOutHitEffect.Object.Active = visible;
        ap.Object.Active = iconMask.Object.Active = !visible;
        if (!visible) return;
        HideFireAndGo();
        // Stops a growth left over from an earlier knock-out, which would otherwise pull at the
        // same scale as the new one.
        Tweens.Kill(koImage.Rect);
        koImage.Placement.LocalScale = System.Numerics.Vector3.Zero;
        koImage.Rect.ScaleTo(1, 0.25).Ease(Ease.InBack);
        knockOutHitEffect.Play();
    }

    /// <summary>
    /// The graphics are listed once, at the first call; any added below the icon later are not
    /// greyed.
    /// </summary>
    void SetGrayout(bool enabled) => (_grayout ??= new GrayoutGroup(Object)).Set(enabled);
}
