using System;

namespace Halvo.Server;

/// <summary>Every movement of stones with its reason: what a player holds is their sum.</summary>
sealed class Ledger(Database database)
{
    public void Add(long owner, DateTime at, string reason, int free, int paid)
    {
        if (free != 0 || paid != 0)
            database.Run("INSERT INTO stone (owner, at, reason, free, paid) VALUES ($1, $2, $3, $4, $5)", owner, Stored.Date(at), reason, free, paid);
    }

    public long Sum(long owner) => database.Get<long>("SELECT sum(free + paid) FROM stone WHERE owner = $1", owner);
}
