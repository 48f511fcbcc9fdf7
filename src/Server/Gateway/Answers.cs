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

    public static byte[] Key(Incoming incoming)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Encoding.UTF8.GetBytes($"{incoming.Path}\n{incoming.Session}\n"));
        hash.AppendData(incoming.Body);
        return hash.GetHashAndReset();
    }

    public Kept? Find(byte[] key) =>
        database.List("SELECT result, refresh FROM answer WHERE request = $1",
            row => new Kept(row.GetFieldValue<byte[]>(0), row.GetInt64(1) != 0), key) is [var kept] ? kept : null;

    /// <param name="time">Seconds of the system's clock: a shifted game clock neither keeps nor drops answers.</param>
    public void Keep(byte[] key, byte[] result, bool refresh, long time)
    {
        database.Run("DELETE FROM answer WHERE at < $1", time - LifeSeconds);
        database.Run("INSERT INTO answer (request, at, refresh, result) VALUES ($1, $2, $3, $4)", key, time, refresh ? 1 : 0, result);
    }
}
