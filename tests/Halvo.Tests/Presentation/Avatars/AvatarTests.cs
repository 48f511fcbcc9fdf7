/*
 * Runs avatar figures through dressing, motions, distance switches and release against a small set
 * of bundles. Fill packs a text skeleton and three pictures, Look says which clothes and body type
 * a figure asks for, and Show creates a controller and waits until its loading is complete. The
 * tests then look at the skeleton itself: Shown gives the picture region in a slot, PictureOf the
 * texture behind the chest. Loading and destruction take frames, so the tests wait on IsCompleted
 * or step frames before they read a result that depends on them.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Ardun;
using Engine;
using Halvo.Models.Data;
using Halvo.Tests.Assets;
using Xunit;

namespace Halvo.Tests.Presentation;

/// <summary>Small figures of a head and a chest, with bundles that the real server sends.</summary>
public sealed class AvatarTests : BundleTest
{
    /// <summary>
    /// The tests lean on these numbers: wave lasts 0.5 and sends effect_smoke at 0.1, so the smoke
    /// must be heard before the motion ends. There is no bone "tail" and no motion "juggle", which
    /// makes those names the missing ones.
    /// </summary>
    const string Skeleton = """
        bone root
        bone chest root y=50
        slot chest chest chest_paint
        slot head root head_calm
        picture chest chest_paint size=30,40
        picture head head_calm size=20,20
        motion idle 1
        turn chest 0:0 1:90
        motion wave 0.5
        turn chest 0:0 0.5:-90
        event 0.1 effect_smoke
        motion run 0.4
        move chest 0:0,50 0.4:10,50
        """;

    protected override void Fill()
    {
        // Only the medium body gets a skeleton, so looks of type Girl or Large cannot be built
        // here.
        Bundles.AddFile("avatar_motion_medium", "skeleton.skel", PackKind.Skeleton, SkeletonWriter.Write(SkeletonText.Parse("medium", Skeleton, "test")));
        Bundles.Add("avatar_prime_ren", 8, "head_calm.png");
        // Tops 1 and 2 have a chest picture; any other number, such as 3 or 99, names clothes
        // without one. The head comes from a separate bundle and does not depend on the tops.
        Bundles.Add("avatar_item_medium__wardrobe", 8, "medium_tops_1/chest_paint.png", "medium_tops_2/chest_paint.png");
    }

    sealed record Look(int Tops, Character.AvatarType Type = Character.AvatarType.Medium) : IHalvoAvatarRenderingData
    {
        /// <summary>
        /// Each Look makes its own master data, so two looks with the same arguments still hold
        /// different master objects.
        /// </summary>
        public AvatarMasterData avatarMaster { get; } = new()
        {
            id = (int)Type, avatarType = Type, avatarFileName = "ren", avatarRunMotionName = "run", avatarIdleMotionNames = ["idle"], avatarReadyMotionNames = ["wave"],
        };

        public int GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType categoryType) => categoryType == BattleItem.CategoryType.Tops ? Tops : 0;
    }

    HalvoAvatarController Show(Look look)
    {
        var made = HalvoAvatarController.CreateAsync(look);
        Wait(() => made.IsCompleted);
        return made.Result;
    }

    /// <summary>
    /// Null means that the slot exists but shows no picture. A slot name that the skeleton lacks
    /// throws instead, because the result of FindSlot is used unchecked.
    /// </summary>
    static AtlasRegion? Shown(SkeletonAnimation figure, string slot) => (figure.Skeleton!.FindSlot(slot)!.Attachment as PictureAttachment)?.Region;

    /// <summary>
    /// Needs a figure with a chest picture; with tops 3 or 99 there is no region to read and this
    /// throws.
    /// </summary>
    static Texture? PictureOf(HalvoAvatarController figure) => Shown(figure.avatar!.skeletonAnimation!, "chest")!.Page.Material.MainTexture;

    [Fact]
    public void Clothes_are_changed_in_the_middle_of_a_motion()
    {
        using var source = new SkeletonRendererSource();
        source.ApplyRenderingDataAsync(new Look(1));
        var adding = source.AddRendererToObjectAsync(new SceneObject("Figure"));
        Wait(() => adding.IsCompleted);
        // The entry is kept so that the end of the test can prove that changing clothes neither
        // restarted nor replaced the motion.
        var running = adding.Result.State!.Set("run", loop: true)!;
        Frames(2);
        var before = Shown(adding.Result, "chest")!;
        Operation? change = null;
        // Tops 3 has no picture, so the chest must become empty while the change still succeeds
        // and the head stays. Tops 1 then has to fill the empty slot again.
        foreach (var (tops, isSeen) in new[] { (2, true), (3, false), (1, true) })
        {
            change = source.ApplyRenderingDataAsync(new Look(tops));
            Wait(() => change.IsCompleted);
            Assert.True(change.Success);
            Assert.Equal(isSeen, Shown(adding.Result, "chest") != null);
            Assert.NotNull(Shown(adding.Result, "head"));
        }
        // The same tops are worn as at the start, yet the region is a new object, so the clothes
        // really were put on again.
        Assert.NotSame(before, Shown(adding.Result, "chest"));
        Assert.Same(running, adding.Result.State.Current);
        Assert.False(running.IsReplaced);
    }

    [Fact]
    public void Whatever_is_missing_the_figure_stands_there()
    {
        var figure = Show(new Look(99));
        var drawn = figure.avatar!.skeletonAnimation!;
        Assert.Null(Shown(drawn, "chest"));
        Assert.NotNull(Shown(drawn, "head"));
        Assert.Null(figure.avatar.GetBone("tail"));
        Assert.NotNull(figure.avatar.GetBone("chest"));
        // The skeleton has no such motion, so the figure is expected to be in idle afterwards.
        figure.PlayAnimationOnce("juggle");
        Assert.Equal("idle", drawn.State!.Current!.Name);
        // Even for an unknown name something is returned that completes, so a caller that waits
        // for the end of a motion is not stuck.
        var instead = figure.avatar.PlayAnimationWithName("juggle too")!;
        Wait(() => instead.IsComplete, 3);
    }

    [Fact]
    public void A_look_that_cannot_be_built_is_no_end()
    {
        var failed = HalvoAvatarController.CreateAsync(new Look(1, Character.AvatarType.Girl));
        Wait(() => failed.IsCompleted);
        Assert.False(failed.Success);
        var figure = Show(new Look(1));
        var other = figure.ApplyRenderingDataAsync(new Look(1, Character.AvatarType.Large));
        // While a look is being loaded, asking for the same one again returns the operation under
        // way, and asking for another one does not succeed on the spot.
        Assert.Same(other, figure.ApplyRenderingDataAsync(new Look(1, Character.AvatarType.Large)));
        Assert.False(figure.ApplyRenderingDataAsync(new Look(2)).Success);
        Wait(() => other.IsCompleted);
        // After the failure the figure is ready but wears nothing, and from this state a buildable
        // look must bring it back to idle.
        Assert.Equal((true, null), (figure.isReady, figure.renderingData));
        var again = figure.ApplyRenderingDataAsync(new Look(1));
        Wait(() => again.IsCompleted);
        Assert.Equal("idle", figure.avatar!.skeletonAnimation!.State!.Current!.Name);
    }

    [Fact]
    public void Motions_end_where_they_should()
    {
        var figure = Show(new Look(1));
        var state = figure.avatar!.skeletonAnimation!.State!;
        var log = new List<string>();
        figure.onReceiveSpineEventEffectSmoke = () => log.Add("smoke");
        // The skeleton has no jump_stop, so the mapper sends that name to wave, the motion
        // expected after the jump is stopped.
        figure.avatar.SetOverrideAnimationMapper(new Dictionary<string, string> { ["jump_stop"] = "wave" });
        figure.PlayWalkAnimation();
        Frames(30);
        Assert.Equal("run", state.Current!.Name);
        figure.StopMoveAnimation(BattleGamePlayerMovePose.Jump, () => log.Add("landed"));
        Assert.Equal("wave", state.Current.Name);
        // Wave takes 0.5, so idle must follow within the limit of 1. The log then holds the event
        // at 0.1 first and the callback of the stop after it.
        Wait(() => state.Current.Name == "idle", 1);
        Assert.Equal(["smoke", "landed"], log);

        // Who stands ready already is not left standing.
        figure.PlayChargeAnimation();
        figure.PlayReinforce();
        Wait(() => state.Current.Name == "idle", 1);

        // While the block is held, PlayReinforce must leave the figure in idle; disposing it ends
        // the block before the skill part begins.
        using (new BattleSkillBlockAttackForSolo(1, new PreviewSkillUnit(), figure))
        {
            figure.PlayReinforce();
            Assert.Equal("idle", state.Current.Name);
        }
        figure.avatar.OnEnterSkillPlaying();
        Assert.Null(figure.avatar.PlayAnimationWithName("wave"));
        Assert.NotNull(figure.avatar.PlayAnimationWithName("wave", shouldPlayWhileSkillPlaying: true));
        // No frame passes after wave was started, so it cannot have ended by itself: wave is still
        // current because the request for idle is ignored until OnExitSkillPlaying.
        figure.PlayIdleAnimation(true);
        Assert.Equal("wave", state.Current!.Name);
        figure.avatar.OnExitSkillPlaying();
        figure.PlayIdleAnimation(true);
        Assert.Equal("idle", state.Current.Name);
    }

    [Fact]
    public void Who_looks_alike_shares_the_pictures()
    {
        var (one, twin, other) = (Show(new Look(1)), Show(new Look(1)), Show(new Look(2)));
        Assert.Same(PictureOf(one), PictureOf(twin));
        Assert.NotSame(PictureOf(one), PictureOf(other));
        // The texture is shared but the colour is not: blackening one figure must leave its twin
        // white.
        one.SetColor(Color.Black);
        Assert.Equal(Color.White, Shown(twin.avatar!.skeletonAnimation!, "chest")!.Page.Material.Color);
        // The twin still wears the shared texture, so destroying one of its users must not release
        // it.
        HalvoAvatarController.Destroy(one);
        Frames(2);
        Assert.False(PictureOf(twin).IsGone());
    }

    [Fact]
    public void Who_comes_nearer_keeps_his_pictures_until_finer_ones_are_there()
    {
        var figure = Show(new Look(1));
        figure.SetColor(Color.Black);
        // Reads the material anew on each call, because a switch of distance may replace it.
        Material Shows() => Shown(figure.avatar!.skeletonAnimation!, "chest")!.Page.Material;
        foreach (var isDistant in new[] { true, false, true })
        {
            var before = Shows().MainTexture;
            figure.isDistant = isDistant;
            // The check runs on every poll, not just at the end, so the old texture must stay
            // alive until the new one has taken its place.
            Wait(() =>
            {
                Assert.False(Shows().MainTexture.IsGone());
                return Shows().MainTexture != before;
            });
            Assert.Equal(Color.Black, Shows().Color);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_comes_nearer_before_his_coarse_pictures_are_there_ends_with_fine_ones(bool hasBeenNear)
    {
        // One case starts with fine pictures already worn, the other with a bare figure whose
        // first load is asked for while it is distant. In both, no frame passes before the figure
        // is near again.
        var figure = hasBeenNear ? Show(new Look(1)) : HalvoAvatarController.Create();
        figure.isDistant = true;
        if (!hasBeenNear) figure.ApplyRenderingDataAsync(new Look(1));
        figure.isDistant = false;
        // Leaves time for a late coarse load to arrive, which must not displace the fine pictures.
        // A fresh near figure of the same look shows which texture is the fine one.
        Frames(60);
        var fine = Show(new Look(1));
        Assert.Same(PictureOf(fine), PictureOf(figure));
    }

    [Fact]
    public void Looks_leave_when_there_is_no_room_and_nobody_has_worn_them_for_a_while()
    {
        var (worn, left) = (Show(new Look(1)), Show(new Look(2)));
        // The textures are collected before the destruction, since the slots of a destroyed figure
        // can no longer be relied on.
        var pictures = new[] { worn, left }.Select(static figure => Shown(figure.avatar!.skeletonAnimation!, "chest")!.Page.Material.MainTexture).ToList();
        HalvoAvatarController.Destroy(left);
        Frames(2);
        // The first call spares even the look that nobody wears; the second releases it and keeps
        // the worn one.
        EngineHost.RaiseCrowded();
        Assert.DoesNotContain(pictures, static picture => picture.IsGone());
        EngineHost.RaiseCrowded();
        Assert.Equal([false, true], pictures.Select(static picture => picture.IsGone()));
    }

    [Theory]
    [InlineData(1, 0, false)]
    [InlineData(-1, 0, true)]
    [InlineData(0, 1, true)]
    [InlineData(0, -1, false)]
    public void Figures_look_where_they_are_told(float x, float z, bool isLeft)
    {
        var figure = HalvoAvatarController.Create();
        // The sign of x decides the side, and z decides only when x is 0: (0, 1) turns left, (0,
        // -1) right. Two equal points give no direction, so the figure keeps the side it has.
        figure.LookAt(Vector3.Zero, new Vector3(x, 0, z));
        Assert.Equal((isLeft, isLeft ? -1 : 1), (figure.isLeft, (int)figure.Object.Placement.LocalScale.X));
        figure.LookAt(Vector3.Zero, Vector3.Zero);
        Assert.Equal(isLeft, figure.isLeft);
        figure.FlipDirection();
        Assert.Equal(!isLeft, figure.isLeft);
    }
}
