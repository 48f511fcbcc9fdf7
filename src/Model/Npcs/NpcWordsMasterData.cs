using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo.Models.Data;

/// <summary>A line that somebody says on some screen.</summary>
public class NpcWordsMasterData : MasterRow<NpcWordsMasterData>
{
    public int npcId { get; set; }
    public string sceneName { get; set; }
    public int? situationNumber { get; set; }
    public int? sequenceNumber { get; set; }
    public Npc.FacialExpressionType facialExpressionType { get; set; }
    public bool lipSync { get; set; }
    public string cvName { get; set; }
    public string words { get; set; }
    public Occasion occasion { get; set; }

    /// <summary>Speaks when a screen asks for nobody and for a line that does not exist.</summary>
    private const int DefaultNpcId = 9001;

    public NpcWordsMasterData()
    {
    }

    public NpcWordsMasterData(int npcId, string words) => (this.npcId, this.words) = (npcId, words);

    /// <summary>The lines of a scene, never none: a missing one is an empty line.</summary>
    public static List<NpcWordsMasterData> GetDatas(string sceneName, int? npcId = null, int? situationNumber = null)
    {
        var lines = MasterData.npcwordsmasters.Where(row => row.sceneName == sceneName && (npcId is null || row.npcId == npcId)
            && (situationNumber is null || row.situationNumber == situationNumber) && row.occasion.IsNow()).ToList();
        if (lines.Count > 0)
            return lines;
        Debug.LogErrorFormat("台詞が見つかりません sceneName: {0} npcId: {1} situationNumber: {2}",
            sceneName, npcId?.ToString() ?? "null", situationNumber?.ToString() ?? "null");
        return [CreateDummy(npcId ?? DefaultNpcId)];
    }

    /// <summary>One of the lines, and not the one that was said last.</summary>
    public static NpcWordsMasterData GetData(string sceneName, int? npcId = null, int? situationNumber = null) =>
        PickOther(GetDatas(sceneName, npcId, situationNumber));

    /// <summary>Its speaker has said nothing else on this screen since.</summary>
    public bool WasSaidLast() => Said(SaidKey) is [.., var last] && last == id;

    /// <summary>
    /// One of the third that this speaker has not said for the longest time on this screen, also from one start of the game to the next.
    /// Always the very oldest would bring the same line every Saturday.
    /// </summary>
    public static NpcWordsMasterData PickOther(List<NpcWordsMasterData> lines)
    {
        var key = lines[0].SaidKey;
        var said = Said(key);
        var picked = MathUtil.SelectRandom(lines.OrderBy(line => said.LastIndexOf(line.id)).Take((lines.Count + 2) / 3))!;
        said.Remove(picked.id);
        said.Add(picked.id);
        Preferences.Set(key, string.Join(',', said));
        return picked;
    }

    public static NpcWordsMasterData? GetDataById(int npcWordsId) => Get(npcWordsId);

    public static NpcWordsMasterData CreateDummy(int npcId) => new(npcId, "");

    public void SetWords(string words) => this.words = words;

    /// <summary>One of the line's voices, or nothing.</summary>
    public string GetPlayVoiceName() => string.IsNullOrEmpty(cvName) || Json.Read<VoiceData>(cvName.Replace("\"\"", "\""))?.Voices is not { Length: > 0 } voices
        ? ""
        : MathUtil.SelectRandom(voices)!;

    private string SaidKey => $"hvo_said_{sceneName}_{npcId}";

    private static List<int> Said(string key) =>
        Preferences.GetText(key).Split(',').Select(static text => int.TryParse(text, out var id) ? id : -1).Where(static id => id >= 0).ToList();

    /// <summary>How voices stand in <see cref="cvName"/>, every quote doubled.</summary>
    public class VoiceData
    {
        public string[] Voices { get; set; }
    }
}
