using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Whoever explains something: a portrait that comes in, and a balloon on one of four sides.</summary>
public sealed class TutorialCharacter : Component, IUiComponent
{
    /// <summary>She leads through the first evening.</summary>
    public const int GuideNpcId = 9000;

    const float OutsideX = 2000;
    const double Seconds = 6 * Const.spf;

    /// <summary>Of the balloons at the side, which are as wide as their longest line.</summary>
    const float LetterWidth = 24.5f, BalloonEdges = 120, NarrowestBalloon = 400;

    /// <summary>How high the balloons at the side reach, with the name.</summary>
    const float BalloonTop = 172;

    [Layout] CharacterImage characterImage = null!;
    [Layout] ShowHideTween characterShowHide = null!;
    [Layout] CanvasGroup characterCanvasGroup = null!;
    [Layout] UiRect balloons = null!;
    [Layout] ShowHideTween serifSlideShowHide = null!;
    [Layout] SerifBalloon serifArrowLeft = null!;
    [Layout] SerifBalloon serifArrowRight = null!;
    [Layout] SerifBalloon serifArrowCenter = null!;
    [Layout] SerifBalloon serifArrowRightShort = null!;

    BalloonSide _side;

    public enum BalloonSide
    {
        Left = 0,
        Right = 1,
        Center = 2,
        RightShort = 3,
    }

    /// <summary>Lies behind the portrait and keeps touches away as long as it is on.</summary>
    [Layout] public CanvasGroup tutorialShield { get; private set; } = null!;

    SerifBalloon Balloon => _side switch
    {
        BalloonSide.Left => serifArrowLeft,
        BalloonSide.Right => serifArrowRight,
        BalloonSide.RightShort => serifArrowRightShort,
        _ => serifArrowCenter,
    };

    public void Setup()
    {
        tutorialShield.Object.Active = false;
        RaiseBalloon(0);
        foreach (var balloon in new[] { serifArrowLeft, serifArrowRight, serifArrowCenter, serifArrowRightShort })
        {
            balloon.HideImmediately();
            balloon.Object.Active = false;
        }
    }

    /// <summary>Stays when the lines have been said.</summary>
    public void ShowAndPlay(IReadOnlyList<NpcWordsMasterData> serifs, Action? onShown = null, Action? onPlayed = null, float alpha = 0,
        float? offsetX = null, float? offsetY = null, Vector2? scale = null, BalloonSide side = BalloonSide.Left)
    {
        if (!Begin(serifs, side, onShown, onPlayed)) return;
        characterImage.Rect.X = 0;
        characterShowHide.HideImmediately();
        Place(new(offsetX ?? 0, offsetY ?? 0), scale);
        Enter(serifs, alpha, onShown, () =>
        {
            tutorialShield.Object.Active = false;
            onPlayed?.Invoke();
        });
    }

    public void ShowAndPlayWithHide(IReadOnlyList<NpcWordsMasterData> serifs, Action? onShown = null, Action? onPlayed = null, float alpha = 0,
        Vector2? offset = null, Vector2? scale = null, BalloonSide side = BalloonSide.Left, bool hideFade = false)
    {
        if (!Begin(serifs, side, onShown, onPlayed)) return;
        var (place, size) = (characterImage.Rect.AnchoredPosition, characterImage.Rect.LocalScale);
        Place(offset, scale);
        Enter(serifs, alpha, onShown, () => Leave(hideFade, () =>
        {
            // Whoever speaks next finds the usual place.
            (characterImage.Rect.AnchoredPosition, characterImage.Rect.LocalScale) = (place, size);
            tutorialShield.Object.Active = false;
            onPlayed?.Invoke();
        }));
    }

    /// <summary>Further lines in the balloon that is shown.</summary>
    public void Play(IReadOnlyList<NpcWordsMasterData> serifs, Action? onPlayed)
    {
        FitBalloon(serifs);
        Say(serifs, () => Tweens.Delay(0, () =>
        {
            tutorialShield.Object.Active = false;
            onPlayed?.Invoke();
        }));
        Balloon.Play(characterImage);
        tutorialShield.Object.Active = true;
    }

    /// <summary>Out of the way of what he speaks about; the next time it is down again.</summary>
    public void RaiseBalloon(float height) => balloons.Y = height;

    /// <summary>Just above what he speaks about, if that lies where the words usually are.</summary>
    public void RaiseBalloon(UiRect subject)
    {
        var area = subject.Area;
        var (bottom, top) = (Height(area.Y), Height(area.Y + area.Height));
        RaiseBalloon(bottom < BalloonTop ? top : 0);

        float Height(float y) => Rect.ScreenToLocal(subject.LocalToScreen(new(0, y), Camera.Main), Camera.Main, out var place) ? place.Y - Rect.Area.Y : BalloonTop;
    }

