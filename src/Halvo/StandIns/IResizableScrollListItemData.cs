using Engine;

namespace Halvo;

public interface IResizableScrollListItemData
{
    SceneObject itemPrefab { get; }
}
