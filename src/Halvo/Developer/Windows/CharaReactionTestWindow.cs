/*
 * Looks up the battle reaction for an NPC id and a trigger, both typed in as numbers, and shows it
 * as one table row. UpdateWindow keeps the record it found in _data, and the button plays the
 * voice of that record. So what is heard belongs to the row on view.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What somebody shouts when something happens in battle, to be read and heard. Of several lines each has its turn.</summary>
public sealed class CharaReactionTestWindow : DebugUiWindow
{
    const double LookupInterval = 1;

    readonly DebugUiNumberInput _npcIdNumberInput = new(6, 11001, 50), _triggerNumberInput = new(5, 311, 50);
    readonly DebugUiButton _button = new("鳴らす", 80, 50, false);
    readonly DebugUiTable _info = new(14, [60, 120, 80, 100, 70, 200], [16, 40]);
    NpcBattleReactionMasterData? _data;
    (int Npc, int Trigger) _asked;
    double _nextLookup;

    public CharaReactionTestWindow(DebugUiManager manager) : base(manager, "charaReactionTest")
    {
        lineSpace = 2;
        AddChildAuto(new DebugUiText("NpcId", 20, 100, 20, false, false));
        AddChildAuto(_npcIdNumberInput);
        AddChildAuto(new DebugUiText("Trigger", 20, 100, 20, false, false));
        AddChildAuto(_triggerNumberInput);
        AddChildAuto(_button);
        BreakLine();
        AddChildAuto(_info);
        _info.SetRow(0, "ID", "Trigger", "Face", "CV", "Lip", "Word");
        // _data is read at the click, not when the window is built. Without a record or a voice
        // name the button does nothing.
        _button.onClick = () =>
        {
            if (_data is { cvName.Length: > 0 }) BaseScene.PlayVoice(_data.cvName, _data.npcId);
        };
    }

    /// <summary>A row changes only after it could be read.</summary>
    protected override void UpdateWindow()
    {
        var asked = (_npcIdNumberInput.value, _triggerNumberInput.value);
        // New numbers are looked up at once, unchanged ones again after a second. Since Find is
        // asked anew, another line for the same numbers can appear.
        if (asked == _asked && Time.Real < _nextLookup) return;
        (_asked, _nextLookup) = (asked, Time.Real + LookupInterval);
        _data = NpcBattleReactionMasterData.Find(asked.Item1, (BattleCharacter.ReactionTriggerType)asked.Item2);
        // The row is overwritten with empty texts, or the line found before would stay beside
        // numbers it does not belong to.
        if (_data == null) _info.SetRow(1, "", "", "", "", "", "");
        else _info.SetRow(1, _data.id, _data.triggerType.ToString(), _data.faceType.ToString(), _data.cvName, _data.lipSync ?? false, _data.words);
    }
}
