using System;
using System.Collections.Generic;
using System.Numerics;
using Ardun;
using Engine;
using Halvo.Models.Data;
using LipSyncType = Halvo.StoryAdvCmdCharaLipsync.LipSyncType;

namespace Halvo;

/// <summary>
/// A frame of the comic page: a window on a view that stands still, and somebody in front of it whose hair may leave the frame. Who
/// speaks grows over the others.
/// </summary>
public sealed partial class StoryAdvFrame : BaseScript, IUiComponent, ISceneObjectPoolItem
{
    /// <summary>The drawings are so much larger than the frame, both sides together.</summary>
    const float Room = 128;
    const float Largest = 1.2f, PageHalf = 568, Margin = 16, Dim = 0.5f;
    const double MoveSeconds = 0.2;

    /// <summary>In a low frame people stand so much lower.</summary>
    const float LowPortrait = -66;

    [Layout] UiRect root = null!;
    [Layout] CanvasGroup group = null!;
    [Layout] UiRect content = null!;
    [Layout] UiRect place = null!;
    [Layout] ImageMask placeWindow = null!;
    [Layout] Image placeView = null!;
    [Layout] Image placeBorder = null!;
    [Layout] Image border = null!;
    [Layout] Image borderTalking = null!;
    [Layout] Image borderFront = null!;
    [Layout] ImageMask window = null!;
    [Layout] ImageMask person = null!;
    [Layout] ImageMask shade = null!;
    [Layout] Image view = null!;
    [Layout] Image speedLines = null!;
    [Layout] CharacterImage portrait = null!;
    [Layout] CanvasGroup portraitGroup = null!;
    [Layout] CanvasGroup presence = null!;
    [Layout] Image overlay = null!;
    [Layout] StoryAdvEmoticon emoticon = null!;

    readonly PictureSlot slot = new();

    /// <summary>What moves it on this page, also what still waits for its turn.</summary>
    readonly List<Tween> movements = [];
    float scale = 1;
    Vector2 home;
    Npc.FacialExpressionType face;
    bool faceKeep;
    Material? material;

    public StoryAdvFrameData? data { get; private set; }

    public bool isTalking { get; private set; }

    bool IsLow => data!.place.height < 300;

    public LipSyncType shouldLipsync { get; set; }

    /// <summary>Unseen until it slides or fades in.</summary>
    /// <param name="signs">Lies above all frames: also who only listens shows what he thinks.</param>
    public Operation Show(StoryAdvFrameData data, Material? material, UiRect signs)
    {
        if (emoticon.Object.Parent != signs.Object) emoticon.Object.SetParent(signs.Object);
        (this.data, this.material, isTalking, shouldLipsync) = (data, material, false, LipSyncType.Sync);
        (face, faceKeep) = (Npc.FacialExpressionType.Normal, false);
        Dress();
        SetScale(1);
        root.AnchoredPosition = Vector2.Zero;
        group.Alpha = 0;
        presence.Alpha = 1;
        emoticon.HideImmediately();
        ShowView();
        if (data.npcId is { } id) return ShowPerson(id);
        portraitGroup.Alpha = 0;
        return Operation.Completed;
    }

    public Sequence SlideIn()
    {
        group.Alpha = 1;
        root.AnchoredPosition = Outside();
        return Own(new Sequence().Append(root.MoveTo(Vector2.Zero, MoveSeconds).Ease(Ease.OutCubic)));
    }

    public Sequence SlideOut() => Own(new Sequence().Append(root.MoveTo(Outside(), MoveSeconds).Ease(Ease.InCubic)));

    public Tween FadeTo(bool isVisible)
    {
        if (!isVisible) HideEmoticon();
        return Own(group.FadeTo(isVisible ? 1 : 0, MoveSeconds));
    }

    /// <param name="grows">Not when nobody else is on the page.</param>
    public Sequence Talk(bool talks, bool grows)
    {
        var steps = Own(new Sequence());
        if (isTalking == talks) return steps;
        steps.Call(() => Turn(talks));
        if (!talks || grows && data!.isShown) steps.Append(Tweens.To(() => scale, SetScale, talks ? Largest : 1, 2 * Const.spf));
        if (!talks || data!.isShown) steps.Join(overlay.FadeTo(talks ? 0 : Dim, 4 * Const.spf));
        return steps;
    }

    /// <summary>Of somebody whose mouth lies behind the speaker only a chin or some hair would be left: he leaves his frame to the view.</summary>
    /// <param name="speaker">Null when nobody stands before the others.</param>
    public Tween MakeRoom(StoryAdvFrame? speaker) => Own(presence.FadeTo(speaker != null && speaker != this && speaker.WillCover(home + new Vector2(0, IsLow ? LowPortrait : 0)) ? 0 : 1, 2 * Const.spf));

    public void OnWillObtain() => Object.Active = true;

    public void OnWillReturn()
    {
        // Whatever still moves it would move the next one.
        foreach (var movement in movements) movement.Kill();
        movements.Clear();
        emoticon.StopMoving();
        closingMouth?.Kill();
        emoticon.HideImmediately();
        slot.Dispose();
        data = null;
        Object.Active = false;
    }

    public void SetMaterial(Material? material)
    {
        this.material = view.Material = placeView.Material = material;
        emoticon.SetMaterial(material);
        if (portrait.isLoaded) portrait.material = material;
    }

