using System;

namespace Halvo.Server;

/// <summary>Something in a battle between players cannot happen. Nothing else must suffer from it.</summary>
sealed class BattleFault(long id, Exception inner) : Exception($"Battle {id} cannot go on.", inner)
{
    public long Id => id;
}
