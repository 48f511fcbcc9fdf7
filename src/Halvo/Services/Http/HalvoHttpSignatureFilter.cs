/*
 * Adds a signature header to POSTs that have content while a session is stored, and lets other
 * requests through unsigned. The header has the form random:time:digest. IsFarFrom reads the time
 * back out of it, so that HalvoJsonHttpStatusFilter can tell whether a refusal came from a wrong
 * clock: 120 seconds apart is still near, 121 is far.
 */
using System;
using System.Globalization;
using System.Security.Cryptography;
using Ardun;
using Ardun.Data;
using Ardun.Net.Http;
using Ardun.Util;

namespace Halvo.Net;

/// <summary>Signs the body of every POST that is sent within a session.</summary>
public sealed class HalvoHttpSignatureFilter(IHttpFilter innerFilter) : ChainedHttpFilter(innerFilter)
{
    /// <summary>
    /// Must not contain a colon, since IsFarFrom expects exactly three parts between colons.
    /// </summary>
    const string Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    /// <summary>More than any call takes, less than the server allows.</summary>
    const int FarSeconds = 120;

    /// <summary>Whether a call was signed at another time than this.</summary>
    public static bool IsFarFrom(long epoch, HttpRequestMessage request) =>
        request.Headers.GetValueOrDefault(Config.API_SIGNATURE_HEADER_KEY)?.Split(':') is [_, var time, _] && Math.Abs(long.Parse(time, CultureInfo.InvariantCulture) - epoch) > FarSeconds;

    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        // The content has been written by HalvoHttpJsonFilter, which lies further out.
        if (request.Method == HttpMethod.Post && request.Content != null && ApplicationData.SessionData.GetOrDefault<string>("session") is { } session)
        {
            // Replaces the signature of an earlier attempt, so a retry goes out with a new random
            // part and time.
            request.Headers[Config.API_SIGNATURE_HEADER_KEY] = GenerateSignature(session, request.Content.ReadAsString());
        }
        return base.SendRequestAsync(request, cancellationToken);
    }

    static string GenerateSignature(string session, string postData)
    {
        var random = RandomNumberGenerator.GetString(Letters, 8);
        var time = DateTimeUtil.UtcNow.ToEpochTime().ToString(CultureInfo.InvariantCulture);
        // Random part and time are both in the digest and in clear before it, so the digest can be
        // computed again from header, session and body.
        return $"{random}:{time}:{DigestUtill.HmacSha256Hex(session + postData + random + time, Config.API_SIGNATURE_SALT)}";
    }
}
