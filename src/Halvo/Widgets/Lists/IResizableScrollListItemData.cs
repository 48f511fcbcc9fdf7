using Engine;

namespace Halvo;

/// <summary>A record that a <see cref="ResizableScrollList{T}"/> can show.</summary>
public interface IResizableScrollListItemData
{
    /// <summary>What the record's row is made from: an object with a <see cref="ResizableScrollListItem{T}"/>. Rows are used again for records with the same one.</summary>
    SceneObject itemPrefab { get; }
}
