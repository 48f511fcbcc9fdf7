using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class HelpListItemData(SceneObject itemPrefab, HelpData categoryData) : IResizableScrollListItemData
{
    public SceneObject itemPrefab { get; } = itemPrefab;

    public HelpData categoryData { get; } = categoryData;

    /// <summary>0: only the question; 1: with the whole answer.</summary>
    public float bodyScale { get; set; }

    /// <summary>Height of the answer, known once it has been opened.</summary>
    public float bodySize { get; set; }

    public bool isOpen { get; set; }
}
