using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>What the places from one to another receive.</summary>
public sealed record RewardBand(int start, int end, List<ProductDataWithAmount> products);

public sealed record RewardListItemData(SceneObject itemPrefab, RewardBand band, int grade) : IResizableScrollListItemData;
