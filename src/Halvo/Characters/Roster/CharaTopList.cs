using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One row for each character of the player, with his cards or his strength. It warns while no team could set out.</summary>
public sealed class CharaTopList : ResizableScrollList<CharaTopListData>
{
    const int JobsOfATeam = 3;
    const double ModeSeconds = 0.3;
    const float TextSeconds = 3.5f;
    const float RowOffset = 68;

    static readonly Color cardGround = Color.Parse("#5E1840");
    static readonly Color statusGround = Color.Parse("#4A2F86");

    [Layout] CharaTopListItem itemTemplate = null!;
    [Layout] Image ground = null!;
    [Layout] PlateButton modeButton = null!;
    [Layout] SceneObject cardSign = null!;
    [Layout] SceneObject statusSign = null!;
    [Layout] SceneObject alertRoot = null!;
    [Layout] SceneObject foot = null!;
    [Layout] Text alertText = null!;

    int displayedTextIndex;
    Routine? changingTexts;

    public enum Mode
    {
        Skill = 0,
        Status = 1,
        Unknown = 2,
    }

    public Mode currentMode { get; private set; }

    public List<CharaTopListItem> Rows => displayedItems.ConvertAll(static row => (CharaTopListItem)row);

    bool IsSkill => currentMode == Mode.Skill;

    /// <summary>What the player must do before any three of his characters can fight together; null when nothing is missing.</summary>
    public static string? GetAlert(IReadOnlyList<int> readyJobs)
    {
        var missing = JobsOfATeam - readyJobs.Count;
        if (missing < 1) return null;
        return missing == 1
            ? $"{Names(readyJobs)}以外で1キャラのスキルデッキを編成してください"
            : $"{Names(MasterData.jobs.Select(static job => job.id).Where(id => !readyJobs.Contains(id)))}のうち\n{missing}つのキャラのスキルを編成してください";

        static string Names(IEnumerable<int> jobs) => string.Join("・", jobs.Select(JobData.GetName));
    }

    public void Setup(Mode mode)
    {
        currentMode = mode;
        ShowMode(animated: false);
        ClearData();
        var characters = MyUserData.Instance!.characters;
        var alert = GetAlert([.. characters.Select(MyUserData.DeckLegalCheck).OfType<int>().Distinct()]);
        alertRoot.Active = alert != null;
        foot.Active = alert == null;
        alertText.Value = alert ?? "";
        Append(characters.OrderByDescending(static chara => chara.isFavorite).ThenBy(static chara => chara.characterMaster!.storySortOrder)
            .Select(chara => new CharaTopListData(itemTemplate.Object, chara, mode)));
    }

    [Layout]
    public void OnClickSwapMode()
    {
        currentMode = IsSkill ? Mode.Status : Mode.Skill;
        ShowMode(animated: true);
        foreach (var entry in itemsData) entry.data.mode = currentMode;
        var change = new Sequence().Wait(ModeSeconds);
        foreach (var row in Rows)
        {
            row.OnDidUpdateData();
            change.Insert(0, row.PlayModeChangeAnimation(IsSkill));
        }
        change.Shielded();
        sceneManager.GetActiveScene<CharaTopScene>()?.OnChangedMode();
    }

    /// <summary>The rows come in from the right, one after the other.</summary>
    public Sequence PlayStartAnimation()
    {
        var coming = new Sequence().Wait(0.2);
        foreach (var row in Rows)
        {
            coming.Call(static () => SoundData.Play(SoundData.CommonSe.SlideIn)).Insert(coming.End, row.PlayStartAnimation(IsSkill, 0.075));
            coming.Wait(0.1);
        }
        return coming;
    }

    public void InitializePosition()
    {
        foreach (var row in Rows) row.SlideOutImmediately();
    }

    public void ScrollTo(Func<CharacterLargeData, bool> isWanted)
    {
        for (var i = 0; i < itemsData.Count; i++)
        {
            if (!isWanted(itemsData[i].data.chara)) continue;
            SetContentPosition(i, 0, RowOffset, true);
            UpdateScrollListItems();
            return;
        }
    }

    public CharaTopListItem? FindRow(Func<CharacterLargeData, bool> isWanted) => Rows.Find(row => isWanted(row.data!.chara));

    public Sequence BeforeUpdateFavorite(CharacterLargeData chara) => Slide(chara, static row => row.SlideOut(CharaTopScene.animationDuration));

    public Sequence AfterUpdateFavorite(CharacterLargeData chara) =>
        Slide(chara, static row => row.SlideIn(CharaTopScene.animationDuration)).Call(() => FindRow(shown => shown.id == chara.id)?.Flash());

    /// <summary>To be called again whenever the list was away.</summary>
    public void StartFadeAnimation()
    {
        changingTexts?.Stop();
        changingTexts = StartRoutine(CoRepeatChangeText());
    }

    protected override void Return(ResizableScrollListItem<CharaTopListData> item)
    {
        ((CharaTopListItem)item).SlideInImmediately();
        base.Return(item);
    }

    /// <summary>The cards say in turns how far they are and which level they have.</summary>
    IEnumerator CoRepeatChangeText()
    {
        while (true)
        {
            var type = displayedTextIndex++ % 2 == 0 ? SkillCardEnhanceGaugeBase.TextType.Progress : SkillCardEnhanceGaugeBase.TextType.Level;
            foreach (var row in Rows)
            {
                foreach (var card in row.cardList) card.ChangeTextType(type);
                yield return null;
            }
            yield return new WaitSeconds(TextSeconds);
        }
    }

    /// <summary>First the character's own row, then all others.</summary>
    Sequence Slide(CharacterLargeData chara, Func<CharaTopListItem, Tween> move)
    {
        var slide = new Sequence();
        var own = FindRow(shown => shown.id == chara.id);
        if (own != null) slide.Append(move(own));
        var next = slide.End;
        foreach (var row in Rows)
            if (row != own) slide.Insert(next, move(row));
        return slide;
    }

    void ShowMode(bool animated)
    {
        modeButton.text = IsSkill ? "キャラ強化･装備" : "スキルデッキ";
        modeButton.plate = IsSkill ? "violet_medium" : "red_medium";
        cardSign.Active = !IsSkill;
        statusSign.Active = IsSkill;
        ground.ColorTo(IsSkill ? cardGround : statusGround, animated ? ModeSeconds : 0.01);
    }
}
