using System;
using System.Collections.Generic;
using System.Text.RegularExpressions;
using Ardun.Data;

namespace Ardun.Net.Http;

/// <summary>Puts session data into an address: "!name" in its path, and the session parameters of a GET into its query.</summary>
public sealed partial class HttpApplicationDataFilter(IHttpFilter innerFilter) : ChainedHttpFilter(innerFilter)
{
    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        FillPath(request);
        if (request.Method == HttpMethod.Get && request.GetProperty<IReadOnlyList<object>>(HttpRequestProperties.SessionParameters) is { } parameters)
        {
            var query = new HttpQueryString();
            foreach (string parameter in parameters)
            {
                if (TryGetParameter(parameter, out var name, out var value)) query.Add(name, value);
            }
            request.RequestUri = query.AppendToUri(request.RequestUri);
        }
        return base.SendRequestAsync(request, cancellationToken);
    }

    /// <summary>Splits "key|name"; false while the session data lacks the key.</summary>
    public static bool TryGetParameter(string parameter, out string name, out string? value)
    {
        var separator = parameter.IndexOf('|');
        var key = separator < 0 ? parameter : parameter[..separator];
        name = parameter[(separator + 1)..];
        value = ApplicationData.SessionData.GetOrDefault<object>(key)?.ToString();
        return value != null;
    }

    /// <summary>The query may hold what a player typed: nothing is replaced there.</summary>
    static void FillPath(HttpRequestMessage request)
    {
        var text = request.RequestUri.OriginalString;
        var query = text.IndexOf('?');
        var path = query < 0 ? text : text[..query];
        if (!path.Contains('!')) return;
        path = SessionValue().Replace(path, match => ApplicationData.SessionData.GetOrDefault<object>(match.Value[1..])?.ToString() ?? "");
        request.RequestUri = new Uri(query < 0 ? path : path + text[query..]);
    }

    [GeneratedRegex(@"!\w+")]
    private static partial Regex SessionValue();
}
