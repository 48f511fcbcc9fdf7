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
    const float WordSpeed = 120, AwayX = 1700;

    static readonly string[] jingles = ["jingle_battle_win", "jingle_battle_lose", "jingle_battle_draw"];

    [Layout] Image call = null!;
    [Layout] UiRect stage = null!;
    [Layout] Image ground = null!;
    [Layout] Image rays = null!;
    [Layout] Image ink = null!;
    [Layout] Image title = null!;
    [Layout] Image emblemImage = null!;
    [Layout] SceneObject perfect = null!;

    /// <summary>Left, right, and the largest in the middle, who comes last.</summary>
    [Layout] CharacterImage[] portraits = [];

    [Layout] Image[] ribbons = [];

    /// <summary>They run along the ribbons, one half on each.</summary>
    [Layout] Image[] words = [];

    /// <summary>For a victory, a defeat and neither of them.</summary>
    [Layout] Sprite[] titleSprites = [];

    [Layout] Sprite[] wordSprites = [];

    float[] _places = [];
    float _shift;

    /// <param name="colour">Of the own side.</param>
    public IEnumerator CoPlay(Sprite? emblem, Battle.ResultType resultType, bool isPerfect, Color colour, IReadOnlyList<NpcData> npcs)
    {
        var outcome = resultType switch { Battle.ResultType.Win => 0, Battle.ResultType.Lose => 1, _ => 2 };
        Setup(outcome, emblem, isPerfect, colour, npcs);
        BaseScene.PlayBgm(jingles[outcome], loop: false);
        call.Object.Active = true;
        call.Rect.LocalScale = new Vector3(2.4f);
        yield return new Sequence().Append(call.Rect.ScaleTo(1, 0.18).Ease(Ease.InQuad)).Wait(0.7).Append(call.Rect.ScaleTo(0, 0.12).Ease(Ease.InBack)).Ended;
        call.Object.Active = false;
        stage.Object.Active = true;
        var show = new Sequence();
        foreach (var ribbon in ribbons) show.Insert(0, ribbon.Rect.ScaleTo(1, 0.3).Ease(Ease.InOutCubic));
        for (var i = 0; i < portraits.Length; i++)
        {
            var (rect, place) = (portraits[i].Rect, portraits[i].Rect.X);
            rect.X = place + (i == 0 ? -900 : 900);
            show.Insert(i * 0.12, rect.MoveXTo(place, 0.25).Ease(Ease.OutCubic));
        }
        show.Insert(0.3, title.Rect.ScaleTo(1, 0.2).Ease(Ease.InQuad)).Append(emblemImage.Rect.ScaleTo(1, 0.15).Ease(Ease.OutBack));
        yield return show.Wait(2.2).Append(stage.MoveXTo(-AwayX, 0.3).Ease(Ease.InQuad)).Ended;
        Object.Active = false;
        BaseScene.PlayBgm("bgm_battle_result", loop: true);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _places = Array.ConvertAll(words, static word => word.Rect.X);
    }

    protected override void OnUpdate()
    {
        if (!stage.Object.Active) return;
        var pitch = _places[1] - _places[0];
        _shift = (_shift + WordSpeed * Time.Delta) % (2 * pitch);
        for (var i = 0; i < words.Length; i++) words[i].Rect.X = _places[i] + _shift;
    }

    void Setup(int outcome, Sprite? emblem, bool isPerfect, Color colour, IReadOnlyList<NpcData> npcs)
    {
        var isLost = outcome == 1;
        stage.Object.Active = false;
        stage.X = 0;
        (ground.Color, rays.Color) = isLost ? (Color.Parse("#1A1636"), Color.Parse("#28214C")) : (Color.Parse("#2A0E3A"), colour.WithAlpha(0.55f));
        rays.Object.Active = outcome != 2;
        ink.Object.Active = isLost;
        ink.SetNativeSize();
        call.SetNativeSize();
        title.ReplaceSprite(titleSprites[outcome]);
        title.SetNativeSize();
        title.Rect.LocalScale = new Vector3(2.2f);
        emblemImage.ReplaceSprite(emblem);
        emblemImage.Object.Active = emblem != null;
        emblemImage.Rect.LocalScale = Vector3.Zero;
        perfect.Active = isPerfect && outcome == 0;
        foreach (var ribbon in ribbons) (ribbon.Color, ribbon.Rect.LocalScale) = (colour, new Vector3(0, 1, 1));
        foreach (var word in words)
        {
            word.ReplaceSprite(wordSprites[outcome]);
            word.SetNativeSize();
        }
        for (var i = 0; i < portraits.Length; i++)
        {
            // The first of the side stands in the middle.
            var npc = (i + 1) % portraits.Length;
            portraits[i].Object.Active = npc < npcs.Count;
            if (npc < npcs.Count) portraits[i].Setup(npcs[npc]);
        }
    }
}
