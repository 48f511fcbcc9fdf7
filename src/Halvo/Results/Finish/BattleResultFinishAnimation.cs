using System;
using System.Collections;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The end of a battle between players: the call, then the outcome between two ribbons under the faces of the own side.</summary>
public sealed class BattleResultFinishAnimation : BaseScript
{
    const float WordSpeed = 120, AwayX = 1100, TitleY = -123;

    static readonly string[] jingles = ["jingle_battle_win", "jingle_battle_lose", "jingle_battle_draw"];

    [Layout] Image call = null!;
    [Layout] UiRect stage = null!;
    [Layout] Image ground = null!;
    [Layout] Image rays = null!;
    [Layout] Image ink = null!;
    [Layout] Image title = null!;
    [Layout] Image emblemImage = null!;
    [Layout] SceneObject reasonRoot = null!;
    [Layout] Text reason = null!;

    /// <summary>White over everything, for a moment.</summary>
    [Layout] Image whiteout = null!;

    /// <summary>They cheer for a victory only.</summary>
    [Layout] Image crowd = null!;
    [Layout] SceneObject confetti = null!;

    /// <summary>Three knock-outs.</summary>
    [Layout] AfterEffectsAnimation perfect = null!;

    /// <summary>All of it fades in the end.</summary>
    [Layout] CanvasGroup group = null!;

    /// <summary>Left, right, and the largest in the middle, who comes last.</summary>
    [Layout] CharacterImage[] portraits = [];

    [Layout] PatternImage[] ribbons = [];

    /// <summary>They run along the ribbons, one half on each.</summary>
    [Layout] Image[] words = [];

    /// <summary>For a victory, a defeat and neither of them.</summary>
    [Layout] Sprite[] titleSprites = [];

    [Layout] Sprite[] wordSprites = [];

    float[] _places = [], _portraitPlaces = [];
    float _shift, _crowdY;

    /// <param name="colour">Of the own side.</param>
    /// <param name="why">What has decided, if that cannot be seen.</param>
    /// <param name="onSlidingStop">Everybody has arrived, and the board lies hidden behind them.</param>
    public IEnumerator CoPlay(Sprite? emblem, Battle.ResultType resultType, bool isPerfect, Color colour, IReadOnlyList<NpcData> npcs, string why, Action onSlidingStop)
    {
        var outcome = resultType switch { Battle.ResultType.Win => 0, Battle.ResultType.Lose => 1, _ => 2 };
        Setup(outcome, emblem, colour, npcs);
        (reason.Value, reasonRoot.Active) = (why, why != "");
        BaseScene.PlaySe("se_battle_finish");
        BaseScene.PlayBgm(jingles[outcome], loop: false);
        BaseScene.ReserveBgm("bgm_battle_result", loop: true);
        var show = new Sequence().Wait(0.8).Call(() => call.Object.Active = true).Append(call.Rect.ScaleTo(1, 0.35).Ease(Ease.OutBounce)).Wait(0.2).Call(() =>
        {
            call.Object.Active = false;
            stage.Object.Active = whiteout.Object.Active = true;
        }).Wait(0.1).Append(title.Rect.ScaleTo(1, 0.35).Ease(Ease.OutBounce)).Join(whiteout.FadeTo(0, 0.3)).Call(() => ink.Object.Active = outcome == 1).Wait(0.3);
        var arrival = show.End;
        foreach (var ribbon in ribbons) show.Insert(arrival, ribbon.Rect.ScaleTo(1, 0.3).Ease(Ease.InOutCubic));
        for (var i = 0; i < portraits.Length; i++) show.Insert(arrival, portraits[i].Rect.MoveXTo(_portraitPlaces[i], 0.3).Ease(Ease.OutCubic));
        show.Insert(arrival, title.Rect.MoveYTo(TitleY, 0.3).Ease(Ease.OutBounce)).Insert(arrival, emblemImage.Rect.ScaleTo(1, 0.3).Ease(Ease.OutBounce))
            .Insert(arrival, crowd.Rect.MoveYTo(_crowdY, 0.3).Ease(Ease.OutBack)).Call(onSlidingStop).Wait(0.6);
        if (isPerfect && outcome == 0)
            show.Call(() =>
            {
                perfect.Object.Active = true;
                perfect.Play();
            }).Wait(2);
        yield return show.Wait(2).Append(group.FadeTo(0, 0.2)).Wait(0.1).Ended;
        Object.Active = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _places = Array.ConvertAll(words, static word => word.Rect.X);
        _portraitPlaces = Array.ConvertAll(portraits, static portrait => portrait.Rect.X);
        _crowdY = crowd.Rect.Y;
    }

    protected override void OnUpdate()
    {
        if (!stage.Object.Active) return;
        var pitch = _places[1] - _places[0];
        _shift = (_shift + WordSpeed * Time.Delta) % (2 * pitch);
        for (var i = 0; i < words.Length; i++) words[i].Rect.X = _places[i] + _shift;
    }

    void Setup(int outcome, Sprite? emblem, Color colour, IReadOnlyList<NpcData> npcs)
    {
        var isLost = outcome == 1;
        group.Alpha = 1;
        call.Object.Active = stage.Object.Active = perfect.Object.Active = ink.Object.Active = false;
        call.SetNativeSize();
        call.Rect.LocalScale = new Vector3(2.5f);
        whiteout.Color = Color.White;
        (ground.Color, rays.Color) = isLost ? (Color.Parse("#1A1636"), Color.Parse("#28214C")) : (Color.Parse("#2A0E3A"), colour.WithAlpha(0.55f));
        rays.Object.Active = outcome != 2;
        ink.SetNativeSize();
        title.ReplaceSprite(titleSprites[outcome]);
        title.SetNativeSize();
        (title.Rect.LocalScale, title.Rect.Y) = (new Vector3(1.5f), 0);
        emblemImage.ReplaceSprite(emblem);
        emblemImage.Object.Active = emblem != null;
        emblemImage.Rect.LocalScale = Vector3.Zero;
        crowd.Object.Active = confetti.Active = outcome == 0;
        crowd.Rect.Y = _crowdY - 200;
        foreach (var ribbon in ribbons) (ribbon.Color, ribbon.Rect.LocalScale) = (colour, new Vector3(0, 1, 1));
        foreach (var word in words)
        {
            word.ReplaceSprite(wordSprites[outcome]);
            word.SetNativeSize();
        }
        for (var i = 0; i < portraits.Length; i++)
        {
            // The first of the side stands in the middle.
            var (portrait, npc) = (portraits[i], (i + 1) % portraits.Length);
            portrait.Object.Active = npc < npcs.Count;
            portrait.Rect.X = _portraitPlaces[i] + (i == 0 ? -AwayX : AwayX);
            if (npc < npcs.Count) portrait.Setup(npcs[npc]).OnCompleted(_ => portrait.SetFaceType(isLost ? Npc.FacialExpressionType.Sad : Npc.FacialExpressionType.Normal));
        }
    }
}
