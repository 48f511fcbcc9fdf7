using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One of the eight places of a deck. The first one is for the character's own card.</summary>
public sealed class DeckEditSkillCardSlot : DeckEditSkillCardBase
{
    const float CharacterScale = 0.85f;
    const float CommonScale = 0.75f;
    const double TurnSeconds = 0.1;

    [Layout] Image background = null!;
    [Layout] Sprite[] backgroundSprites = [];
    [Layout] UiRect face = null!;
    [Layout] UiRect cardBack = null!;
    [Layout] SceneObject edge = null!;
    [Layout] Image bonusFlyText = null!;

    /// <summary>Fly when a card lands.</summary>
    [Layout] GrowthTreeParticleEffect sparks = null!;

    public bool isCharacterSlot { get; private set; }

    public CharacterMasterData? equippedCharacterMaster { get; set; }

    /// <summary>Where a carried card lands.</summary>
    public UiRect animationTargetTransform => cardRoot;

    public void SetupBackground(Skill.UsableType usableType)
    {
        isCharacterSlot = usableType == Skill.UsableType.Character;
        background.Sprite = backgroundSprites[isCharacterSlot ? 0 : 1];
        cardScale = restScale = isCharacterSlot ? CharacterScale : CommonScale;
        cardRoot.Y = isCharacterSlot ? 6 : 0;
    }

    public void SetCard(SkillCardListItemParam? card)
    {
        UpdateData(0, card!);
        isUse = false;
    }

    /// <summary>From its back to its face.</summary>
    public Sequence Rotate(double interval)
    {
        face.LocalScale = new Vector3(0, 1, 1);
        cardBack.Object.Active = param != null;
        cardBack.LocalScale = Vector3.One;
        return new Sequence().Wait(interval).Append(cardBack.ScaleXTo(0, TurnSeconds)).Call(() => cardBack.Object.Active = false).Append(face.ScaleXTo(1, TurnSeconds));
    }

    public override void PlaySelectedFlash()
    {
        edge.Active = true;
        base.PlaySelectedFlash();
    }

    public override void StopSelectedFlash()
    {
        edge.Active = false;
        base.StopSelectedFlash();
    }

    public override Sequence SetCardAnimationSequence(double duration) => base.SetCardAnimationSequence(duration).Call(() =>
    {
        sparks.Play();
        PlaySkillValue();
    });

    public void SetSkillValueBase() => ShowValue(param?.cardData.skillValueBase);

    public void SetSkillValue() => ShowValue(param?.cardData.GetSkillValueForDisplay(equippedCharacterMaster));

    /// <summary>In the right hands the value rises.</summary>
    public void PlaySkillValue()
    {
        if (param?.cardData is not { } card) return;
        var (before, after) = (card.skillValueBase, card.GetSkillValueForDisplay(equippedCharacterMaster));
        if (before == null || after == null || before >= after)
        {
            ShowValue(after);
            return;
        }
        SkillCard?.UpdateSkillValue(card.skillValueType, before, after);
        Tweens.Delay(0.15, PlayBonus);
    }

    protected override void OnDidDataUpdated()
    {
        base.OnDidDataUpdated();
        bonusFlyText.Object.Active = false;
        background.Object.Active = param == null;
        SkillCard?.SetLight(param?.cardData.IsCharaBonusEnabled(equippedCharacterMaster) == true);
    }

    void ShowValue(int? value)
    {
        if (param?.cardData is { } card) SkillCard?.UpdateSkillValue(card.skillValueType, value);
    }

    void PlayBonus()
    {
        if (bonusFlyText.IsGone()) return;
        bonusFlyText.Object.Active = true;
        bonusFlyText.Color = Color.White.WithAlpha(0);
        bonusFlyText.Rect.Y = 40;
        new Sequence().Append(bonusFlyText.Rect.MoveYTo(90, 16 * Const.spf).Ease(Ease.OutCubic))
            .Insert(0, bonusFlyText.FadeTo(1, 4 * Const.spf)).Insert(16 * Const.spf, bonusFlyText.FadeTo(0, 12 * Const.spf))
            .OnEnd(() =>
            {
                if (!bonusFlyText.IsGone()) bonusFlyText.Object.Active = false;
            });
    }
}
