/*
 * Gives quests their own battle manager, which BattleScene.StartQuest creates for a fresh start
 * and for a resumed battle alike.
 */
using System.Collections.Generic;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A quest.</summary>
public sealed partial class BattleProceedManagerPve : BattleProceedManager
{
    public BattleProceedManagerPve(QuestBattleInfoData? battleInfo, int questId, List<long>? choicedCharacterIds, BattleScene battleScene) : base(battleScene) { }

    public override BattleLogic logic => null!;
}
