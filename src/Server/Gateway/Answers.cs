using System;
using System.Collections.Generic;
using System.Linq;
using System.Security.Cryptography;
using System.Text;

namespace Halvo.Server;

/// <summary>
/// The client silently sends a request again when it got no answer. What was answered is given again from here,
/// so that a lost answer never buys, draws or rewards twice. Refusals are not kept: a retry of the player runs anew.
/// </summary>
sealed class Answers(Database database)
{
    const int LifeSeconds = 600;

    public sealed record Kept(byte[] Result, bool Refresh);

    // These hold tokens, which are not to be stored; they end with their challenges when the server stops.
    readonly Dictionary<string, (long At, Kept Answer)> challenged = [];

    // Of the system's clock: moving the game's neither keeps nor drops an answer.
    static long Seconds => DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    public static byte[] Key(Incoming incoming)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Encoding.UTF8.GetBytes($"{incoming.Path}\n{incoming.Session}\n"));
        hash.AppendData(incoming.Body);
        return hash.GetHashAndReset();
    }

    public Kept? Find(Access access, byte[] key) =>
        access == Access.Challenge
            ? challenged.GetValueOrDefault(Convert.ToHexString(key)).Answer
            : database.List("SELECT result, refresh FROM answer WHERE request = $1",
                row => new Kept(row.GetFieldValue<byte[]>(0), row.GetInt64(1) != 0), key) is [var kept] ? kept : null;

    public void Keep(Access access, byte[] key, byte[] result, bool refresh)
    {
        if (access == Access.Challenge)
        {
            foreach (var old in challenged.Where(pair => pair.Value.At < Seconds - LifeSeconds).ToList()) challenged.Remove(old.Key);
            challenged[Convert.ToHexString(key)] = (Seconds, new Kept(result, refresh));
            return;
        }
        database.Run("DELETE FROM answer WHERE at < $1", Seconds - LifeSeconds);
        database.Run("INSERT INTO answer (request, at, refresh, result) VALUES ($1, $2, $3, $4)", key, Seconds, refresh ? 1 : 0, result);
    }
}
