/*
 * Draws the effects of a blow before a camera, all timed from struckAt. Announce sets that moment
 * in the future and names the bystanders to darken; Strike sets it to now, with the place and the
 * fighters. OnLateUpdate then works out the darkness, shows a due page and takes it down at its
 * next run, and redraws the lines. bystanders and drawn hold the avatars whose looks get changed,
 * so these must be given back before the lists are emptied.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// What a blow does to the picture of a camera: it gets dark around the two, lines rush towards them, and a heavy one is a drawn page for
/// an instant.
/// </summary>
public sealed class BlowView : Component
{
    const float Frame = SkillBlow.Frame;
    const float Distance = 2;
    const float DarkBefore = 8 * Frame, DarkUntil = 12 * Frame, LightAt = 20 * Frame;
    const float NewLinesEvery = 2.5f * Frame;
    const float PagesApart = 0.5f;
    const float Hole = 0.5f;

    [Layout] ScreenShape veil = null!;
    [Layout] ScreenShape lines = null!;
    [Layout] ScreenShape page = null!;
    [Layout] SpriteRenderer star = null!;

    readonly List<HalvoAvatarController> bystanders = [];
    readonly List<HalvoAvatarController> drawn = [];
    SkillBlow blow = SkillBlow.Light;
    Vector3 place;
    double struckAt = double.NegativeInfinity, pageAt = double.NegativeInfinity, linesAt;
    float darkness;
    bool isPageDue;

    Camera Eye => Object.Parent!.Get<Camera>()!;

    /// <summary>There is one for each camera.</summary>
    public static BlowView Of(Camera camera) => camera.Object.GetBelow<BlowView>() ?? SceneObject.Instantiate(Layouts.Get("Battle/Skills/BlowView")!, camera.Object).Get<BlowView>()!;

    /// <param name="seconds">Until it falls: it gets dark a moment before.</param>
    /// <param name="around">Whoever has nothing to do with it.</param>
    public void Announce(SkillBlow blow, float seconds, IEnumerable<HalvoAvatarController> around)
    {
        if (blow.darkness == 0) return;
        (this.blow, struckAt) = (blow, Time.Now + seconds);
        // Gives the former bystanders their colour back before the new ones take their place.
        Light();
        bystanders.AddRange(around);
    }

    public void Strike(SkillBlow blow, Vector3 place, params ReadOnlySpan<HalvoAvatarController> fighters)
    {
        if (blow.lines == 0) return;
        (this.blow, this.place, struckAt, linesAt) = (blow, place, Time.Now, double.NegativeInfinity);
        if (!blow.isPage || Time.Now - pageAt < PagesApart) return;
        (isPageDue, pageAt) = (true, Time.Now);
        drawn.AddRange(fighters);
    }

    protected override void OnCreate()
    {
        veil.Order = BattleStage.SortingOrder.UnderAvatarShadow + 1;
        lines.Order = BattleStage.SortingOrder.SpotLight;
        page.Color = HouseColours.Paper;
        veil.Enabled = lines.Enabled = page.Enabled = star.Enabled = false;
    }

    protected override void OnLateUpdate()
    {
        var since = (float)(Time.Now - struckAt);
        // Rises over the 8 frames before the blow, stays full until 12 frames after it and is gone
        // at 20. For a darkness of 0.66, 4 frames before gives 0.66 * (1 - 4 / 8) = 0.33, and 16
        // frames after gives 0.66 * (20 - 16) / 8 = 0.33 too.
        var wanted = since is < -DarkBefore or > LightAt ? 0 : blow.darkness * (since < 0 ? 1 + since / DarkBefore : Math.Clamp((LightAt - since) / (LightAt - DarkUntil), 0, 1));
        if (page.Enabled) TurnPage();
        if (wanted == 0 && darkness == 0 && !isPageDue && !lines.Enabled) return;
        FaceCamera(out var aspect);
        if (wanted != darkness) Darken(wanted, aspect);
        // The struck one feels it a frame later.
        if (isPageDue && since > 0) ShowPage(aspect);
        ShowLines(since, aspect);
    }

    protected override void OnDestroy() => Light();

    void FaceCamera(out float aspect)
    {
        var eye = Eye;
        aspect = eye.Aspect;
        // FieldOfView * PI / 360 is half the angle in radians, so this is half the picture's
        // height at Distance: 60 degrees give tan(30°) * 2 = 1.15. Scaled by it, a shape 2 high
        // fills the picture.
        var half = eye.Perspective ? MathF.Tan(eye.FieldOfView * MathF.PI / 360) * Distance : eye.HalfHeight;
        Placement.LocalPosition = new Vector3(0, 0, Distance);
        Placement.LocalScale = new Vector3(half, half, 1);
    }

    void Darken(float level, float aspect)
    {
        // The mesh is built only when the veil comes up, so TurnPage may pass an aspect of 0: a
        // veil that is up ignores it, and one that is down has a level of 0 and stays down.
        if (!veil.Enabled) veil.Cover(aspect);
        (darkness, veil.Enabled, veil.Color) = (level, level > 0, HouseColours.Ink with { A = level });
        foreach (var figure in bystanders)
            if (!figure.IsGone()) figure.avatar?.SetMaskColor(Color.Lerp(Color.White, HouseColours.Ink, figure.isPlayingSkill ? 0 : level));
        if (level == 0) bystanders.Clear();
    }

    void Light()
    {
        foreach (var figure in bystanders) figure.OrNull()?.avatar?.SetMaskColor(Color.White);
        bystanders.Clear();
    }

    /// <summary>Lies right behind the two. Whoever stands before it is not seen.</summary>
    void ShowPage(float aspect)
    {
        isPageDue = false;
        page.Cover(aspect);
        page.Enabled = star.Enabled = true;
        var order = int.MaxValue;
        foreach (var figure in drawn)
        {
            order = Math.Min(order, figure.sortingOrder);
            figure.avatar?.SetInk(true);
        }
        (page.Order, lines.Order, star.Order) = (order - 3, order - 2, order - 1);
        star.Placement.Position = place;
        star.Placement.LocalScale = Vector3.One / Placement.LocalScale;
        foreach (var figure in bystanders)
            if (!figure.IsGone() && !drawn.Contains(figure)) figure.avatar?.SetMaskColor(Color.Clear);
    }

    void TurnPage()
    {
        page.Enabled = star.Enabled = false;
        lines.Order = BattleStage.SortingOrder.SpotLight;
        foreach (var figure in drawn) figure.OrNull()?.avatar?.SetInk(false);
        drawn.Clear();
        // Gives the bystanders, whom ShowPage made clear, the tint of the present darkness again.
        Darken(darkness, 0);
    }

    void ShowLines(float since, float aspect)
    {
        lines.Enabled = since >= 0 && since < blow.lines;
        if (!lines.Enabled) return;
        lines.Color = page.Enabled ? HouseColours.Ink : HouseColours.Paper;
        if (Time.Now - linesAt < NewLinesEvery && !page.Enabled) return;
        linesAt = Time.Now;
        var (eye, size) = (Eye, Eye.TargetSize);
        var pixel = eye.WorldToScreen(place);
        // Pixels become -1 to 1 from edge to edge, with x stretched by the aspect: on 1920 by
        // 1080, x 1440 gives 0.5 * 1.78 = 0.89.
        lines.PointAt(new Vector2((pixel.X / size.X * 2 - 1) * aspect, pixel.Y / size.Y * 2 - 1), Hole, isColoured: !page.Enabled);
    }
}
