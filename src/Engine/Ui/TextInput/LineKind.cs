namespace Engine;

public enum LineKind
{
    /// <summary>One line; Return ends the input.</summary>
    Single,

    /// <summary>Lines are wrapped; Return ends the input.</summary>
    Submit,

    /// <summary>Return begins a new line.</summary>
    Multi,
}
