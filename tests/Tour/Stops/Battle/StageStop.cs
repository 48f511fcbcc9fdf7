namespace Tour.Stops.Battle;

/// <summary>All that stands and moves on the board of a battle, driven by a script.</summary>
public sealed class StageStop : SampleStop
{
    public override string Name => "stage";

    public override void Run(Visitor visitor)
    {
        using var shared = new Stage();
        Cameras(visitor);
        Mirrored(visitor);
    }

    static void Cameras(Visitor visitor)
    {
        using var battle = new Rehearsal(visitor.Host, new RehearsalLogic());
        var camera = battle.stageScene.cameraController;
        visitor.Sheet("framing", 2, ["nearby", "one", "two", "all"], what =>
        {
            switch (what)
            {
                case "one": camera.Focus(battle[RehearsalLogic.Me].character); break;
                case "two": camera.Focus([battle[2].character, battle[5].character]); break;
                case "all": camera.Focus(battle.logic.GetActiveCharacters()); break;
            }
            visitor.Wait(1.5f);
        });
    }

    static void Mirrored(Visitor visitor)
    {
        using var battle = new Rehearsal(visitor.Host, new RehearsalLogic(stageId: 3, backgroundId: 101, isOnline: true, isMirrored: true));
        battle.stageScene.cameraController.Focus(battle.logic.GetActiveCharacters());
        visitor.Wait(1);
        visitor.Picture("arena");
    }
}
