using System.Linq;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Battle.Hud;
using static Halvo.Models.Data.BattleCharacter.SkillEffectType;
using static Tour.Stops.Battle.Hud.SampleLogic;

namespace Tour.Stops.Battle;

using Battle = Halvo.Models.Data.Battle;

/// <summary>In a fight: what works on everybody, then what happens to them, with their plates, icons and numbers.</summary>
public sealed class StatusFightStop : SampleStop
{
    static readonly (long Who, BattleCharacter.SkillEffectType[] Effects)[] states =
    [
        (1, [PowerBuff, CriticalRateBuff, Counter]), (2, [DamageOverTime, PowerDebuff]), (3, [MoveForbidden, DamageReductionBuff]),
        (101, [HealOverTime]), (103, [Burn, DefenseDebuff, SealedSkill]),
    ];

    public override string Name => "status-fight";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var battle = new SampleBattle(visitor.Host, new SampleLogic(Battle.Type.Pve, HudStop.Friends(),
            Foes(Foe(1, 901001, 7, 3, 410, 500), Foe(2, 901002, 5, 1, 500, 600), Foe(3, 910000303, 6, 2, 5210, 9000, isBoss: true))));
        var players = battle.Master.playerController.players.ToList();
        BattleGamePlayer Find(long id) => players.First(player => player.character.id == id);

        foreach (var (who, effects) in states)
        {
            Find(who).character.skillEffects.AddRange(effects.Select(BattleCharacterSkillEffectData.Create));
            Find(who).UpdateSkillEffectIcons();
        }
        Find(1).ShowBurstFire();
        Find(2).OnDidTakeDamage(621, false, false, null);
        Find(103).StartBossDisk();
        Find(103).ShowFire(BattleAvatarFire.Type.Buchikire);
        battle.Run(2.2f);
        visitor.Picture("states");

        var hit = new BattleAdditionNumberIdetifier(9, 103);
        Find(103).OnDidTakeDamage(hit, 486, false, true, 1, null);
        Find(1).Heal(120, HealOverTime);
        Find(2).GotBarrier(300);
        Find(3).OnDidInvokeApAbsorb(2, isIncrease: true);
        Find(101).OnDidTakeDamage(64, false, false, DamageOverTime);
        Find(102).OnDidInvokeSkillEffects([DefenseDebuff], [PowerBuff]);
        Find(102).OnDidAdditionalAttackReady(true, false, false);
        battle.Run(0.6f);
        visitor.Picture("blows");
        visitor.WaitUntil(() =>
        {
            battle.UpdatePerFrame(Const.spf);
            return !players.Exists(player => player.IsPlayingFyingObject());
        }, "all numbers have flown", 6);

        Find(102).OnWillKnockOut();
        Find(102).KnockOut();
        battle.Run(0.3f);
        if (Find(102).Validate() && battle.Logic.enemyTeam!.GetActiveCharacters().Count() == 2) return;
        throw new TourException("who is down is still there");
    }
}
