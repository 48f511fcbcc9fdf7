using System;
using System.Text;
using Ardun.Net.Http;

namespace Halvo;

/// <summary>The body of an answer that looks as if the server had refused.</summary>
public sealed class ErrorContent(int id) : HttpContentBase
{
    readonly string _json = $"{{\"error\": {id},\"timestamp\": {(long)(SyncTime.now - DateTime.UnixEpoch.ToLocalTime()).TotalSeconds},\"status\": 200}}";

    public override string ReadAsString() => _json;

    public override byte[] ReadAsBytes() => Encoding.ASCII.GetBytes(_json);
}
