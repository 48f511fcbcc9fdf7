/*
 * Turns the odds of a gacha into the rows of a scrolling list. Both Setup methods let Begin make
 * the row of shares, walk the rarities backwards, since the data comes lowest first, and add
 * headings and things through the helpers. Finish adds the notes and only then hands all rows to
 * Append. A row's record type must fit its template, because the item that shows it casts the row
 * back to that type.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A line of the odds, which names the template that shows it.</summary>
public abstract record GachaOddsesListDataBase(SceneObject itemPrefab) : IResizableScrollListItemData;

public sealed record GachaOddsesListItemOddsesData(SceneObject itemPrefab, List<GachaRarityOddsData> gachaRarityOddsDatas) : GachaOddsesListDataBase(itemPrefab);

public sealed record GachaOddsesListItemRarityData(SceneObject itemPrefab, int rarity, int itemCount) : GachaOddsesListDataBase(itemPrefab);

/// <summary>A heading with a <paramref name="category"/>, or a thing with its odds.</summary>
public sealed record GachaOddsesListItemTextData(SceneObject itemPrefab, string category, string name, string type, string odds) : GachaOddsesListDataBase(itemPrefab);

public sealed record GachaOddsListItemNotesData(SceneObject itemPrefab, string title, string message) : GachaOddsesListDataBase(itemPrefab);

/// <summary>The shares of the rarities at a glance, then everything from the rarest down, then the small print.</summary>
public sealed class GachaOddsesList : ResizableScrollList<GachaOddsesListDataBase>
{
    const string _defaultTitle = "注意事項";
    const string _defaultMessage =
        "・確率は小数点第4位以下がある場合でも、小数点第3位まで表示となり、表示されている確率の合計が100％にならない場合がございます。実際の提供割合については、小数点第4位以下の切捨て、四捨五入、切り上げは行っておりません。<size=12>\n</size>"
        + "・ガチャは１回ごとに、提供割合にもとづき抽選を行います。そのため、重複したアイテムを取得する場合がございます。<size=12>\n</size>"
        + "・アプリの強制終了などによりガチャの演出が最後まで確認できなかった場合も、正常に付与されています。<size=12>\n</size>"
        + "・表記内容について、今後追加や変更をする場合がございます。";

    [Layout] GachaOddsesListItemOddses oddsesTemplate = null!;
    [Layout] GachaOddsesListItemRarity rarityTemplate = null!;
    [Layout] GachaOddsesListItemText textTemplate = null!;
    [Layout] GachaOddsListItemNotes notesTemplate = null!;

    public void Setup(GachaSkillCardOddsesData data)
    {
        var rows = Begin(data.rarityDatas.Select(group => group.gachaRarityOddsData));
        // Called by its class name because data.rarityDatas.Reverse() would be List's own method,
        // which turns the list round in place and returns nothing.
        foreach (var group in Enumerable.Reverse(data.rarityDatas))
        {
            AddRarity(rows, group.gachaRarityOddsData.rarity, group.itemCount);
            // The cards come ordered by job, so a heading is due whenever the job changes: jobs 3,
            // 3, 5 give two headings. It starts anew for each rarity.
            var jobId = 0;
            foreach (var card in group.jobSkillCards)
            {
                var skill = card.skillMasterData!;
                if (skill.jobId != jobId)
                {
                    jobId = skill.jobId ?? 0;
                    var job = JobData.Get(jobId);
                    Debug.Assert(job != null, $"skillId: {skill.id}jobId: {jobId}");
                    // An unknown job has no name to add, and the heading is then the suffix alone.
                    AddCategory(rows, job?.name + "専用");
                }
                AddThing(rows, skill.name, "", card.odds);
            }
            // Common cards follow those of the jobs, and their heading appears only if there are
            // some.
            if (group.commonSkillCards.Count > 0) AddCategory(rows, "共通スキル");
            foreach (var card in group.commonSkillCards) AddThing(rows, card.skillMasterData!.name, "", card.odds);
        }
        Finish(rows, data.extraText);
    }

    public void Setup(GachaBattleItemOddsesData data)
    {
        var rows = Begin(data.rarityDatas.Select(group => group.gachaRarityOddsData));
        foreach (var group in Enumerable.Reverse(data.rarityDatas))
        {
            // A rarity without gear gets no heading here, though its share still stands in the
            // first row.
            if (group.itemCount == 0) continue;
            AddRarity(rows, group.gachaRarityOddsData.rarity, group.itemCount);
            foreach (var (category, items) in group.gachaBattleItems)
            {
                // The data has an entry for every category, even an empty one, so the count
                // decides about the heading.
                if (items.Count > 0) AddCategory(rows, category.GetLabel());
                foreach (var item in items) AddThing(rows, item.battleItemMasterData!.name, item.battleItemMasterData.avatarType.GetShortStringOrEmpty(), item.odds);
            }
        }
        Finish(rows, data.extraText);
    }

    List<GachaOddsesListDataBase> Begin(IEnumerable<GachaRarityOddsData> shares) => [new GachaOddsesListItemOddsesData(oddsesTemplate.Object, [.. shares])];

    void AddRarity(List<GachaOddsesListDataBase> rows, int rarity, int count) => rows.Add(new GachaOddsesListItemRarityData(rarityTemplate.Object, rarity, count));

    /// <summary>
    /// A filled category marks a heading; GachaOddsesListItemText picks its look and height by it.
    /// </summary>
    void AddCategory(List<GachaOddsesListDataBase> rows, string category) => rows.Add(new GachaOddsesListItemTextData(textTemplate.Object, category, "", "", ""));

    /// <summary>
    /// The category must stay empty here, or the row would be shown as a heading without name and
    /// odds.
    /// </summary>
    void AddThing(List<GachaOddsesListDataBase> rows, string name, string type, string odds) => rows.Add(new GachaOddsesListItemTextData(textTemplate.Object, "", name, type, odds));

    void Finish(List<GachaOddsesListDataBase> rows, GachaContentExtraTextData? extra)
    {
        // The gacha's own note needs both a title and a body; a missing or half-filled one is left
        // out. The general notice comes last in either case.
        if (extra is { title.Length: > 0, body.Length: > 0 }) rows.Add(new GachaOddsListItemNotesData(notesTemplate.Object, extra.title, extra.body));
        rows.Add(new GachaOddsListItemNotesData(notesTemplate.Object, _defaultTitle, _defaultMessage));
        Append(rows);
    }
}
