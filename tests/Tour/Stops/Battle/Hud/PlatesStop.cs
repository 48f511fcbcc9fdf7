using System.Linq;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.Models.Data;
using static Tour.Stops.Battle.Hud.SampleLogic;

namespace Tour.Stops.Battle.Hud;

using Battle = Halvo.Models.Data.Battle;

/// <summary>What floats over fighters: plates of all sides in all states, then every emoticon.</summary>
public sealed class PlatesStop : SampleStop
{
    public override string Name => "hud-plates";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        new PlateCrowd(visitor).Run();
        visitor.Show("Battle/Plates");
        var manager = World.Find<BattleOverAvatarUiManager>()!;
        var logic = new SampleLogic(Battle.Type.Pve,
            Team("", Battle.OrderSequence.First, 1, Player(1, Cast.Ren, "レン太", 3, 2, 880, 1000, 200), Player(2, Cast.Momo, "もも缶", 2, 1, 742, 900), Player(3, Cast.Gou, "ゴウ番長", 1, 3, 96, 1240, isAi: true)),
            Foes(Foe(1, 901001, 5, 2, 410, 500), Foe(2, 901002, 6, 1, 30, 600), Foe(3, 910000303, 6, 3, 5210, 9000, isBoss: true)));
        var camera = BaseScene.instance!.camera2d;
        manager.Setup(camera, camera, new SampleMaster(logic));
        var people = logic.friendTeam!.GetCharacters().Concat(logic.enemyTeam!.GetCharacters()).ToList();
        var plates = people.Select((character, i) =>
        {
            var plate = manager.GetTopAvatarStatus(new Place(new Vector3(-4 + i % 3 * 4, -0.5f - i / 3 * 2.6f, 0)));
            plate.SetCharacter(character);
            return plate;
        }).ToList();
        Run(visitor, manager, 1);
        visitor.Picture("rest");

        foreach (var plate in plates) plate.Damage(150, isEndured: true);
        plates[0].SetRangeBlockBalloonEnabled(true);
        plates[1].SetAdditionalAttackDisplay(true, true);
        plates[1].BeginSkillStateEffect();
        Run(visitor, manager, 0.4f);
        visitor.Picture("damage");

        foreach (var plate in plates) plate.Hide();
        var types = EmoticonType.multiPlayerTypesForNonBattle.Concat([new EmoticonType(EmoticonType.InternalId.Burst), new EmoticonType(EmoticonType.InternalId.NavigationReaction), new EmoticonType(EmoticonType.InternalId.Finish), new EmoticonType(EmoticonType.InternalId.EndOrder)]).ToList();
        for (var i = 0; i < types.Count; i++) manager.PlayEmoticon(new Place(new Vector3(-5.3f + i % 4 * 2.8f, 1.9f - i / 4 * 2f, 0), i / 4 == 1), types[i]);
        Run(visitor, manager, 1);
        visitor.Picture("emoticons");
        for (var i = 0; i < 3; i++) manager.PlaySkillReady(new Place(new Vector3(-4 + i * 4, -2.2f, 0)), MasterData.skills.First(skill => skill.rarity == 3 + i), i == 1);
        visitor.WaitUntil(() => World.FindAll<BattleSkillReadyAnimation>().Count(banner => banner.Object.Find("root") is { Active: true }) == 3, "the pictures of the skills");
        Run(visitor, manager, 0.34f);
    }

    static void Run(Visitor visitor, BattleOverAvatarUiManager manager, float seconds)
    {
        for (var left = seconds; left > 0; left -= Const.spf)
        {
            manager.UpdatePerFrame(Const.spf);
            visitor.Host.Step();
        }
    }
}
