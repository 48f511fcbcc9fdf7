using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>What the player does on the growth map: he chooses a step, pays for it with all that lie before it, and sees them sewn on.</summary>
public sealed partial class GrowthTreeController : BaseScript
{
    const double StepDelay = 8 * Const.spf;

    [Layout] GrowthTreeMap map = null!;
    [Layout] GrowthTreeAbilityView abilityView = null!;
    [Layout] CanvasGroup cover = null!;
    [Layout] GrowthTreeLoadingWindow loading = null!;
    [Layout] GrowthTreeNodeDetailLockedPanel lockedPanel = null!;
    [Layout] GrowthTreeNodeDetailSkillPanel skillPanel = null!;
    [Layout] GrowthTreeNodeDetailLimitBreakPanel limitBreakPanel = null!;
    [Layout] ShowHideTween footerShowHide = null!;
    [Layout] PlateButton autoLevelUpButton = null!;
    [Layout] PlateButton autoLimitBreakButton = null!;
    [Layout] CharaGrowthAutoLevelUpWindow autoLevelUpWindow = null!;
    [Layout] CharaGrowthAutoLimitBreakWindow autoLimitBreakWindow = null!;
    [Layout] UiRect lessonTarget = null!;

    [Inject] TutorialManager guide = null!;

    GrowthTreeNode? selected;

    /// <summary>What has just been paid for is being sewn on.</summary>
    Sequence? learning;

    /// <summary>Answers for a map that has been left count for nothing.</summary>
    int visit;

    public CharacterLargeData character => Host.character!;

    CharaTopScene Host => sceneManager.GetActiveScene<CharaTopScene>()!;

    IEnumerable<GrowthTreeNodeDetailPanel> Panels => [lockedPanel, skillPanel, limitBreakPanel];

    public void OnStartScene()
    {
        var current = ++visit;
        var held = new ShieldObject(ShieldObject.Type.Clear);
        selected = null;
        foreach (var panel in Panels) panel.Hide();
        autoLevelUpWindow.Hide();
        autoLimitBreakWindow.Hide();
        footerShowHide.HideImmediately();
        map.DeselectNode();
        cover.Alpha = 0;
        loading.Open(character.characterMasterId);
        Host.sideBar.SetSideCharaDepth<CharaGrowthTreeScene>();
        Host.sideBar.Setup(character, SideBarCharaAbilityView.DisplayType.WithLimitBreak);
        abilityView.Setup(character);
        Host.OnShowChildScene();
        Services.Get<CharacterService>().GrowthUnlocked(character.id).OnCompleted(call =>
        {
            held.Dispose();
            if (current != visit || this.IsGone()) return;
            loading.Close();
            // Without an answer the map stays empty, and the way back open.
            if (!call.Success) return;
            map.Initialize(character, call.Result.growthTreeMasterIds);
            cover.FadeTo(1, 0.2);
            SetupAutoButtons();
            StartLesson();
        });
    }

    [Layout]
    public void OnClickUnlockNode()
    {
        if (selected == null) return;
        Unlock(selected.param.LockedChain.ToList());
    }

    /// <summary>All at once; the map shows them one after the other.</summary>
    public void Unlock(List<GrowthTreeNodeParam> steps)
    {
        var held = new ShieldObject(ShieldObject.Type.Clear);
        var before = character;
        Services.Get<CharacterService>().GrowthUnlock(before.id, steps.ConvertAll(static step => step.data.id)).OnCompleted(call =>
        {
            held.Dispose();
            if (!call.Success || this.IsGone()) return;
            if (guide.growthTutorialStarted) guide.SpotlightHide();
            autoLevelUpWindow.Close();
            // Whatever comes first on the way is sewn on first.
            Replay([.. steps.OrderBy(Depth)]);
            Say("growth_tree_unlock_node", before.level < map.currentNodeList.Count ? 1 : 2);
        });

        static int Depth(GrowthTreeNodeParam step) => step.parent == null ? 0 : 1 + Depth(step.parent);
    }

    [Layout] public void OnClickLimitBreak() => LimitBreak(selected?.param.LockedChain.Max(static step => step.data.requiredLimitBreakLevel) ?? character.limitBreakLevel + 1);

    public void LimitBreak(int level)
    {
        var held = new ShieldObject(ShieldObject.Type.Clear);
        var before = character.limitBreakLevel;
        autoLimitBreakWindow.Close();
        Services.Get<CharacterService>().GrowthLimit(character.id, level).OnCompleted(call =>
        {
            if (!call.Success || this.IsGone())
            {
                held.Dispose();
                return;
            }
            DeselectNode(before);
            Say("growth_tree_unlock_limit_break", level);
            Host.sideBar.PlayLimitBreak(before, level, () =>
            {
                held.Dispose();
                if (this.IsGone()) return;
                map.ReleaseLocks(level);
                SetupAutoButtons();
            });
        });
    }

