using System.Collections;
using Engine;

namespace Tour.Stops.Engine;

/// <summary>A camera far away films two fighters into a texture, which shows in several places; four moments of it are kept.</summary>
public sealed class PhotoPage : Component
{
    const int Side = 440, Shots = 4, ShotWidth = 160, ShotHeight = 112;

    [Layout] readonly Camera eye = null!;
    [Layout] readonly Fighter model = null!;
    [Layout] readonly RawImage screen = null!;
    [Layout] readonly RawImage strip = null!;
    [Layout] readonly RawImage gray = null!;
    [Layout] readonly RawImage sepia = null!;

    readonly RenderTexture film = new(Side, Side, "film");
    readonly RenderTexture shots = new(ShotWidth, 460, "shots");

    /// <summary>How many pictures are taken.</summary>
    public int Taken { get; private set; }

    protected override void OnCreate()
    {
        eye.Target = film;
        screen.Texture = gray.Texture = sepia.Texture = film;
        strip.Texture = shots;
    }

    protected override void OnStart() => StartRoutine(TakePictures());

    IEnumerator TakePictures()
    {
        string[] grounds = ["#1E7BE0", "#FFC21A", "#0E9F7A", "#7A45E0"];
        while (Taken < Shots)
        {
            yield return new WaitSeconds(0.16f);
            yield return WaitFrameEnd.Instance;
            var place = new Area(0, Taken * (ShotHeight + 4), ShotWidth, ShotHeight);
            var ground = new Material("UI/Default") { Color = Color.Parse(grounds[Taken]) };
            shots.Draw(Texture.White, place, material: ground);
            shots.Draw(film, place, new Area(0.05f, 0.25f, 0.95f, 0.66f));
            Taken++;
        }
        model.State!.Set("idle_breathe", loop: true);
    }
}
