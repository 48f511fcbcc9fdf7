/*
 * Hands out random challenges and checks the responses to them. Issue must come first, since
 * Accept looks the challenge up among the open ones. Gate passes Accept a hash of path, session
 * and body, and the first right response binds the challenge to that hash.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Security.Cryptography;
using System.Text;
using Ardun.Util;

namespace Halvo.Server;

/// <summary>Proof that a request without a session comes from a client that knows the password.</summary>
sealed class Challenges(SecretSettings secrets)
{
    const int LifeSeconds = 60;

    sealed class Issued { public long At; public string? UsedBy; }

    readonly Dictionary<string, Issued> open = [];

    public string Issue(long now)
    {
        // Abs, because the game's clock can be moved back: a challenge issued at 1000 holds from
        // 940 to 1060.
        foreach (var old in open.Where(pair => Math.Abs(now - pair.Value.At) > LifeSeconds).Select(pair => pair.Key).ToList()) open.Remove(old);
        var challenge = Secret.Text(32);
        open[challenge] = new Issued { At = now };
        return challenge;
    }

    /// <summary>A challenge serves one request, and its repetition when the answer was lost.</summary>
    public bool Accept(string challenge, string response, string request, long now)
    {
        if (!open.TryGetValue(challenge, out var issued) || Math.Abs(now - issued.At) > LifeSeconds) return false;
        if (issued.UsedBy != null && issued.UsedBy != request) return false;
        var password = Hmac(secrets.ApiPasswordSalt, secrets.ApiRawPassword);
        var expected = Hmac(secrets.ApiResponseSalt, Encoding.UTF8.GetBytes($"{challenge}:{password}"));
        if (!Secret.Same(expected, response)) return false;
        // Set only after the response proved right, so a wrong one leaves the challenge unbound.
        issued.UsedBy = request;
        return true;
    }

    /// <summary>
    /// Lower-case hex. The inner result is hashed again as text, so its case matters.
    /// </summary>
    static string Hmac(byte[] key, byte[] data) => Convert.ToHexStringLower(HMACSHA256.HashData(key, data));
}
