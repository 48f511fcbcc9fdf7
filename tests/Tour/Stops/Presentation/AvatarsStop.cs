using System.Linq;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Presentation;

/// <summary>The heroes side by side, then what they do, frame by frame.</summary>
public sealed class AvatarsStop : SampleStop
{
    static readonly int[] Heroes = [11001, 32001, 23001, 42001];

    public override string Name => "avatars";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        Open();
        var cast = Heroes.Select((hero, i) => Add(visitor, hero, new Vector3(-3.9f + i * 2.6f, -2.4f, 0), 2.4f)).ToArray();
        visitor.Wait(0.5f);
        visitor.Picture("cast");
        foreach (var controller in cast) controller.Object.Destroy();

        var motions = new[] { "punch_normal", "emo03", "kick_spin", "run" };
        for (var i = 0; i < Heroes.Length; i++)
        {
            var figure = Add(visitor, Heroes[i], new Vector3(-0.3f, -1.2f, 0), 1.3f);
            figure.avatar!.PlayAnimationWithName(motions[i], loop: true);
            visitor.Strip(motions[i], 10, 1 / 15f, new Area(568 - 180, 320 - 150, 330, 300));
            figure.Object.Destroy();
        }
    }

    static void Open()
    {
        var eye = new SceneObject("Eye").Add<Camera>();
        eye.Placement.LocalPosition = new Vector3(0, 0, -10);
        eye.ClearColor = Color.Parse("#4A3565");
        var ground = new SceneObject("Ground").Add<SpriteRenderer>();
        ground.Order = -10;
        ground.Sprite = Stage.Picture("adventure_background__town", "adventure_background_mypage");
    }

    static HalvoAvatarController Add(Visitor visitor, int character, Vector3 place, float scale)
    {
        var made = HalvoAvatarController.CreateAsync(new CharacterAvatarData(character, 1, character, 1, null, null));
        visitor.WaitUntil(() => made.IsCompleted, "the figure");
        var figure = made.Result;
        figure.Object.Placement.LocalPosition = place;
        figure.Object.Placement.LocalScale = new Vector3(scale, scale, 1);
        figure.SetDirectionRight();
        return figure;
    }
}
