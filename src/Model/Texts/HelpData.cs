using System.Collections.Generic;
using System.Linq;
using System.Text;
using Engine;

namespace Halvo.Models.Data;

/// <summary>A page of the help, or a category when it has no body.</summary>
public class HelpData : MasterRow<HelpData>
{
    public int helpId { get; set; }  // the help item; several rows may share it, one per platform
    public string title { get; set; }
    public int parentId { get; set; }  // 0 for a top-level category
    public Platform.Number platformNumber { get; set; }
    public string osVersion { get; set; }
    public string body { get; set; }

    public HelpData()
    {
    }

    /// <summary>A page from a text that is built into the program.</summary>
    public HelpData(string title, string resourceFileName)
    {
        this.title = title;
        body = $"<post>{Assets.Load<TextAsset>("Helps/" + resourceFileName)?.Text}</post>";
    }

    public bool isCategory => string.IsNullOrEmpty(body);

    public static HelpData? FindByHelpId(int helpId) => MasterData.helps.FirstOrDefault(row => row.helpId == helpId);

    public static IEnumerable<HelpData> FindByParentId(int parentId) =>
        MasterData.helps.Where(row => row.parentId == parentId && row.GetIsAvailable());

    public static IEnumerable<HelpData> FindsByHelpId(int helpId) =>
        MasterData.helps.Where(row => row.helpId == helpId && row.GetIsAvailable());

    public static IEnumerable<HelpData> GetParentList() => MasterData.helps.Where(row => row.parentId == 0);

    public int GetTitleBytesLength() => Encoding.UTF8.GetByteCount(title);

    public bool GetIsAvailable() => GetIsFitOsType();

    public bool GetIsFitOsType() => platformNumber != Platform.Number.Ios;

    public bool GetIsFitOsVersion() => true;
}
