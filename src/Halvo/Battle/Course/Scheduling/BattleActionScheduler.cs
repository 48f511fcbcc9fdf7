using System;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>Plays results in the order of their numbers, side by side where they share neither cells nor people.</summary>
public sealed partial class BattleActionScheduler(BattleGameMaster gameMaster) : IPerFrameUpdatable
{
    BattleGameMaster? _gameMaster = gameMaster;

    public class Schedule(long actionNumber)
    {
        public long actionNumber { get; } = actionNumber;

        public bool isEnd { get; set; }
    }

    public bool serial { get; set; }

    public bool newScheduleBlocked { get; set; }

    public bool runningExists { get; private set; }

    public bool IsDisposed => _gameMaster == null;

    public Schedule? AddMove(BattleCoreActionMove coreAction, Action? onEnd) => null;

    public Schedule? AddSkill(BattleCoreActionSkill coreAction, Action? onEnd) => null;

    public Schedule? AddBurst(BattleCoreActionBurst coreAction, Action? onEnd) => null;

    public bool IsAllCompleted() => true;

    public void UpdatePerFrame(float deltaTime) { }

    public void Dump() { }

    public void Dispose() => _gameMaster = null;
}
