/*
 * Wraps a method name so that methods compare by value, with constants for common ones. The
 * record's == calls the Equals written here, so new HttpMethod("get") == HttpMethod.Get holds, and
 * the filters' checks accept either case.
 */
using System;

namespace Ardun.Net.Http;

/// <summary>The name of a request method; case does not matter.</summary>
public sealed record HttpMethod
{
    public static readonly HttpMethod Delete = new("DELETE");
    public static readonly HttpMethod Get = new("GET");
    public static readonly HttpMethod Head = new("HEAD");
    public static readonly HttpMethod Options = new("OPTIONS");
    public static readonly HttpMethod Patch = new("PATCH");
    public static readonly HttpMethod Post = new("POST");
    public static readonly HttpMethod Put = new("PUT");

    /// <summary>Stands in a request whose real method is not yet set.</summary>
    public static readonly HttpMethod Method = new("METHOD");

    readonly string text;

    public HttpMethod(string text)
    {
        if (string.IsNullOrEmpty(text)) throw new ArgumentException("Method cannot be null or empty.");
        this.text = text;
    }

    public bool Equals(HttpMethod? other) => string.Equals(text, other?.text, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Must ignore case as Equals does, or equal methods could get different hashes.
    /// </summary>
    public override int GetHashCode() => StringComparer.OrdinalIgnoreCase.GetHashCode(text);

    public override string ToString() => text;
}
