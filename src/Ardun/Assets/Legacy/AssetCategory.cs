namespace Ardun.Assets.Legacy;

public enum AssetCategory
{
    Native = 0,

    /// <summary>Made anew by each load: loads are not shared.</summary>
    Template = 1,
}
