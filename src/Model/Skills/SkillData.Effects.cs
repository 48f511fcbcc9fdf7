using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>The effect row of each skill and level, found by one number.</summary>
public partial class SkillData
{
    private static Dictionary<int, SkillEffectMasterData> _skillEffectMasterDataMap = [];

    /// <summary>Runs after every load of the master data. Two rows of one skill and level are an error.</summary>
    public static void MakeSkillEffectMasterDataTable()
    {
        var map = new Dictionary<int, SkillEffectMasterData>();
        foreach (var row in MasterData.skilleffectmasters)
            map.Add(MakeSkillEffectMasterDataMapKey(row.skillId, row.skillLevel), row);
        _skillEffectMasterDataMap = map;
    }

    /// <summary>Levels lie below 256.</summary>
    public static int MakeSkillEffectMasterDataMapKey(int skillId, int skillLevel) => skillId << 8 | skillLevel;

    public SkillEffectMasterData GetSkillEffectMasterData(int skillLevel) =>
        _skillEffectMasterDataMap[MakeSkillEffectMasterDataMapKey(id, skillLevel)];
}
