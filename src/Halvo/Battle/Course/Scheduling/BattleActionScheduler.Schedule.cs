using System;
using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

public sealed partial class BattleActionScheduler
{
    /// <summary>One result on its way to the screen.</summary>
    public abstract class Schedule(BattleGameMaster gameMaster, Action? onEnd)
    {
        public enum State { Pending = 0, Idle = 1, Playing = 2, End = 3 }

        protected readonly BattleGameMaster gameMaster = gameMaster;
        protected readonly List<BattleActionBase> actions = [];
        bool _playFinished;

        public State state { get; protected set; } = State.Idle;

        public int createFrame { get; } = Time.Frame;

        public abstract BattleCoreAction coreAction { get; }

        public long actionNumber => coreAction.actionNumber;

        public BattleCoreCharacter? actor => coreAction.character;

        public bool isEnd => state == State.End;

        public IEnumerable<long> EnumerateInvolvedCharacterId() => coreAction.EnumerateInvolvedCharacterId();

        public IEnumerable<int> EnumerateInvolvedCell() => coreAction.EnumerateInvolvedCell();

        public virtual State UpdateState(BattleLogic logic)
        {
            if (state != State.Playing) return state;
            if (!_playFinished && CheckPlayEnd())
            {
                _playFinished = true;
                OnPlayEnd();
                gameMaster.playerController.TurnIfNoEnemySeen(logic.isXFlipNeeded);
            }
            if (_playFinished) End();
            return state;
        }

        public virtual void Play()
        {
            foreach (var action in actions) action.Play();
            if (TryApply(gameMaster.logic)) gameMaster.actionButtonWindow.OnCharacterStateChange();
            state = State.Playing;
        }

        /// <summary>Over the actor, every frame until it may start.</summary>
        public virtual void ShowWaiting() { }

        /// <summary>Puts everybody where they stand after it.</summary>
        public abstract void UpdateCharacterToCellMap(Dictionary<long, int> map);

        public void DisposeActions()
        {
            foreach (var action in actions) action.Dispose();
            actions.Clear();
        }

        public string Describe()
        {
            var text = $"{this}\n\tcell dependency to";
            foreach (var cell in EnumerateInvolvedCell())
            {
                var (x, y) = (cell / 10000, cell % 10000);
                text += $"\n\t\t{x},{y} character: {gameMaster.logic.FindCharacterByPosition(x, y)?.id}";
            }
            return text + "\n\tcharacter dependency to\n\t\t" + string.Join("\n\t\t", EnumerateInvolvedCharacterId());
        }

        protected virtual bool CheckPlayEnd() => actions.TrueForAll(static action => action.state == BattleActionBase.State.End);

        protected virtual void OnPlayEnd() { }

        protected virtual bool TryApply(BattleLogic logic) => logic.TryApplyAction(coreAction);

        protected virtual void End()
        {
            gameMaster.actionButtonWindow.UpdateMoveButtonState();
            gameMaster.playerController.UpdateSkillEffectIcons();
            onEnd?.Invoke();
            state = State.End;
            DisposeActions();
        }

        protected void PlayFinishEmoticon(BattleGamePlayer? player)
        {
            if (coreAction.finishEmoticonEnabled && player != null) gameMaster.PlayEmoticon(player, new EmoticonType(EmoticonType.InternalId.Finish));
        }
    }
}