    protected override void OnLateUpdate()
    {
        // The view stays where the screen is, however the frame moves.
        view.Rect.AnchoredPosition = (Rect.AnchoredPosition + root.AnchoredPosition) / -scale;
        view.Rect.LocalScale = new Vector3(1 / scale, 1 / scale, 1);
        emoticon.Follow(Rect.AnchoredPosition + root.AnchoredPosition, scale);
    }

    protected override void OnDestroy()
    {
        slot.Dispose();
        base.OnDestroy();
    }

    T Own<T>(T movement) where T : Tween
    {
        movements.RemoveAll(static old => old.IsOver);
        movements.Add(movement);
        return movement;
    }

    void Turn(bool talks)
    {
        isTalking = talks;
        if (talks) Object.MoveToFront();
        else Object.MoveToBack();
        borderTalking.Enabled = speedLines.Enabled = talks && data!.isShown;
        if (data!.npcId == null || !portrait.isLoaded) return;
        if (talks) portrait.eyeTweenType = CharacterImageBase.EyeTweenType.Tweening;
        else if (!faceKeep)
        {
            portrait.SetFaceType(Npc.FacialExpressionType.Normal);
            portrait.eyeTweenType = CharacterImageBase.EyeTweenType.WillStopAfterOpen;
        }
    }

    void Dress()
    {
        var size = new Vector2(data!.place.width, data.place.height);
        content.Size = size;
        foreach (var part in new[] { border.Rect, borderTalking.Rect, borderFront.Rect, placeBorder.Rect, placeWindow.Object.Rect, window.Object.Rect, person.Object.Rect, shade.Object.Rect }) part.Size = size + new Vector2(Room);
        border.Sprite = placeBorder.Sprite = Load("border");
        borderTalking.Sprite = Load("border_talking");
        borderFront.Sprite = Load("border_front");
        window.Sprite = placeWindow.Sprite = shade.Sprite = Load("window");
        person.Sprite = Load("person");
        borderTalking.Enabled = speedLines.Enabled = false;
        overlay.Color = Color.Black.WithAlpha(data.npcId == null ? 0 : Dim);
        overlay.Rect.Size = size + new Vector2(Room);

        Sprite? Load(string part) => Assets.Load<Sprite>($"Adventure/Frames/{data.art}_{part}");
    }

    void ShowView()
    {
        view.Sprite = placeView.Sprite = null;
        view.Plain = true;
        view.Color = data!.color;
        view.Material = placeView.Material = material;
        var shown = data;
        slot.Load(_ => StoryAdvPictures.Load(shown.backgroundName, view.Object), sprite =>
        {
            if (sprite == null || data != shown) return;
            view.Plain = false;
            view.Sprite = placeView.Sprite = sprite;
        });
    }

    Operation ShowPerson(int npcId)
    {
        var size = IsLow ? 0.56f : 0.74f;
        // Portraits look left.
        portrait.Rect.LocalScale = new Vector3(data!.looksLeft ? size : -size, size, 1);
        portrait.Rect.AnchoredPosition = new Vector2(data.looksLeft ? 40 : -40, IsLow ? LowPortrait : -6);
        portraitGroup.Alpha = data.isShown ? 1 : 0;
        return portrait.SetupByNpcId(npcId).OnCompleted(load =>
        {
            if (!load.Success || !portrait.isLoaded || this.IsGone()) return;
            portrait.eyeTweenType = CharacterImageBase.EyeTweenType.Stoped;
            portrait.material = material;
            // Whoever is loaded already still looks as on the page before.
            portrait.SetFaceType(face);
            SetSilhouette(data?.isSilhouette == true);
        });
    }

    bool WillCover(Vector2 point)
    {
        var away = point - PlaceAt(Largest);
        return data!.isShown && Math.Abs(away.X) * 2 < data.place.width * Largest && Math.Abs(away.Y) * 2 < data.place.height * Largest;
    }

    /// <summary>It grows towards the middle of the page and never over its margin.</summary>
    Vector2 PlaceAt(float scale)
    {
        var (x, y, half) = (data!.place.centerX, data.place.centerY, data.place.width * scale / 2);
        var push = Math.Max(Margin - PageHalf - (x - half), 0) + Math.Min(PageHalf - Margin - (x + half), 0);
        return new Vector2(x + push, y * (1 - (scale - 1) / (Largest - 1)));
    }

    void SetScale(float wanted)
    {
        if (data == null) return;
        scale = Math.Clamp(wanted, 1, Largest);
        Rect.AnchoredPosition = PlaceAt(scale);
        content.LocalScale = new Vector3(scale, scale, 1);
        if (scale == 1) home = Rect.AnchoredPosition;
        place.Object.Active = scale > 1;
        place.AnchoredPosition = home - Rect.AnchoredPosition;
        placeView.Rect.AnchoredPosition = -home;
    }

    Vector2 Outside() => data!.place.frameTween switch
    {
        Adventure.FrameTween.FromTopToBottom => new(0, 800),
        Adventure.FrameTween.FromLeftToRight => new(-1200, 0),
        Adventure.FrameTween.FromRightToLeft => new(1200, 0),
        Adventure.FrameTween.FromBottomToTop => new(0, -800),
        _ => throw new InvalidOperationException("Undefind Tween Type."),
    };
}
