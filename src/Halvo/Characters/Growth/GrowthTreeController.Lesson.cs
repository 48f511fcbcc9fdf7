using System;
using System.Linq;
using System.Numerics;
using Ardun;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The first visit to the map: what it is, what it costs, and which patch comes first. Every step leads on, whatever fails.</summary>
public sealed partial class GrowthTreeController
{
    const float AboveButtons = 130;

    /// <summary>For long buttons.</summary>
    static readonly Vector2 flat = new(1.08f, 0.36f);

    /// <summary>For a row of buttons.</summary>
    static readonly Vector2 flatter = new(1.12f, 0.2f);

    void StartLesson()
    {
        if (!guide.growthTutorialStarted) return;
        Say("tutorial_growth_tree_before_level_up", () => Say("tutorial_growth_tree_get_soul", () => Services.Get<CharacterService>().GrowthReceiveTutorialSouls().OnCompleted(_ =>
        {
            MyUserData.SaveFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Growth_V2);
            if (this.IsGone()) return;
            var proposal = SetupAutoButtons();
            if (character.level > 1) Point(autoLevelUpButton.Rect, flat, () => Say("tutorial_growth_tree_auto_levelup", ShowFirstNode));
            else Say("tutorial_growth_tree_levelup_window", () => LeadToLevelUp(proposal), AboveButtons);
        }), alpha: 0.5f), alpha: 0.5f);
    }

    /// <summary>Whoever has not grown yet opens the window himself, unless the server knows no proposal.</summary>
    void LeadToLevelUp(Operation proposal)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        proposal.OnCompleted(call =>
        {
            wait.Dispose();
            if (this.IsGone()) return;
            if (!call.Success)
            {
                ShowFirstNode();
                return;
            }
            TutorialUtil.SetTag(TutorialManager.TagName.Tutorial1, autoLevelUpButton.Object);
            guide.SpotlightShow(TutorialManager.TagName.Tutorial1, autoLevelUpButton.Rect, handDirection: TutorialHand.Direction.UpLeft, handOffset: new Vector2(-50, 40), shape: flat);
        });
    }

    void ExplainLevelUpWindow()
    {
        TutorialUtil.SetTag(TutorialManager.TagName.Untagged, autoLevelUpButton.Object);
        guide.SpotlightHideImmediately();
        if (autoLevelUpWindow.Open(ShowFirstNode)) Say("tutorial_growth_tree_close_auto_levelup_window", () =>
        {
            if (this.IsGone()) return;
            TutorialUtil.SetTag(TutorialManager.TagName.Tutorial1, autoLevelUpWindow.answers.Object);
            guide.SpotlightShow(TutorialManager.TagName.Tutorial1, autoLevelUpWindow.answers, shape: flatter);
        }, AboveButtons);
    }

    void ShowFirstNode()
    {
        // Whoever has taken the proposal sees first what it has brought.
        if (learning is { IsOver: false } replay)
        {
            replay.OnEnd(ShowFirstNode);
            return;
        }
        if (this.IsGone() || !Object.ActiveInHierarchy) return;
        // Whoever has already opened the first one is shown the next that he can open.
        var node = map.currentNodeList.FirstOrDefault(static node => node.param.data.id == MasterData.Constant.TUTORIAL_GROWTH_TREE_UNLOCK_NODE_ID);
        if (node is { param.isUnlocked: true }) node = map.currentNodeList.FirstOrDefault(node => node.Status == GrowthTreeNode.PathStatus.Next && node.param.data.requiredLimitBreakLevel <= character.limitBreakLevel);
        if (node == null)
        {
            EndLesson();
            return;
        }
        lessonTarget.Position = node.Placement.Position;
        Point(lessonTarget, null, () => Say("tutorial_growth_tree_node", EndLesson));
    }

    void EndLesson()
    {
        (guide.growthTutorialStarted, guide.growthTutorialCompleted) = (false, true);
        guide.SpotlightHide();
        Say("tutorial_growth_tree_after_level_up", static () => { });
    }

    void Point(UiRect target, Vector2? shape, Action next)
    {
        if (this.IsGone()) return;
        guide.SpotlightShow(TutorialManager.TagName.TutorialCharacter, target, next, TutorialHand.Direction.UpRight, new Vector2(50, 40), shape: shape);
    }

    /// <param name="height">Of the balloon, when it speaks about something at the bottom.</param>
    /// <param name="alpha">How dark everything behind her is.</param>
    void Say(string scene, Action next, float height = 0, float alpha = 0)
    {
        guide.character.RaiseBalloon(height);
        guide.character.ShowAndPlayWithHide(NpcWordsMasterData.GetDatas(scene), null, next, alpha);
    }
}