    [Layout] public void OnClickClosePopup() => DeselectNode();

    [Layout]
    public void OnClickAutoLevelUp()
    {
        if (guide.growthTutorialStarted) ExplainLevelUpWindow();
        else autoLevelUpWindow.Open();
    }

    [Layout] public void OnClickAutoLimitBreak() => autoLimitBreakWindow.Open();

    public void OnClickBackButton()
    {
        if (autoLevelUpWindow.isOpen) autoLevelUpWindow.Close();
        else if (autoLimitBreakWindow.isOpen) autoLimitBreakWindow.Close();
        else
        {
            DeselectNode();
            visit++;
            // The title may come before the list.
            new Sequence().Append(cover.FadeTo(0, CharaTopScene.animationDuration)).Join(footerShowHide.Hide()).Shielded().OnEnd(() =>
                sceneManager.GetActiveScene<CharaTopScene>()?.OnCloseChildScene(() => sceneManager.RemoveScene<CharaGrowthTreeScene>(), CharaTopList.Mode.Status).Shielded());
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        map.onTap += OnTap;
        map.onScroll += DeselectNode;
    }

    void OnTap(GrowthTreeNode? node)
    {
        var last = selected;
        DeselectNode();
        if (node == null || node == last) return;
        selected = node;
        map.SelectNode(node);
        footerShowHide.Hide();
        var steps = node.param.LockedChain.ToList();
        abilityView.SetGains(steps.Select(static step => step.data));
        GrowthTreeNodeDetailPanel panel = steps.Exists(step => step.data.requiredLimitBreakLevel > character.limitBreakLevel) ? limitBreakPanel
            : node.param.data is { growthType: GrowthTree.GrowthType.Skill, skillId: not null } ? skillPanel : lockedPanel;
        panel.SetupNode(node.param, character);
        panel.Open();
        foreach (var step in steps) map.Find(step)?.Select(panel != limitBreakPanel && panel.isUnlockable);
    }

    void DeselectNode() => DeselectNode(character.limitBreakLevel);

    /// <param name="limitBreakLevel">The one that the map still shows.</param>
    void DeselectNode(int limitBreakLevel)
    {
        if (selected == null) return;
        foreach (var step in selected.param.LockedChain) map.Find(step)?.UpdateDisplay(limitBreakLevel);
        selected = null;
        abilityView.SetGains([]);
        map.DeselectNode();
        foreach (var panel in Panels) panel.Close();
        footerShowHide.Show();
    }

    void Replay(List<GrowthTreeNodeParam> steps)
    {
        foreach (var panel in Panels) panel.Close();
        abilityView.SetGains(steps.Select(static step => step.data));
        learning = new Sequence();
        for (var i = 0; i < steps.Count; i++)
        {
            var step = steps[i];
            if (map.Find(step) is not { } node) continue;
            learning.Insert(i * StepDelay, step.Unlock).Insert(i * StepDelay, node.Learn(character.limitBreakLevel).OnComplete(() => abilityView.UnlockNode(step.data)));
        }
        learning.Shielded().OnEnd(() =>
        {
            if (this.IsGone() || Host.character is not { } now) return;
            SoundData.Play(steps.Exists(static step => step.data.growthType == GrowthTree.GrowthType.Skill) ? SoundData.SkillGearItemSe.GetSkill : SoundData.SkillGearItemSe.AbilityUp);
            map.UpdateDisplay(now.limitBreakLevel);
            DeselectNode();
            abilityView.Setup(now);
            Host.sideBar.UpdateLevel(now.level);
            Host.sideBar.UpdateLimitBreak(now.limitBreakLevel);
            SetupAutoButtons();
        });
    }

    Operation SetupAutoButtons()
    {
        autoLevelUpButton.SetInteractable(false);
        var current = visit;
        return autoLevelUpWindow.SetupData(map.currentNodeList, isPossible =>
        {
            if (current != visit || this.IsGone()) return;
            var awakens = !isPossible && character.unlockedLimitBreakLevel > character.limitBreakLevel;
            autoLevelUpButton.Object.Active = !awakens;
            autoLimitBreakButton.Object.Active = awakens;
            // Even when nothing is possible a tap tells why; the button is only paler then.
            autoLevelUpButton.plate = isPossible ? "yellow_medium" : "paper_medium";
            autoLevelUpButton.SetInteractable(true);
            if (selected == null) footerShowHide.Show();
        });
    }

    void Say(string scene, int situation)
    {
        var line = NpcWordsMasterData.GetData(scene, character.characterMaster!.npcId, situation);
        if (line.GetPlayVoiceName() is { Length: > 0 } voice) SoundManager.Current?.PlayVoice(voice, line.npcId);
    }
}
