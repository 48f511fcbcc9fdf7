namespace Engine;

/// <summary>What may be typed into a field.</summary>
public enum TextContent
{
    Any,

    /// <summary>Digits with a sign in front.</summary>
    Integer,

    /// <summary>Digits with a sign in front and one point.</summary>
    Decimal,

    /// <summary>Latin letters and digits.</summary>
    Alphanumeric,

    /// <summary>Shown as dots, never copied.</summary>
    Password,
}
