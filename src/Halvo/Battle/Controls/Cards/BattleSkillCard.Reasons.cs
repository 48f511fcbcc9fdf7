using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Whether the card can be played, and the one word that says why not.</summary>
public sealed partial class BattleSkillCard
{
    const float RaisedY = 10;
    const double SealShakeDelay = 0.2;
    const double SealShakeSeconds = 0.3;

    BattleSkillSealAnimation? _sealAnimation;
    Sequence? _sealShake;
    Material? _grayscaleMaterial;

    public void UpdateSkillState(IBattleBoard board, BattleMyCharacter myCharacter, bool showReason)
    {
        var record = myCharacter.FindInHand(skillId)!;
        var found = record.InspectState(board, myCharacter);
        if (myCharacter.movedInCurrentTurn && skill!.triggerType == Skill.TriggerType.NotMovedYet) found = BattleCharacterSkillData.State.UnavailableByTrigger;
        IsPotentiallyInvokable = found == BattleCharacterSkillData.State.Invokable;
        var isLocked = found is BattleCharacterSkillData.State.CharacterSkillUsed or BattleCharacterSkillData.State.SkillSealed;
        ShowReason(showReason && _standbyPriority == null ? GetReason(found) : null, isLocked);
        SetGrayscale(found == BattleCharacterSkillData.State.SkillSealed);
        if (found == BattleCharacterSkillData.State.SkillSealed) PlaySealedAnimation(record.sealRemainingTurn, labelOnly: false);
        else if (found == BattleCharacterSkillData.State.CharacterSkillUsed) PlaySealedAnimation(record.waitTurnNumber, labelOnly: true);
        else StopSealedAnimation();
        UpdateGray();
    }

    Sprite? GetReason(BattleCharacterSkillData.State found)
    {
        Debug.Assert(found is >= BattleCharacterSkillData.State.ApShortage and <= BattleCharacterSkillData.State.Unknown, "バグがある。状態がおかしい。");
        return found switch
        {
            BattleCharacterSkillData.State.ApShortage => shortageApSprite,
            BattleCharacterSkillData.State.NoTarget => outOfRangeSprite,
            BattleCharacterSkillData.State.CharacterSkillUsed or BattleCharacterSkillData.State.SkillEffectUnfulfilled or BattleCharacterSkillData.State.SkillSealed => unusableSprite,
            BattleCharacterSkillData.State.UnavailableByTrigger => skill!.triggerType switch
            {
                Skill.TriggerType.NotMovedYet => triggerMovedSprite,
                Skill.TriggerType.None => null,
                _ => throw new ArgumentOutOfRangeException(nameof(skill.triggerType)),
            },
            _ => null,
        };
    }

    void ShowReason(Sprite? reason, bool isRaised)
    {
        reasonImage.Object.Active = reason != null;
        if (reason == null) return;
        if (reasonImage.Sprite != reason)
        {
            reasonImage.Sprite = reason;
            reasonImage.SetNativeSize();
        }
        reasonImage.Rect.SetAnchoredPositionY(isRaised ? RaisedY : 0);
    }

    /// <summary>All pictures of the card share one material, so one switch takes the colour out of them.</summary>
    void SetGrayscale(bool enabled)
    {
        if (_grayscaleMaterial == null)
        {
            if (!enabled) return;
            _grayscaleMaterial = new Material("UI/GraySwitch");
            foreach (var graphic in _card.Object.GetAllBelow<Graphic>()) graphic.Material = _grayscaleMaterial;
        }
        if (_grayscaleMaterial.HasKeyword("GRAY_SCALE_SWITCH") != enabled) _grayscaleMaterial.SetKeyword("GRAY_SCALE_SWITCH", enabled);
    }

    void PlaySealedAnimation(int? remainingTurns, bool labelOnly)
    {
        if (_sealAnimation == null)
        {
            _sealAnimation = SceneObject.Instantiate(sealTemplate, frontCardRoot);
            _sealAnimation.Object.Active = true;
        }
        if (!_sealAnimation.isPlaying)
        {
            _sealAnimation.Play(remainingTurns, labelOnly);
            _sealShake?.Finish();
            _sealShake = new Sequence().Wait(SealShakeDelay).Append(_card.Rect.Shake(SealShakeSeconds, new System.Numerics.Vector3(40, 20, 0), 50));
        }
        _sealAnimation.UpdateCounter(remainingTurns);
    }

    void StopSealedAnimation()
    {
        if (_sealAnimation is not { isPlaying: true }) return;
        _sealAnimation.Stop();
        _sealShake?.Finish();
    }
}
