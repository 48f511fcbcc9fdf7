using System.Collections.Generic;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>Action points of the own side.</summary>
public sealed partial class BattleActionButtonWindow
{
    public void ModifyAp(BattleCoreCharacter character, int delta, bool captured, bool isRevengeBonus)
    {
        if (Logic.IsSelf(character))
        {
            ap.Modify(delta, captured, isRevengeBonus);
            _myCharacterView.ModifyAp(delta);
            UpdateSkillState();
        }
        else friends.Find(character)?.ap.Modify(delta, captured, isRevengeBonus: false);
    }

    /// <summary>What is shown becomes what the mirror says.</summary>
    public void SyncAp(BattleCoreCharacter character)
    {
        if (Logic.IsSelf(character))
        {
            ap.Modify(character.ap - ap.value, captured: false, isRevengeBonus: false);
            _myCharacterView.ResetAp();
            UpdateSkillState();
        }
        else friends.Find(character)?.SyncAp();
    }

    public bool ValidateAp() => (!Logic.myCharacter!.IsActive() || ap.value == Logic.myCharacter.ap) && friends.ValidateAp();

    public void ChargeBurst(BattleGamePlayer performer, int friendBurstGaugeDelta) => chainButton.Charge(performer, friendBurstGaugeDelta);

    public void OnBurstRequest(BattleCoreCharacter character) => friends.Find(character)?.OnBurstRequest();

    public void OnBurstRequestFail() => chainButton.OnRequestFail();

    public void OnOurBurstInvoke(IReadOnlyList<BattleCoreAction.ApDelta>? apDeltaTable)
    {
        foreach (var delta in apDeltaTable ?? [])
            if (delta.character is { } character && delta.value != 0) ModifyAp(character, delta.value, captured: false, isRevengeBonus: false);
        chainButton.OnInvoke();
        friends.BeginBurst();
    }
}
