using System.Numerics;
using Engine;
using Halvo;
using Halvo.Desktop;
using Halvo.Models.Data;
using Stage = Tour.Stage;

namespace Bench;

/// <summary>Twenty dressed figures that show their feelings: the same again and again, then with idling between them, then drawn as well.</summary>
public sealed class AvatarBench : IBench
{
    const int Count = 20;

    static readonly int[] heroes = [11001, 23001, 32001, 42001];
    static readonly string[] feelings = ["emoticon_greeting", "emoticon_happy", "emoticon_discouragement", "emoticon_gust"];

    public string Name => "avatars";

    public void Run(Table table)
    {
        using (var host = new EngineHost(new HostOptions { Content = Folders.Content, Graphics = false }))
        {
            var figures = Fill(host, out var stage);
            table.Measure($"{Count} figures moving", () => host.Step(1 / 30f), runs: 600);
            for (var i = 0; i < Count; i++) figures[i].PlayEmoticon(new EmoticonType(EmoticonType.Category.MultiPlayer, i % 8 + 1));
            table.Measure("with other motions in turn", () => host.Step(1 / 30f), runs: 600);
            stage.Dispose();
        }
        using var shown = new EngineHost(new HostOptions { Content = Folders.Content, Window = true, Title = "bench" });
        Fill(shown, out var other);
        table.Measure($"{Count} figures drawn", shown);
        other.Dispose();
    }

    static HalvoAvatarController[] Fill(EngineHost host, out Stage stage)
    {
        Stage.OpenLayouts();
        stage = new Stage();
        var eye = new SceneObject("Eye").Add<Camera>();
        eye.Placement.LocalPosition = new Vector3(0, 0, -10);
        var figures = new HalvoAvatarController[Count];
        for (var i = 0; i < Count; i++)
        {
            var hero = heroes[i % heroes.Length];
            var made = HalvoAvatarController.CreateAsync(new CharacterAvatarData(i, 1, hero, 1, null, null));
            host.StepUntil(() => made.IsCompleted, 30);
            var figure = figures[i] = made.Result;
            figure.Object.Placement.LocalPosition = new Vector3(i % 7 * 1.5f - 4.5f, i / 7 * 2 - 2.8f, 0);
            figure.avatar!.PlayAnimationWithKey(feelings[i % feelings.Length], loop: true);
        }
        // The root looks at the network once a second: that is not measured here.
        BaseScene.instance!.Enabled = false;
        return figures;
    }
}
