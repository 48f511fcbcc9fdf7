using System;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

public abstract partial class BattleLogic
{
    public delegate void OnSkillReject(SkillData skill, IntVector2 latestPosition);

    public delegate void OnMoveReject(IntVector2 latestPosition);

    /// <summary>How the presentation learns of things. Only the two about a slow server may be absent when they are due.</summary>
    public sealed class Callbacks
    {
        public Action<BattleCoreActionSkill>? onSkill;
        public Action<BattleCoreActionMove>? onMove;
        public Action<BattleCoreActionBurst>? onBurst;
        public Action<BattleCoreCharacter>? onBurstRequest;
        public Action? onBurstRequestFail;
        public Action? onMyActionApiStack;
        public Action? onMyActionApiStackResolved;
        public Action<SkillData>? onSkillAccept;
        public OnSkillReject? onSkillReject;
        public OnSkillReject? onAfterSkillPositionMismatch;
        public Action? onMoveAccept;
        public OnMoveReject? onMoveReject;

        /// <summary>Gives a question: is what the server has decided by now still to be seen?</summary>
        public Func<Func<bool>>? watchDeeds;

        public void Check() { }
    }
}
