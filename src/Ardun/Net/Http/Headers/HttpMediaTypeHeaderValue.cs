/*
 * Holds a media type and its parameters, which can be changed separately. MediaType is checked by
 * Read on each assignment, while CharSet is no field of its own but a view of the charset entry in
 * Parameters. ToString joins both into the header text.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Ardun.Net.Http.Headers;

/// <summary>What a body is: "application/json; charset=utf-8".</summary>
public sealed class HttpMediaTypeHeaderValue : IEquatable<HttpMediaTypeHeaderValue>
{
    const string CharSetName = "charset";

    string text = "";

    public HttpMediaTypeHeaderValue(string mediaType) => MediaType = mediaType;

    /// <summary>Without parameters.</summary>
    public string MediaType
    {
        get => text;
        // Read throws before the assignment, so a malformed value leaves the old one in place.
        set => text = Read(value);
    }

    public List<HttpNameValueHeaderValue> Parameters { get; } = [];

    public string? CharSet
    {
        get => Find(CharSetName)?.Value;
        set
        {
            // Null removes the parameter. An empty text is written to a parameter that exists, but
            // does not add a new one.
            var present = Find(CharSetName);
            if (value == null) Parameters.RemoveAll(parameter => parameter == present);
            else if (present != null) present.Value = value;
            else if (value.Length > 0) Parameters.Add(new HttpNameValueHeaderValue(CharSetName, value));
        }
    }

    public HttpMediaTypeHeaderValue Clone()
    {
        var copy = new HttpMediaTypeHeaderValue(MediaType);
        // The parameters are cloned too, because setting CharSet writes into the parameter object
        // itself.
        copy.Parameters.AddRange(Parameters.Select(parameter => parameter.Clone()));
        return copy;
    }

    /// <summary>
    /// The order of the parameters counts, the case of the media type does not.
    /// </summary>
    public bool Equals(HttpMediaTypeHeaderValue? other) =>
        other != null && MediaType.Equals(other.MediaType, StringComparison.OrdinalIgnoreCase) && Parameters.SequenceEqual(other.Parameters);

    public override bool Equals(object? obj) => Equals(obj as HttpMediaTypeHeaderValue);

    /// <summary>
    /// Follows the current text, so the value must not be changed while it is a key in a dictionary
    /// or set.
    /// </summary>
    public override int GetHashCode() => StringComparer.OrdinalIgnoreCase.GetHashCode(ToString());

    public override string ToString() => string.Join("; ", [MediaType, .. Parameters.Select(parameter => parameter.ToString())]);

    static string Read(string value)
    {
        ArgumentNullException.ThrowIfNull(value, nameof(MediaType));
        var lexer = new Lexer(value);
        // The scans run from left to right and must give exactly type, slash, subtype and end. So
        // text/plain passes, while text alone, or text/plain with a charset behind it, throws a
        // FormatException.
        var (type, slash, subtype, end) = (lexer.Scan(), lexer.Scan(), lexer.Scan(), lexer.Scan());
        return (type.Kind, slash.Kind, subtype.Kind, end.Kind) == (Token.Type.Token, Token.Type.SeparatorSlash, Token.Type.Token, Token.Type.End)
            ? $"{lexer.GetStringValue(type)}/{lexer.GetStringValue(subtype)}"
            : throw new FormatException(value);
    }

    HttpNameValueHeaderValue? Find(string name) => Parameters.Find(parameter => parameter.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
}
