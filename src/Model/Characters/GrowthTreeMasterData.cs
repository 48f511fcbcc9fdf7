using System.Collections.Generic;
using Engine;

namespace Halvo.Models.Data;

public class GrowthTreeMasterData : MasterRow<GrowthTreeMasterData>
{
    public int characterMasterId { get; set; }
    public GrowthTree.GrowthType growthType { get; set; }
    public int? skillId { get; set; }
    public int value { get; set; }
    public int? parentId { get; set; }
    public List<RequiredSoulData> requiredSouls { get; set; }
    public int requiredLimitBreakLevel { get; set; }

    public string GetLabel() => $"{growthType.GetLabel()}+{value}";

    // The two flags come with every call and change nothing: each state has one picture
    public Sprite? GetSpriteUnlock(bool isUnlocked, bool isLimitBreaked) => GetSprite(IconPath);
    public Sprite? GetSpriteLock(bool isUnlocked, bool isLimitBreaked) => GetSprite(IconPath + "_locked");
    public Sprite? GetSpriteBlank(bool isUnlocked, bool isLimitBreaked) => GetSprite(IconPath + "_blank");

    private string IconPath => $"CharaGrowthTree/NodeIcon/node_icn_{growthType.ToString().ToLowerInvariant()}";

    public Sprite? GetSprite(string path)
    {
        if (Engine.Assets.Load<Sprite>(path) is { } sprite)
            return sprite;
        Debug.LogErrorFormat("NotFound : {0}", path);
        return null;
    }
}
