using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Net;
using System.Text;
using System.Threading.Tasks;
using Ardun.Util;

namespace Halvo.Tests.Net;

/// <summary>Keeps what it is sent and gives the prepared answers one after the other, the last one for ever.</summary>
public sealed class EchoServer(params string[] answers) : Loopback
{
    public List<Received> Requests { get; } = [];

    protected override Task Answer(HttpListenerContext context)
    {
        var query = context.Request.QueryString;
        var answer = Encoding.UTF8.GetBytes(answers[Math.Min(Requests.Count, answers.Length - 1)]);
        Requests.Add(new Received(
            context.Request.HttpMethod,
            context.Request.RawUrl!,
            string.Join('|', query.AllKeys.SelectMany(key => query.GetValues(key)!.Select(value => $"{key}={value}"))),
            new StreamReader(context.Request.InputStream, Encoding.UTF8).ReadToEnd(),
            context.Request.Headers.AllKeys.ToDictionary(key => key!, key => context.Request.Headers[key]!)));
        context.Response.Close(context.Request.Url!.AbsolutePath.EndsWith(".dat") ? CompressUtil.Compress(answer) : answer, willBlock: false);
        return Task.CompletedTask;
    }

    public sealed record Received(string Method, string Address, string Query, string Body, Dictionary<string, string> Headers);
}
