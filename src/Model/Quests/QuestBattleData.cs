/*
 * Holds the settings and progress of a quest battle and turns its music text into a lookup by
 * wave. CreateBgmDictionary reads a valid bgmList once and hands out the same dictionary
 * afterwards, so a later change of bgmList has no effect and callers share any change they make to
 * the result.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo.Models.Data;

public class QuestBattleData : BattleData
{
    public int? maxWave { get; set; }
    public int currentWave { get; set; }  // from 1
    public int elapsedTime { get; set; }
    public Battle.Type type { get; set; }
    public Battle.WinningRequirementType winningRequirementType { get; set; }
    public int orderLimitTimeInSeconds { get; set; }
    public BattleRoom.StageSide stageSide { get; set; }
    public Battle.OrderSequence orderSequence { get; set; }
    public QuestBattleStartDisplayData startDisplayData { get; set; }
    public bool invokedChainBurst { get; set; }
    public int userChainGauge { get; set; }
    public List<QuestBattleWarnedSkillData> warnedSkills { get; set; }
    public List<long> cutInBattleCharacterIds { get; set; }
    public string? bgmList { get; set; }  // music by wave, as JSON text

    private const string DefaultBgm = "bgm_battle_pve";

    private Dictionary<int, string?>? _bgmByWave;
    private bool _bgmListIsRead;

    /// <summary>Music by wave; null when the text is no list or an empty one.</summary>
    public Dictionary<int, string?>? CreateBgmDictionary()
    {
        // A null or non-list text leaves _bgmListIsRead false and is tried again on the next call;
        // a list is not read twice, even an empty one.
        if (_bgmListIsRead || bgmList is null || JsonValue.Parse(bgmList) is not List<object?> waves)
            return _bgmByWave;
        foreach (var entry in waves.OfType<Dictionary<string, object?>>())
        {
            // Without a usable wave number the entry counts for wave 1. A later entry for the same
            // wave replaces an earlier one.
            var wave = entry.GetValueOrDefault("wave") is long number ? (int)number : 1;
            // A missing bgm gets the default, but an explicit null stays null and is stored for
            // its wave.
            var bgm = entry.GetValueOrDefault("bgm", DefaultBgm);
            (_bgmByWave ??= [])[wave] = bgm is string or null ? (string?)bgm : DefaultBgm;
        }
        _bgmListIsRead = true;
        return _bgmByWave;
    }
}