    public void ClearSerif() => Balloon.SetSerif("", name: Balloon.GetCurrentName());

    public void SerifHideImmediately() => Balloon.HideImmediately();

    public void Hide(Action? onHided, bool hideFade = false) => Leave(hideFade, () => onHided?.Invoke());

    /// <summary>Whoever taps beside the balloon also wants to go on.</summary>
    [Layout] void OnClickBeside() => Balloon.OnClick();

    /// <summary>Whoever taps on behind the last line has heard it only once.</summary>
    void Say(IReadOnlyList<NpcWordsMasterData> serifs, Action onSaid)
    {
        var balloon = Balloon;
        balloon.SetSerif(serifs, () =>
        {
            balloon.ClearCallbacks();
            onSaid();
        }, onCompleteAllNeedClick: true);
    }

    bool Begin(IReadOnlyList<NpcWordsMasterData> serifs, BalloonSide side, Action? onShown, Action? onPlayed)
    {
        if (serifs.Count == 0)
        {
            Debug.LogError("チュートリアルの台詞が入ってません");
            onShown?.Invoke();
            onPlayed?.Invoke();
            return false;
        }
        Object.Active = true;
        if (side != _side)
        {
            Balloon.ClearCallbacks();
            Balloon.HideImmediately();
            _side = side;
        }
        tutorialShield.Alpha = 0;
        Balloon.HideImmediately();
        return true;
    }

    void Place(Vector2? offset, Vector2? scale)
    {
        if (offset is { } place) characterImage.Rect.AnchoredPosition = place;
        if (scale is { } size) characterImage.Rect.LocalScale = new(size, 1);
    }

    /// <summary>Whoever has a shop stands as he always does there. The guide turns to what she shows.</summary>
    void Turn(int npcId)
    {
        var size = characterImage.Rect.LocalScale;
        characterImage.Rect.LocalScale = size with { X = MathF.Abs(size.X) * (npcId == GuideNpcId && _side != BalloonSide.Right ? -1 : 1) };
    }

    void FitBalloon(IReadOnlyList<NpcWordsMasterData> serifs)
    {
        if (_side is not (BalloonSide.Left or BalloonSide.Right)) return;
        var letters = serifs.SelectMany(static serif => serif.words.Split('\n')).Select(static line => line.Length).DefaultIfEmpty().Max();
        Balloon.Rect.Width = Math.Max(NarrowestBalloon, BalloonEdges + letters * LetterWidth);
    }

    void Enter(IReadOnlyList<NpcWordsMasterData> serifs, float alpha, Action? onShown, Action onPlayed)
    {
        FitBalloon(serifs);
        Turn(serifs[0].npcId);
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var speaker = NpcData.Get(serifs[0].npcId);
        (speaker == null ? Operation.Completed : characterImage.Setup(speaker)).OnCompleted(_ =>
        {
            if (this.IsGone())
            {
                wait.Dispose();
                return;
            }
            Balloon.Object.Active = tutorialShield.Object.Active = true;
            Balloon.isOnAir = serifs[0].npcId == GuideNpcId;
            Say(serifs, onPlayed);
            var sequence = new Sequence().Append(ComeIn()).Join(serifSlideShowHide.Show());
            if (alpha > 0) sequence.Join(tutorialShield.FadeTo(alpha, 0.2));
            sequence.Append(Balloon.Show()).OnComplete(() =>
            {
                wait.Dispose();
                onShown?.Invoke();
                Balloon.Play(characterImage);
            }).OnEnd(wait.Dispose);
        });
    }

    Tween ComeIn()
    {
        if (_side is BalloonSide.Left or BalloonSide.Right)
        {
            characterCanvasGroup.Alpha = 1;
            if (_side == BalloonSide.Right) characterShowHide.Rect.X = OutsideX;
            return characterShowHide.Show();
        }
        characterShowHide.ShowImmediately();
        characterCanvasGroup.Alpha = 0;
        return characterCanvasGroup.FadeTo(1, Seconds);
    }

    void Leave(bool hideFade, Action onHidden)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var sequence = new Sequence().Append(serifSlideShowHide.Hide()).Join(Balloon.Hide());
        if (hideFade || _side == BalloonSide.Center) sequence.Join(characterCanvasGroup.FadeTo(0, Seconds));
        else if (_side == BalloonSide.Left) sequence.Join(characterShowHide.Hide());
        else if (_side == BalloonSide.Right) sequence.Join(characterShowHide.Rect.MoveXTo(OutsideX, Seconds));
        if (tutorialShield.Alpha > 0) sequence.Join(tutorialShield.FadeTo(0, 0.2));
        sequence.OnComplete(() =>
        {
            wait.Dispose();
            Balloon.Object.Active = Object.Active = false;
            RaiseBalloon(0);
            onHidden();
        }).OnEnd(wait.Dispose);
    }
}
