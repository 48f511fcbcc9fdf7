/*
 * Cuts a header value into tokens from left to right, one for each call of Scan. The position is
 * the sole changing state and never moves back, so an instance serves a single pass over its text.
 * Tokens hold places instead of text; GetStringValue cuts the text out and needs the lexer that
 * made the token.
 */
using System;
using System.Buffers;

namespace Ardun.Net.Http.Headers;

/// <summary>Takes header values apart.</summary>
sealed class Lexer(string text)
{
    static readonly SearchValues<char> TokenCharacters =
        SearchValues.Create("!#$%&'*+-.0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ^_`abcdefghijklmnopqrstuvwxyz|");

    int position;

    public static bool IsValidToken(string text) => text.Length > 0 && !text.AsSpan().ContainsAnyExcept(TokenCharacters);

    public string GetStringValue(Token token) => text[token.StartPosition..token.EndPosition];

    /// <param name="recognizeDash">A dash then stands for itself instead of beginning a token.</param>
    public Token Scan(bool recognizeDash = false)
    {
        while (position < text.Length && text[position] is ' ' or '\t') position++;
        if (position >= text.Length) return new Token(Token.Type.End, position, position);
        switch (text[position])
        {
            case ';': return Take(Token.Type.SeparatorSemicolon);
            case '=': return Take(Token.Type.SeparatorEqual);
            case ',': return Take(Token.Type.SeparatorComma);
            case '/': return Take(Token.Type.SeparatorSlash);
            case '-' when recognizeDash: return Take(Token.Type.SeparatorDash);
            case '(': return Take(Token.Type.OpenParens);
            case '"': return Quoted();
        }
        var rest = text.AsSpan(position);
        var length = rest.IndexOfAnyExcept(TokenCharacters);
        if (length < 0) length = rest.Length;
        // A character that begins no token is not passed over: another scan would give the same
        // error again, so a caller must stop there.
        return length == 0 ? new Token(Token.Type.Error, position, position) : Take(Token.Type.Token, length);
    }

    Token Take(Token.Type kind, int length = 1)
    {
        position += length;
        return new Token(kind, position - length, position);
    }

    Token Quoted()
    {
        // For "ab" with its quotes, end runs from 1 to 3 and the token covers 0 to 4, quotes
        // included.
        var end = position + 1;
        while (end < text.Length && text[end] is >= ' ' and <= '~' and not '"') end++;
        if (end < text.Length && text[end] == '"') return Take(Token.Type.QuotedString, end + 1 - position);
        position = end;
        return new Token(Token.Type.Error, position, position);
    }
}
