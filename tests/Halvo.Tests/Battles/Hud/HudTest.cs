using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Halvo.Tests.Widgets;
using Server.Tests;
using Tour;
using Tour.Stops.Battle.Hud;
using static Tour.Stops.Battle.Hud.SampleLogic;

namespace Halvo.Tests.Battles;

/// <summary>Parts of the head-up display around a battle that stands still.</summary>
public abstract class HudTest : WidgetTest
{
    const int Thug = 901001, Boss = 910000303;

    static readonly ClientDataJsonResponse Document = ShippedContent.ReadMaster();

    protected HudTest()
    {
        Document.SetGlobalValues();
        Document.SetGameDb();
        // Without pictures a composition is a clock of a second.
        LayoutReader.Builders["composition"] = static (place, _) => CompositionBuilder.Build((AfterEffectsAnimation)place.Component!, Composition.Parse("bare", "cut on 0+30"));
        Camera = new SceneObject("Camera3d").Add<Camera>();
        (Camera.Perspective, Camera.FieldOfView) = (true, 28);
        Logic = new SampleLogic(Battle.Type.Pve,
            Team("", Battle.OrderSequence.First, 1, Player(1, Cast.Ren, "レン", 2, 2, 900, 1000), Player(2, Cast.Momo, "モモ", 2, 1, 800, 1000), Player(3, Cast.Gou, "ゴウ", 1, 3, 800, 1000)),
            Foes(Foe(1, Thug, 5, 2, 400, 500), Foe(2, Thug, 6, 1, 300, 600), Foe(3, Boss, 6, 3, 5000, 9000, isBoss: true)));
    }

    private protected SampleLogic Logic { get; }

    /// <summary>Of the stage.</summary>
    protected Camera Camera { get; }

    private protected BattleCoreCharacter[] Friends => [.. Logic.friendTeam!.GetCharacters()];

    private protected BattleCoreCharacter[] Enemies => [.. Logic.enemyTeam!.GetCharacters()];

    /// <summary>Steps one part as the battle does.</summary>
    private protected void Run(IPerFrameUpdatable part, float seconds)
    {
        for (var left = seconds; left > Const.spf / 2; left -= Const.spf)
        {
            part.UpdatePerFrame(Const.spf);
            Host.Step(Const.spf);
        }
    }
}
