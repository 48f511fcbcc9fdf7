/*
 * Stands in as the server for a client: the base hands each request to Answer, which sends it on
 * to the real server through http and gives back status, chosen headers and unchanged bytes. An
 * answer whose body is a JSON object is also kept in Answers, where a test can read what was sent.
 * If the server can't be reached, the client gets a broken answer rather than an orderly error.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Net;
using System.Net.Http;
using System.Threading.Tasks;
using Engine;
using Halvo.Tests.Net;

namespace Halvo.Tests.Calls;

/// <summary>Lies between the game and its server, passes everything on and keeps the last answer of each path as it was sent.</summary>
sealed class Wire(Uri server) : Loopback
{
    /// <summary>
    /// Headers outside these two lists are not carried over; Returned[1] is also the one that sets
    /// Envelope.Refresh.
    /// </summary>
    static readonly string[] Passed = ["X-Halvo-Session-ID", "X-Halvo-Signature"], Returned = ["X-REQUEST-ID", "X-Halvo-Refresh-Userinfo"];

    readonly HttpClient http = new() { BaseAddress = server };

    /// <summary>By path without "api/".</summary>
    public ConcurrentDictionary<string, Envelope> Answers { get; } = [];

    public sealed record Envelope(int Status, bool Refresh, Dictionary<string, object?> Body);

    public override void Dispose()
    {
        // The base, through which Answer is called, goes before the client that Answer needs.
        base.Dispose();
        http.Dispose();
    }

    protected override async Task Answer(HttpListenerContext context)
    {
        // RawUrl still has its query; without the leading slash it is resolved below BaseAddress.
        var request = new HttpRequestMessage(new HttpMethod(context.Request.HttpMethod), context.Request.RawUrl!.TrimStart('/'));
        foreach (var name in Passed)
            if (context.Request.Headers[name] is { } value) request.Headers.Add(name, value);
        if (context.Request.HasEntityBody)
        {
            var body = new MemoryStream();
            await context.Request.InputStream.CopyToAsync(body);
            request.Content = new ByteArrayContent(body.ToArray());
        }
        try
        {
            using var answer = await http.SendAsync(request);
            var bytes = await answer.Content.ReadAsByteArrayAsync();
            // Stored before the response is closed, so whoever has received an answer also finds
            // its record. "/api/mypage" is kept as "mypage", and a later answer replaces the
            // earlier one.
            if (JsonValue.Parse(bytes) is Dictionary<string, object?> envelope)
                Answers[context.Request.Url!.AbsolutePath["/api/".Length..]] = new Envelope((int)answer.StatusCode, answer.Headers.Contains(Returned[1]), envelope);
            foreach (var name in Returned.Where(answer.Headers.Contains)) context.Response.Headers[name] = answer.Headers.GetValues(name).First();
            context.Response.StatusCode = (int)answer.StatusCode;
            context.Response.Close(bytes, willBlock: false);
        }
        catch (HttpRequestException)
        {
            // An answer that breaks off: without a first byte the listener would end it properly.
            context.Response.ContentLength64 = 2;
            // One byte of the two announced, so the client can't take the body for complete.
            context.Response.OutputStream.WriteByte((byte)'{');
            context.Response.Abort();
        }
    }
}
