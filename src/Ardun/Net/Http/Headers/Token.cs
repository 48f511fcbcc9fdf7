namespace Ardun.Net.Http.Headers;

/// <summary>A piece of a header value; its end is the place behind it.</summary>
readonly record struct Token(Token.Type Kind, int StartPosition, int EndPosition)
{
    public enum Type
    {
        Error = 0,
        End = 1,
        Token = 2,
        QuotedString = 3,
        SeparatorEqual = 4,
        SeparatorSemicolon = 5,
        SeparatorSlash = 6,
        SeparatorDash = 7,
        SeparatorComma = 8,
        OpenParens = 9,
    }
}
