using System;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleScene
{
    public enum GvgType { NotGvg = 0, Gvg = 1, Arena = 2, TutorialArena = 3 }

    public sealed record SceneParam(long battleId, Battle.BattleStatus status, GvgType gvgType, bool isResume, DateTime? initPosCanBeSetUntil)
    {
        public SceneParam(QuestBattleInfoForResumeData questBattle) : this(questBattle.id, questBattle.status, GvgType.NotGvg, true, null) => questId = questBattle.questId;

        public int questId { get; }
    }
}
