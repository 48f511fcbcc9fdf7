using System;
using System.Collections.Generic;
using Halvo.BattleCore;

namespace Halvo;

public sealed partial class BattleActionScheduler
{
    sealed class MoveSchedule(BattleGameMaster gameMaster, BattleCoreActionMove move, Action? onEnd) : Schedule(gameMaster, onEnd)
    {
        readonly BattleGamePlayer? _mover = gameMaster.playerController.Find(move.data.battleCharacterId);

        public override BattleCoreAction coreAction => move;

        public override void ShowWaiting()
        {
            if (gameMaster.logic.IsAllyExceptMe(actor!)) _mover?.BeginMoveStateEffect();
        }

        public override void Play()
        {
            if (_mover != null)
            {
                actions.Add(new BattleMoveAction(_mover, gameMaster, move));
                _mover.EndMoveStateEffect(true);
            }
            base.Play();
        }

        public override void UpdateCharacterToCellMap(Dictionary<long, int> map)
        {
            if (!move.data.isPreMove) map[move.data.battleCharacterId] = BattleUtil.MakeCellId(move.data.moveTo);
        }

        public override string ToString() => $"{actionNumber} {move.data.battleCharacterId} {state} Move: {move.data.moveFrom} -> {move.data.moveTo}";

        /// <summary>A predicted move is none of the server's.</summary>
        protected override bool TryApply(BattleLogic logic) => move.data.isPreMove || base.TryApply(logic);

        protected override void OnPlayEnd() => PlayFinishEmoticon(_mover);

        protected override void End()
        {
            base.End();
            if (!move.data.isPreMove && gameMaster.logic.IsSelf(actor!)) gameMaster.actionButtonWindow.OnMyMoveApply();
        }
    }

    /// <summary>Its show runs beside everything; here only the mirror learns of it.</summary>
    sealed class BurstSchedule(BattleGameMaster gameMaster, BattleCoreActionBurst burst, Action? onEnd) : Schedule(gameMaster, onEnd)
    {
        public override BattleCoreAction coreAction => burst;

        public override void UpdateCharacterToCellMap(Dictionary<long, int> map) { }

        public override string ToString() => $"{actionNumber} Burst.";
    }
}
