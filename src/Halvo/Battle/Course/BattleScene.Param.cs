/*
 * Carries what BattleScene.InitWithParam needs to open a battle. Each constructor fixes battleType
 * and leaves the properties it does not take at their defaults, so battleType has to be read
 * before the rest.
 */
using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleScene
{
    /// <summary>
    /// StartOnline reports Gvg under its own name and every other value as "Arena".
    /// </summary>
    public enum GvgType { NotGvg = 0, Gvg = 1, Arena = 2, TutorialArena = 3 }

    /// <summary>How a battle is entered.</summary>
    public sealed class SceneParam
    {
        /// <summary>
        /// isResume stays false here, so StartQuest counts this as a new start.
        /// </summary>
        public SceneParam(int questId, List<long> choicedCharacterIds) =>
            (battleType, this.questId, this.choicedCharacterIds) = (Battle.Type.Pve, questId, choicedCharacterIds);

        public SceneParam(long battleId, Battle.BattleStatus battleStatus, GvgType gvgType, bool isResume, DateTime? initPosCanBeSetUntil) =>
            (battleType, this.battleId, this.battleStatus, this.gvgType, this.isResume, this.initPosCanBeSetUntil) =
            (Battle.Type.Gvg, battleId, battleStatus, gvgType, isResume, initPosCanBeSetUntil);

        /// <summary>
        /// Always a resume, so no start event is tracked; the characters stay null and
        /// questBattleInfo is passed on instead.
        /// </summary>
        public SceneParam(QuestBattleInfoForResumeData battle) =>
            (battleType, battleId, battleStatus, questId, questBattleInfo, isResume) = (Battle.Type.Pve, battle.id, battle.status, battle.questId, battle.questBattleInfo, true);

        public Battle.Type battleType { get; }
        public long battleId { get; }
        public Battle.BattleStatus battleStatus { get; }
        public DateTime? initPosCanBeSetUntil { get; }
        public int questId { get; }
        public List<long>? choicedCharacterIds { get; }
        public QuestBattleInfoData? questBattleInfo { get; }
        public GvgType gvgType { get; }
        public bool isResume { get; }
    }
}
