using System;
using System.Collections.Generic;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Halvo.Server;

/// <summary>Checks "random:seconds:digest" over session, body, random and seconds. No pair of random and seconds is taken twice.</summary>
sealed class Signatures(byte[] salt, Clock clock)
{
    const int WindowSeconds = 300;

    readonly HashSet<string> seen = [];
    readonly Queue<(string Pair, DateTime At)> order = [];

    public bool Accept(string? signature, string session, byte[] body)
    {
        var parts = signature?.Split(':');
        if (parts is not [{ Length: 8 } random, var time, var digest]) return false;
        if (!long.TryParse(time, NumberStyles.None, CultureInfo.InvariantCulture, out var seconds) || !InTime(seconds)) return false;
        using var hmac = IncrementalHash.CreateHMAC(HashAlgorithmName.SHA256, salt);
        hmac.AppendData(Encoding.UTF8.GetBytes(session));
        hmac.AppendData(body);
        hmac.AppendData(Encoding.UTF8.GetBytes(random + time));
        return Secret.Same(Convert.ToHexStringLower(hmac.GetHashAndReset()), digest) && First($"{random}:{time}");
    }

    bool InTime(long seconds)
    {
        var off = seconds - clock.UnixSeconds;
        return Math.Abs(off) <= WindowSeconds || Math.Abs(seconds - clock.OwnSeconds) <= WindowSeconds || Math.Abs(off + clock.LastMove.TotalSeconds) <= WindowSeconds;
    }

    bool First(string pair)
    {
        while (order.TryPeek(out var oldest) && oldest.At < DateTime.UtcNow.AddSeconds(-3 * WindowSeconds)) seen.Remove(order.Dequeue().Pair);
        if (!seen.Add(pair)) return false;
        order.Enqueue((pair, DateTime.UtcNow));
        return true;
    }
}
