/*
 * Holds one name with an optional value and checks both with the lexer, so that ToString can join
 * them with an equals sign without escaping anything. Equality and the hash are taken from that
 * same text, so a null value and an empty one count as equal.
 */
using System;

namespace Ardun.Net.Http.Headers;

/// <summary>A parameter of a header value. Neither name nor value cares for case.</summary>
public sealed class HttpNameValueHeaderValue : IEquatable<HttpNameValueHeaderValue>
{
    string? text;

    public HttpNameValueHeaderValue(string name, string? value)
    {
        ArgumentException.ThrowIfNullOrEmpty(name);
        if (!Lexer.IsValidToken(name)) throw new FormatException(name);
        Name = name;
        Value = value;
    }

    public string Name { get; }

    /// <summary>One token, or one quoted string with its quotes.</summary>
    public string? Value
    {
        get => text;
        set => text = string.IsNullOrEmpty(value) ? value : Read(value);
    }

    public HttpNameValueHeaderValue Clone() => new(Name, Value);

    public bool Equals(HttpNameValueHeaderValue? other) => other != null && ToString().Equals(other.ToString(), StringComparison.OrdinalIgnoreCase);

    public override bool Equals(object? obj) => Equals(obj as HttpNameValueHeaderValue);

    /// <summary>
    /// Follows Value, so an instance that serves as a key must keep its value meanwhile.
    /// </summary>
    public override int GetHashCode() => StringComparer.OrdinalIgnoreCase.GetHashCode(ToString());

    public override string ToString() => string.IsNullOrEmpty(Value) ? Name : $"{Name}={Value}";

    static string Read(string value)
    {
        var lexer = new Lexer(value);
        var token = lexer.Scan();
        // The second scan must reach the end: " abc " gives "abc", while "abc def" throws because
        // another token follows.
        return token.Kind is Token.Type.Token or Token.Type.QuotedString && lexer.Scan().Kind == Token.Type.End ? lexer.GetStringValue(token) : throw new FormatException(value);
    }
}
