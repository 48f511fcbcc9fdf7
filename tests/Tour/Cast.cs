using System.Numerics;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour;

/// <summary>Figures of the game on a street of their own.</summary>
public static partial class Cast
{
    /// <summary>A camera, and a ground.</summary>
    /// <param name="height">How many units the camera sees.</param>
    public static Camera Open(string ground = "", float height = 6.4f)
    {
        var eye = new SceneObject("Eye").Add<Camera>();
        eye.Placement.LocalPosition = new Vector3(0, 0, -10);
        eye.HalfHeight = height / 2;
        eye.ClearColor = Color.Parse("#574A86");
        if (ground == "") return eye;
        var street = new SceneObject("Ground").Add<SpriteRenderer>();
        (street.Order, street.Sprite) = (-10, Stage.Picture("adventure_background__town", ground));
        return eye;
    }

    /// <param name="x">Of the feet, from the middle of the picture in units.</param>
    public static HalvoAvatarController Add(Visitor visitor, IHalvoAvatarRenderingData look, float x, float y, float scale)
    {
        var made = HalvoAvatarController.CreateAsync(look);
        visitor.WaitUntil(() => made.IsCompleted, "the figure");
        var figure = made.Result;
        figure.Object.Placement.LocalPosition = new Vector3(x, y, 0);
        figure.Object.Placement.LocalScale = new Vector3(scale, scale, 1);
        figure.SetDirectionRight();
        return figure;
    }

    /// <summary>A character in the clothes of its first day.</summary>
    public static CharacterAvatarData Look(int character) => new(character, 1, character, 1, null, null);
}
