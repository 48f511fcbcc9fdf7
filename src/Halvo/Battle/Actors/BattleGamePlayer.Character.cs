/*
 * Hands the actor a character, rebuilds his view when needed, and checks that view against the
 * character's data. CoSetCharacter swaps the data at once and returns the coroutine that brings
 * the figure, plate, shadow and face into line. Until that coroutine has run to its end, the view
 * may still differ from the data, which Validate would report.
 */
using System.Collections;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Whom the actor plays: the fallen make room for those who come after them.</summary>
public sealed partial class BattleGamePlayer
{
    /// <summary>Takes somebody's part, or stands up again. He stays out of sight until he is put on a cell.</summary>
    public IEnumerator CoSetCharacter(BattleCoreCharacter newCharacter)
    {
        // Both flags compare with the previous character and must be taken before he is replaced.
        var isAnother = character == null || character.id != newCharacter.id;
        var isRevived = !isAnother && isKnockedOutInView && newCharacter.status == BattleCharacter.Status.Active;
        character = newCharacter;
        // Being no iterator itself, this method has already replaced the character when it
        // returns; the setup waits until the coroutine is run. A mere update of the same character
        // gets an empty one.
        return isAnother || isRevived ? CoSetup(isAnother) : CoNothing();
    }

    IEnumerator CoSetup(bool isAnother)
    {
        var gameMaster = _gameMaster!;
        // Begun before the figure's data so that both load side by side. Only allies have a face
        // loaded; for others this stays null and the wait below is passed over.
        var face = gameMaster.logic.IsAlly(character) ? character.avatarMaster?.LoadFaceAsync(Object) : null;
        isKnockedOutInView = _willBeKnockedOut = character.status == BattleCharacter.Status.KnockedOut;
        _moveController.Cancel();
        _avatarController.PutOutsideScreen();
        _topAvatarStatus ??= gameMaster.overAvatarUiManager?.GetTopAvatarStatus(topAvatarStatusLocator);
        _topAvatarStatus?.SetCharacter(character);
        _avatarShadow?.OnSetCharacter(character.themeColor, character.IsBoss());
        // A gauge runs under the player's own only.
        _avatarShadow?.UpdateMoveState(1);

        // Lets a load that is still under way finish before another is begun. Someone revived
        // keeps his figure and needs no new load.
        yield return _avatarController.CoWaitApplyRenderingDataAsync();
        if (isAnother)
        {
            _avatarController.ApplyRenderingDataAsync(character);
            yield return _avatarController.CoWaitApplyRenderingDataAsync();
        }
        // The former character's face must not remain: if the load fails, there is none.
        faceSprite = null;
        while (face is { IsCompleted: false }) yield return null;
        if (face is { Success: true }) faceSprite = face.Result.AssetObject;
        // The actor may have been disposed of during the waits, and what follows touches his view.
        if (IsDisposed) yield break;

        ResetColor();
        UpdateDyingStatus();
        _avatarController.PlayIdleAnimation(true);
        _avatarController.SetAnimatorLocalPosition(default);
        UpdateSkillEffectIcons();
        UpdatePassiveEffectCount();
    }

    static IEnumerator CoNothing() { yield break; }

    /// <summary>What the player sees of him.</summary>
    public override string ToString() =>
        $"{_viewPosition}{(isKnockedOutInView ? " down" : "")}{(afterPreMove ? " ahead" : "")} hp {_topAvatarStatus?.gaugeHp}+{_topAvatarStatus?.gaugeBarrier} passives {string.Join(' ', _passiveEffectCountDict)}";

    /// <summary>Whether what is seen of him is what the mirror says.</summary>
    public bool Validate()
    {
        if (isKnockedOut && character.hp != 0 || isKnockedOutInView != isKnockedOut) return false;
        // For the fallen, plate, position and effects are not compared.
        if (isKnockedOut) return true;
        if (_topAvatarStatus != null && (_topAvatarStatus.gaugeBarrier != character.barrier || _topAvatarStatus.gaugeHp != character.hp)) return false;
        // After a move made in advance the view is ahead of the data, so a difference is allowed.
        if (!afterPreMove && _viewPosition != character.position) return false;
        // Only effects that have a count and are already shown can fail: 2 shown against a count
        // of 3 does, an effect without an entry does not.
        foreach (var effect in character.passiveEffects)
            if (effect.count is { } count && _passiveEffectCountDict.TryGetValue(effect.type, out var shown) && shown != count) return false;
        return true;
    }
}
