namespace Halvo;

/// <summary>Screens that open a child screen keep what the bar showed, and restore it when they come back.</summary>
public sealed partial class GeneralHeader
{
    public Setting GetSetting() => new(displayType, setupKey, headerTitle, meritPoint, meritRank, headerButtonRoot.Active, titleRoot.Active);

    /// <summary>Points are not shown again: the caller has newer ones.</summary>
    public void ResumeSetting(Setting setting)
    {
        if (setting.displayType is DisplayType.Description or DisplayType.CoinAndStone) Setup(setting.setupKey, setting.displayType);
        headerButtonRoot.Active = setting.headerButtonDisplay;
        ShowHeaderContent();
        if (setting.headerTitleDispley) ShowHeaderTitle(setting.headerTitle);
    }

    public sealed class Setting(
        DisplayType displayType, string setupKey, string headerTitle, int meritPoint, int meritRank, bool headerButtonDisplay, bool headerTitleDispley)
    {
        public DisplayType displayType { get; set; } = displayType;

        public string setupKey { get; set; } = setupKey;

        public string headerTitle { get; set; } = headerTitle;

        public int meritPoint { get; set; } = meritPoint;

        public int meritRank { get; set; } = meritRank;

        public bool headerButtonDisplay { get; set; } = headerButtonDisplay;

        public bool headerTitleDispley { get; set; } = headerTitleDispley;
    }
}
