using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Stands in place of the hand while a card is chosen, with the button that puts it back.</summary>
public sealed class BattleSelectedSkillIcon : Component, IUiComponent, IDisposable
{
    /// <summary>The button appears under the finger that has chosen the last card: a second tap of it is no change of mind.</summary>
    const double DoubleTapSeconds = 0.4;

    readonly PictureSlot _picture = new();

    [Layout] Image? image = null;
    [Layout] Text caption = null!;
    [Layout] Text cost = null!;
    [Layout] Image background = null!;
    [Layout] Sprite backgroundSpriteUnder3 = null!;
    [Layout] Sprite backgroundSprite4 = null!;
    [Layout] Sprite backgroundSprite5 = null!;

    BattleSkillCardContainer _cardContainer = null!;
    double _shownAt;

    public bool IsDisposed => image == null;

    public void Setup(BattleSkillCardContainer cardContainer) => _cardContainer = cardContainer;

    public void Show(SkillData skill)
    {
        if (IsDisposed) return;
        Object.Active = true;
        _shownAt = Time.UnscaledNow;
        caption.Value = skill.name;
        cost.Value = skill.consumeAp.ToString();
        background.Sprite = skill.rarity >= 5 ? backgroundSprite5 : skill.rarity == 4 ? backgroundSprite4 : backgroundSpriteUnder3;
        image!.Enabled = false;
        _picture.Load(skill.LoadSkillIconAsync, sprite =>
        {
            if (image.IsGone()) return;
            image!.Enabled = sprite != null;
            image.Sprite = sprite;
        });
    }

    public void Hide()
    {
        _picture.Cancel();
        Object.Active = false;
    }

    [Layout]
    public void OnCancelButtonClick()
    {
        // A tap may be as old as the last frame was long.
        if (Time.UnscaledNow - Time.UnscaledDelta - _shownAt >= DoubleTapSeconds) _cardContainer.OnCancelButtonClick();
    }

    public void Dispose()
    {
        _picture.Dispose();
        image = null;
    }
}
