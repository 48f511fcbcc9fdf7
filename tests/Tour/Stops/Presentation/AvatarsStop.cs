using System;
using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Presentation;

/// <summary>The heroes side by side, what they do frame by frame, and one who changes clothes on the run.</summary>
public sealed class AvatarsStop : SampleStop
{
    static readonly int[] Heroes = [Cast.Ren, Cast.Momo, Cast.Gou, Cast.Shizuku];

    public override string Name => "avatars";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        Cast.Open("adventure_background_mypage");
        var heroes = Heroes.Select((hero, i) => Cast.Add(visitor, Cast.Look(hero), -3.9f + i * 2.6f, -2.4f, 2.4f)).ToArray();
        visitor.Wait(0.5f);
        visitor.Picture("heroes");
        foreach (var hero in heroes) hero.Object.Destroy();

        Film(visitor, Cast.Ren, "punch_normal");
        Film(visitor, Cast.Momo, "emo03");
        Film(visitor, Cast.Gou, "kick_spin");
        Film(visitor, Cast.Shizuku, "emo04");
        ChangeClothes(visitor);
    }

    static void Film(Visitor visitor, int hero, string motion)
    {
        var figure = Cast.Add(visitor, Cast.Look(hero), -0.3f, -1.2f, 1.3f);
        var entry = figure.avatar!.PlayAnimationWithName(motion, loop: true)!;
        visitor.Host.Step(0);
        visitor.Strip(motion, 10, entry.Motion.Duration / 10, new Area(568 - 130, 320 - 140, 250, 300));
        figure.Object.Destroy();
    }

    /// <summary>The garments of all others of that size, one after the other.</summary>
    static void ChangeClothes(Visitor visitor)
    {
        var place = new SceneObject("Runner");
        place.Placement.LocalPosition = new(0, -1.2f, 0);
        place.Placement.LocalScale = new(1.3f, 1.3f, 1);
        var source = new SkeletonRendererSource();
        source.ApplyRenderingDataAsync(Cast.Look(Cast.Ren));
        var adding = source.AddRendererToObjectAsync(place);
        visitor.WaitUntil(() => adding.IsCompleted, "the runner");
        adding.Result.State!.Set("run", loop: true);
        var wardrobe = MasterData.battleitems.Where(gear => gear.avatarType == Character.AvatarType.Medium).ToLookup(gear => gear.categoryType, gear => gear.id);
        visitor.Sheet("clothes", 8, Enumerable.Range(0, 16), i =>
        {
            var change = source.ApplyRenderingDataAsync(new Outfit(AvatarMasterData.Get(1001), kind => wardrobe[kind].ElementAt(i % wardrobe[kind].Count())));
            visitor.WaitUntil(() => change.IsCompleted, "other clothes");
            visitor.Host.Step(0.045f);
        }, new Area(568 - 150, 320 - 140, 300, 290));
    }

    sealed record Outfit(AvatarMasterData? avatarMaster, Func<BattleItem.CategoryType, int> Choose) : IHalvoAvatarRenderingData
    {
        public int GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType categoryType) => Choose(categoryType);
    }
}
