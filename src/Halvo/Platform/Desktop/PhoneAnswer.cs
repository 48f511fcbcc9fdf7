namespace Halvo;

public enum PhoneAnswer
{
    No,
    Yes,

    /// <summary>The third button: what can go wrong on a phone.</summary>
    Other,
}
