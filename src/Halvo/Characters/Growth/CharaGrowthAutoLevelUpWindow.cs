using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The server's proposal: how far the character gets with the souls that the player has.</summary>
public sealed class CharaGrowthAutoLevelUpWindow : GrowthWindow
{
    [Layout] Text levelBefore = null!;
    [Layout] Text levelAfter = null!;
    [Layout] RequireSoulList needSoulScrollList = null!;
    [Layout] GrowthTreeAbilityView abilityView = null!;

    /// <summary>The lesson points at both: whoever takes the proposal learns as much as whoever goes back.</summary>
    [Layout] public UiRect answers { get; private set; } = null!;

    readonly List<GrowthTreeNodeParam> steps = [];
    string errorMessage = "";

    /// <param name="nodes">The map.</param>
    /// <param name="onComplete">Whether anything is possible. It is not called when the question itself has failed.</param>
    /// <returns>The question.</returns>
    public Operation SetupData(IReadOnlyList<GrowthTreeNode> nodes, Action<bool> onComplete)
    {
        var character = controller.character;
        var question = Services.Get<CharacterService>().GrowthMax(character.id);
        question.OnCompleted(call =>
        {
            steps.Clear();
            errorMessage = "";
            if (this.IsGone()) return;
            if (call.Success)
            {
                steps.AddRange(call.Result.growthTreeMasterIds.Select(id => nodes.FirstOrDefault(node => node.param.data.id == id)?.param).OfType<GrowthTreeNodeParam>());
                levelBefore.Value = $"Lv.{character.level}";
                levelAfter.Value = $"Lv.{call.Result.afterLevel}";
                abilityView.Setup(character);
                abilityView.SetGains(steps.Select(static step => step.data));
                onComplete(true);
            }
            else if (call.Exception is { } failure && ErrorData.GetFromException(failure) is { actionType: Error.ActionType.ApplicationDecide } error)
            {
                errorMessage = error.message;
                onComplete(false);
            }
        });
        return question;
    }

    /// <returns>False if there is nothing to propose: an alert says why.</returns>
    public bool Open(Action? onClosed = null)
    {
        if (errorMessage != "" || steps.Count == 0)
        {
            PopupUtil.ShowAlert("エラー", errorMessage).OnClose(() => onClosed?.Invoke());
            return false;
        }
        Unfold(onClosed);
        needSoulScrollList.Show(new GrowthCost(steps.SelectMany(static step => step.data.requiredSouls)));
        return true;
    }

    public bool HasLevelUpNode() => steps.Count > 0;

    /// <summary>At least one of the proposed steps could be paid for by itself.</summary>
    public bool HasEnoughSoul() => steps.Exists(static step => new GrowthCost(step.data.requiredSouls).isEnough);

    [Layout]
    public void OnClickOK()
    {
        if (steps.Count > 0) controller.Unlock([.. steps]);
    }
}
