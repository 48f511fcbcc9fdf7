using System.Collections;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleEmblemHolder
{
    public Sprite? friend110 => null;

    public Sprite? friend500 => null;

    public IEnumerator CoLoad(Battle.Type battleType, int friendFactionId, int enemyFactionId, BattleTeam.ArenaTeam arenaTeam) { yield break; }
}
