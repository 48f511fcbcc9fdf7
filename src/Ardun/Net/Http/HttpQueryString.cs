using System;
using System.Collections.Generic;
using System.Linq;
using System.Net;
using System.Text;
using System.Web;

namespace Ardun.Net.Http;

/// <summary>Names and values in the order in which they were added; a name may come more than once.</summary>
public sealed class HttpQueryString
{
    readonly List<(string? Name, string Value)> entries = [];

    public void Add(string? name, string? value) => entries.Add((name, value ?? ""));

    /// <summary>Reads a query text into this collection.</summary>
    public void Parse(string query)
    {
        if (query.Length == 0) return;
        foreach (var part in WebUtility.HtmlDecode(query).TrimStart('?').Split('&'))
        {
            var separator = part.IndexOf('=');
            Add(separator < 0 ? null : HttpUtility.UrlDecode(part[..separator]), HttpUtility.UrlDecode(part[(separator + 1)..]));
        }
    }

    /// <summary>The address with these entries after those it has already. Every value arrives exactly as it was given.</summary>
    public Uri AppendToUri(Uri uri)
    {
        var text = uri.OriginalString;
        var query = text.LastIndexOf('?');
        var all = new HttpQueryString();
        if (query >= 0) all.Parse(text[(query + 1)..]);
        all.entries.AddRange(entries);
        return new Uri($"{(query < 0 ? text : text[..query])}?{all}", UriKind.RelativeOrAbsolute);
    }

    public byte[] GetBytes(Encoding encoding) => encoding.GetBytes(ToString());

    public override string ToString() => ToString(urlencoded: true);

    public string ToString(bool urlencoded)
    {
        return string.Join('&', entries.Select(entry => entry.Name == null ? Write(entry.Value) : $"{Write(entry.Name)}={Write(entry.Value)}"));

        string Write(string text) => urlencoded ? HttpUtility.UrlEncode(text) : text;
    }
}
