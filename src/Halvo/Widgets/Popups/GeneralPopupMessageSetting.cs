namespace Halvo;

public enum GeneralPopupMessageSetting
{
    Simple = 0,

    /// <summary>A warning on a plate of its own.</summary>
    Alert = 1,
}
