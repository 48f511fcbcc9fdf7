using Halvo.Models.Data;

namespace Halvo;

/// <summary>What all actors do together.</summary>
public sealed partial class BattleGamePlayerController
{
    /// <summary>0 while the battle stands still.</summary>
    public void SetAllAvatarTimeScale(float timeScale)
    {
        foreach (var player in players) player.SetAvatarTimeScale(timeScale);
    }

    public void UpdateSkillEffectIcons()
    {
        foreach (var player in players) player.UpdateSkillEffectIcons();
    }

    public void OnDidOrderStart(Battle.OrderSequence orderSequence)
    {
        foreach (var player in players) player.ResetIntraOrderStates(orderSequence);
    }

    public void HideInvokeButtons()
    {
        foreach (var player in players) player.HideInvokeButton();
    }

    public void HideAdditionalAttackDisplay()
    {
        foreach (var player in players) player.OnDidAdditionalAttackCancel(toLeft: true, toRight: true, isPerformer: true);
    }

    public void HideRangeBlockBalloons()
    {
        foreach (var player in players) player.SetRangeBlockBalloonEnabled(false);
    }

    /// <summary>What works on somebody goes on showing.</summary>
    public void RemoveOverwriteColorForRangeView()
    {
        foreach (var player in players)
            if (!player.character.HasAbnormalEffect()) player.avatarController.SetOverwriteBlendNormalColor(null);
    }

    public void AppearImmediatelyAll()
    {
        foreach (var player in players) player.AppearImmediately();
        foreach (var player in players) player.LookClosestEnemy();
    }

    public void OnHighlight()
    {
        foreach (var player in players) player.OnHighlight();
    }

    public void OnUnhighlight()
    {
        foreach (var player in players) player.OnUnhighlight();
    }

    /// <summary>Nobody turns his back on all his enemies.</summary>
    public void TurnIfNoEnemySeen(bool xFlipped)
    {
        foreach (var player in players)
            if (!player.isKnockedOutInView) TurnIfNoEnemySeen(player, xFlipped);
    }

    void TurnIfNoEnemySeen(BattleGamePlayer actor, bool xFlipped)
    {
        var (higher, lower) = (false, false);
        foreach (var other in players)
        {
            if (other == actor || other.isKnockedOutInView || other.character.team.orderSequence == actor.character.team.orderSequence) continue;
            higher |= other.viewPosition.x >= actor.viewPosition.x;
            lower |= other.viewPosition.x <= actor.viewPosition.x;
        }
        if (higher == lower) return;
        if (higher != xFlipped) actor.avatarController.SetDirectionRight();
        else actor.avatarController.SetDirectionLeft();
    }
}
