using System.Collections.Generic;
using System.Linq;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Whom a skill can be used on, and whom it hits.</summary>
public sealed partial class BattleRangeViewController
{
    /// <summary>The chosen card cannot be used yet.</summary>
    public void ShowSkillPreview(IntVector2 performerPosition, Battle.OrderSequence performerOrderSequence, SkillData? skill, BattleLogic logic)
    {
        Players.HideAdditionalAttackDisplay();
        Players.HideRangeBlockBalloons();
        SetMode(Mode.SkillPreview, false);
        _currentSkill = skill ?? _currentSkill;
        View.Clear(null, null, fadeOut: true);
        View.AddTargetableTiles(performerPosition, _currentSkill!);
        if (_currentSkill!.isSelfTargeting) View.PreviewSelfTargetingSkillEffect(performerPosition, _currentSkill);
        foreach (var blocking in _currentSkill.EnumerateRangeBlockingCharacters(performerPosition.x, performerPosition.y, performerOrderSequence, logic))
            Players.Find(blocking.id)?.SetRangeBlockBalloonEnabled(true);
    }

    /// <param name="target">If null, the one of whom a lesson speaks, else the best one.</param>
    public void ShowSkillAction(IBattleCharacterState performer, IBattleCharacterState? target, SkillData? skill, BattleLogic logic, BattleCameraController? camera)
    {
        Players.HideAdditionalAttackDisplay();
        SetMode(Mode.SkillAction, false);
        _currentSkill = skill ?? _currentSkill;
        var invokables = _currentSkill!.EnumerateInvokableTargets(logic, performer).ToList();
        target ??= invokables.Find(static one => one.id == BattleTutorialManager.shownTarget?.id) ?? RecommendSkillTarget(_currentSkill, invokables.Select(one => logic.FindCharacter(one.id)).OfType<BattleCoreCharacter>());
        if (target == null) return;
        View.Clear(null, null, fadeOut: true);
        View.ShowSkillTargetable(performer.position, _currentSkill, invokables);
        ShowSkillEffect(performer, _currentSkill.isSelfTargeting ? performer : target, invokables, logic);
        KeepTurn(camera);
    }

    /// <summary>The player aims at another one.</summary>
    public void ShowSkillEffect(IBattleCharacterState myCharacterView, IBattleCharacterState target, IEnumerable<IBattleCharacterState>? invokables, BattleLogic logic)
    {
        if (_currentSkill is not { } skill) return;
        currentTarget = target;
        View.ShowSkillEffect(myCharacterView.position, target, skill);
        var reachable = (invokables ?? skill.EnumerateInvokableTargets(logic, myCharacterView)).ToList();
        var inArea = skill.EnumerateCharactersInEffectArea(logic, myCharacterView, target.position.x, target.position.y).ToList();
        SetTargetMarks(target, reachable, inArea, skill);
        SetAdditionalAttackIndicator(inArea, myCharacterView);
        foreach (var character in logic.GetActiveCharacters())
        {
            if (Players.Find(character.id) is not { } player) continue;
            if (reachable.Exists(one => one.id == character.id) || inArea.Exists(one => one.id == character.id)) player.SetTargetColorForRangeView();
            else player.Darken();
        }
        _gameMaster.stageScene.filter.EnableBlack(BattleStageFilter.DrawOrder.UnderRangeView, 0.5f);
    }

    /// <summary>Who lacks most hit points, or for other skills who has the fewest.</summary>
    public static BattleCoreCharacter? RecommendSkillTarget(SkillData skill, IEnumerable<BattleCoreCharacter> invokableTargets) =>
        skill.effectTypes.FirstOrDefault() == Skill.EffectType.HealHp
            ? invokableTargets.MaxBy(character => character.maxHp - character.hp)
            : invokableTargets.MinBy(character => character.hp);

    void UpdateSkillAction(IBattleCharacterState me, BattleLogic logic)
    {
        var card = logic.myCharacter!.FindBattleCharacterSkillData(_currentSkill!.id);
        if (card != null && currentTarget != null && card.IsInvokableTo(logic, me, currentTarget)) ShowSkillAction(me, currentTarget, null, logic, null);
        else if (card != null && card.IsInvokable(logic, me)) ShowSkillAction(me, null, null, logic, null);
        else
        {
            ShowSkillPreview(me.position, me.orderSequence, null, logic);
            Players.HideInvokeButtons();
        }
    }

    void SetTargetMarks(IBattleCharacterState selectedCharacter, List<IBattleCharacterState> invokables, List<IBattleCharacterState> charactersInEffectArea, SkillData skill)
    {
        var label = skill.effectTypes.FirstOrDefault() is Skill.EffectType.Attack or Skill.EffectType.Debuff or Skill.EffectType.ForbidMove
            or Skill.EffectType.StopMove or Skill.EffectType.SwapPosition or Skill.EffectType.DamageOverTime ? BattleInvokeButton.Label.Attack : BattleInvokeButton.Label.Support;
        var isAround = skill.isSelfTargeting && skill.hasEffectArea;
        var me = _gameMaster.logic.myCharacter!;
        var marked = isAround ? charactersInEffectArea.FindAll(one => one.id != me.id || skill.IsTargetable(me, me)) : invokables;
        foreach (var player in Players.players)
            if (marked.Exists(one => one.id == player.character.id)) player.ShowInvokeButton(withGo: isAround || player.character.id == selectedCharacter.id, label);
            else player.HideInvokeButton();
    }
}
