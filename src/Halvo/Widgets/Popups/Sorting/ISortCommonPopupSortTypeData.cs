namespace Halvo;

/// <summary>A key to sort by, as the player reads it. Keys are told apart as objects.</summary>
public interface ISortCommonPopupSortTypeData
{
    string ToDisplayString();
}
