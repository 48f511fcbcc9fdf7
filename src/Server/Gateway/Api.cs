/*
 * Answers api/ calls alike for both ways in: Listener calls Answer directly, while the game in the
 * same process comes through IResidentServer and AnswerGame, which builds the Incoming itself.
 * Answer first asks the tricks for a staged delay, loss or reply; without one, Pass hands the
 * request to the gate. A null reply stands for a broken connection: Listener aborts, AnswerGame
 * throws.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading.Tasks;
using Engine;
using Microsoft.AspNetCore.WebUtilities;

namespace Halvo.Server;

/// <summary>Answers the requests for api/..., whether they come through the network or from the game in the same process.</summary>
sealed class Api(World world, Gate gate, Tricks tricks) : IResidentServer
{
    /// <summary>
    /// In bytes. A body of exactly 262,144 still passes, since the checks compare with &gt;.
    /// </summary>
    public const int MaxBody = 256 * 1024;
    public const string Root = "api", IdHeader = "X-REQUEST-ID", SessionHeader = "X-Halvo-Session-ID", SignatureHeader = "X-Halvo-Signature", RefreshHeader = "X-Halvo-Refresh-Userinfo";

    /// <param name="incoming">Null when its body is too large.</param>
    /// <returns>Null when the connection is to break.</returns>
    public async Task<Reply?> Answer(string path, Incoming? incoming, string id)
    {
        var trick = tricks.Next(path);
        if (trick?.Trick == Trick.Delay) await Task.Delay(trick.Value);
        if (trick?.Trick == Trick.DropBefore) return null;
        var reply = trick?.Reply(world.Clock.UnixSeconds) ?? await Pass(incoming, id);
        // DropAfter loses the answer once the work is done and stored, so a repeated POST with a
        // session meets the kept answer. DropBefore returns before anything has happened.
        return trick?.Trick == Trick.DropAfter ? null : reply;
    }

    /// <summary>
    /// Null for any address but api/ with something behind it; "api" alone splits into one part and
    /// does not match.
    /// </summary>
    Task<WebAnswer>? IResidentServer.Answer(Uri address, byte[]? body, IReadOnlyDictionary<string, string> headers) =>
        Listener.Split(Uri.UnescapeDataString(address.AbsolutePath)) is [Root, var path] ? AnswerGame(path, address, body, headers) : null;

    async Task<WebAnswer> AnswerGame(string path, Uri address, byte[]? body, IReadOnlyDictionary<string, string> headers)
    {
        // No body means GET; an empty one is still a POST.
        var incoming = body?.Length > MaxBody ? null : new Incoming(body == null ? "GET" : "POST", path, body ?? [])
        {
            Query = QueryHelpers.ParseQuery(address.Query).ToDictionary(pair => pair.Key, pair => pair.Value.ToArray().Select(text => text ?? "").ToArray()),
            Session = headers.GetValueOrDefault(SessionHeader),
            Signature = headers.GetValueOrDefault(SignatureHeader),
        };
        var id = Secret.Text(12);
        var reply = await Answer(path, incoming, id).ConfigureAwait(false) ?? throw new IOException("The connection broke off.");
        var answered = new Dictionary<string, string> { [IdHeader] = id };
        if (reply.Refresh) answered[RefreshHeader] = "1";
        return new WebAnswer(reply.Status, answered, reply.Body);
    }

    async Task<Reply> Pass(Incoming? incoming, string id)
    {
        // Comes before the gate, so nobody waits for a turn, and even an oversized body gets 503
        // instead of 400.
        if (world.Maintenance != null) return Reply.Failure(world.Clock.UnixSeconds, Error.Fault, status: 503);
        return incoming == null ? Reply.Failure(world.Clock.UnixSeconds, Error.Malformed, status: 400) : await gate.Pass(incoming, id);
    }
}
