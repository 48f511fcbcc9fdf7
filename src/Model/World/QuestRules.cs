using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Models.World;

public class QuestRules
{
    public int id { get; set; }
    public string name { get; set; }
    public int stageBackgroundId { get; set; }
    public Battle.WinningRequirementType winningRequirementType { get; set; }
    public QuestBattleStartDisplayData startDisplayData { get; set; }
    /// <summary>Music by wave, as the client reads it.</summary>
    public string? bgmList { get; set; }
    /// <summary>The third challenge: won within so many turns.</summary>
    public int turnGoal { get; set; }
    /// <summary>Cells on which the party begins.</summary>
    public List<PointData> startCells { get; set; }
    /// <summary>A party of the quest's own, in a tutorial; otherwise null.</summary>
    public List<QuestFighter>? party { get; set; }
    public int startChainGauge { get; set; }
    /// <summary>The gauge stays below full until this wave.</summary>
    public int? chainGaugeHeldUntilWave { get; set; }
    /// <summary>The computer's fighters take their third-best choice.</summary>
    public bool isEasy { get; set; }
    public List<QuestWave> waves { get; set; }
}

public class QuestFighter
{
    public int characterMasterId { get; set; }
    public int level { get; set; }
    /// <summary>In the order in which they come to hand; the exclusive card first.</summary>
    public List<int> skillIds { get; set; }
}

public class QuestWave
{
    public int stageId { get; set; }
    public List<QuestEnemy> enemies { get; set; }
}

public class QuestEnemy
{
    public long enemyMasterId { get; set; }
    public int x { get; set; }
    public int y { get; set; }
    /// <summary>Multiplies the kind's values, in percent.</summary>
    public int strength { get; set; }
    public bool isLeader { get; set; }
    public Battle.DropItemType dropItemType { get; set; }
    /// <summary>Comes only when another enemy calls for help.</summary>
    public bool isReinforcement { get; set; }
}

public class EnemyRules
{
    public long enemyMasterId { get; set; }
    public int hp { get; set; }
    public int power { get; set; }
    public int technique { get; set; }
    public int defense { get; set; }
    public int moveCoolTimeMs { get; set; }
    /// <summary>Actions in one order.</summary>
    public int actions { get; set; }
    public List<int> skillIds { get; set; }
    /// <summary>Rages once at half its hit points.</summary>
    public bool rages { get; set; }
    /// <summary>Calls the wave's reinforcements when it is left alone.</summary>
    public bool callsReinforcements { get; set; }
}
