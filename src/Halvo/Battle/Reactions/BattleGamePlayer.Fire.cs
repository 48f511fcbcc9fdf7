/*
 * Shows one fire on the fighter for both rage and burst. ShowFire makes it on first use and keeps
 * it for later calls, so a fighter who never burned has none and the other methods then do
 * nothing.
 */
using Engine;

namespace Halvo;

/// <summary>The fire of rage and of a burst.</summary>
public sealed partial class BattleGamePlayer
{
    public void ShowFire(BattleAvatarFire.Type type)
    {
        if (_avatarFire == null)
        {
            Debug.Assert(!_avatarController.IsGone(), "アバターがない");
            _avatarFire = SceneObject.Instantiate(avatarFireTemplate!, _avatarController.Object);
            _avatarFire.Setup();
        }
        _avatarFire.Object.Active = true;
        // Set at each show, from the sorting order the avatar has at that moment.
        _avatarFire.SetSortingOrder(_avatarController.sortingOrder + BattleStage.SortingOrderOffset.AvatarFire);
        _avatarFire.Play(type);
    }

    public void ShowBuchikireFire()
    {
        Debug.Assert(character.isBuchikire, "ブチギレではない");
        ShowFire(BattleAvatarFire.Type.Buchikire);
    }

    public void ShowBurstFire() => ShowFire(BattleAvatarFire.Type.Burst);

    public void HideBuchikireFire() => HideFire(BattleAvatarFire.Type.Buchikire);

    public void HideBurstFire() => HideFire(BattleAvatarFire.Type.Burst);

    /// <summary>Burns on while the game stands still.</summary>
    public void SetFireInRealtime(bool enabled)
    {
        if (_avatarFire != null) _avatarFire.inRealtime = enabled;
    }

    void HideFire(BattleAvatarFire.Type type)
    {
        // Stops the fire only if it is of this type: ending a burst leaves the fire of rage
        // burning.
        if (_avatarFire?.type == type) _avatarFire.Stop();
    }
}
