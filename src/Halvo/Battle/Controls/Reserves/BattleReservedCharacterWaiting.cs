/*
 * Names on a side panel the user whose replacement is awaited. SetKnockedOutList brings in the
 * fallen, and NotifyReplacement strikes off those of a user who has been served and picks the next
 * to name. Show does such a pick first and opens the panel only if somebody is left.
 * UpdatePerFrame closes it when the time is up.
 */
using System;
using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;
using Halvo.SyncTimeUtil;

namespace Halvo;

/// <summary>Names the one who is choosing his next character, and how long he may take.</summary>
public sealed class BattleReservedCharacterWaiting : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const string Message = "<color=#{0}>{1}</color><color=#FEF6DF>が\n次のキャラ選択中...</color>";

    readonly List<BattleCoreCharacter> _knockedOuts = [];

    [Layout] BattleSidePanel? panel = null;
    [Layout] Image teamImage = null!;
    [Layout] Image enemyImage = null!;
    [Layout] Text text = null!;

    BattleCoreCharacter? _currentCharacter;
    DateTime _endTime;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => panel == null;

    public bool initialized => panel!.state != BattleSidePanel.State.NotInitialized;

    public void Setup()
    {
        panel!.Setup();
        _knockedOuts.Clear();
    }

    /// <summary>
    /// Adds to what is there; only Setup and Dispose empty the list.
    /// </summary>
    public void SetKnockedOutList(IEnumerable<BattleCoreCharacter> knockedOutBattleCharacters) => _knockedOuts.AddRange(knockedOutBattleCharacters);

    public void Show(DateTime endTime, BattleLogic logic)
    {
        // With less than a second left nothing opens, and the former end time stays.
        if (endTime.SecondsUntil() < 1) return;
        _endTime = endTime;
        // Has to run before the check below, because it chooses the current character.
        NotifyReplacement(null, logic);
        if (_currentCharacter != null) panel!.Show();
        UpdatePerFrame(0);
    }

    /// <summary>Somebody has come in. With none, it only looks who is still missing.</summary>
    public void NotifyReplacement(BattleCoreCharacter? newCharacter, BattleLogic logic)
    {
        var user = newCharacter?.userId ?? 0;
        // A missing user id counts as 0. A newcomer of user 12 strikes off all entries of user 12;
        // a call without a newcomer strikes off those that belong to no user.
        _knockedOuts.RemoveAll(one => (one.userId ?? 0) == user);
        // While user 15 is named, a newcomer of user 12 only shortens the list; the text stays
        // with 15.
        if (newCharacter != null && (_currentCharacter?.userId ?? 0) != user) return;
        // Taken from the end: with 12 and 15 left, 15 is named, and 12 follows once 15 has his
        // replacement.
        _currentCharacter = _knockedOuts.Count > 0 ? _knockedOuts[^1] : null;
        if (_currentCharacter == null)
        {
            panel!.Hide();
            return;
        }
        var isAlly = logic.IsAlly(_currentCharacter);
        text.Value = string.Format(Message, isAlly ? "00FFB4" : "FF6F3E", Markup.Escape(_currentCharacter.name));
        (teamImage.Enabled, enemyImage.Enabled) = (isAlly, !isAlly);
    }

    public void Hide() => panel!.Hide();

    public void UpdatePerFrame(float deltaTime)
    {
        if (panel!.isOpen && _endTime.SecondsUntil() <= 0) panel.Hide();
        // The name is kept until the panel has slid out completely.
        if (panel.UpdatePerFrame(deltaTime, _endTime)) _currentCharacter = null;
    }

    public void Dispose()
    {
        _knockedOuts.Clear();
        (panel, _currentCharacter) = (null, null);
    }
}
