/*
 * Parses a small skeleton from text, turns it into its binary form and reads it back at a scale of
 * 0.01, so the tests cover parser, writer and reader along with playing. The constructor shows it
 * in a SkeletonAnimation and writes passed events and completed passes to one log, which keeps
 * their order. Steps moves time on by tenths of a second, and the expected numbers follow from the
 * keys in Text.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Animation;

public class SkeletonTests : HostTest
{
    const string Text = """
        bone hip                y=100
        bone arm hip            x=10 rot=90
        bone hand arm           x=50
        slot body hip front
        slot hand hand fist     color=#ff000080
        slot cape hip cape
        skin default
        picture body front      path=chest size=80,90 y=30
        picture body back       path=chest_back
        picture hand fist
        mesh cape cape          points=0,100;0,140;20,140 uvs=0,0;0,1;1,1 triangles=0,1,2 weights=hip;hip;hip:.5/arm:.5
        skin night
        picture body front      path=chest_night size=80,90

        motion wave 1
        turn arm                0:90 0.5:0 1:90~
        show body               0.5:back 0.8:-
        order                   0.25:hand>body
        event 0.4 impact        number=2 text=left
        event 0.5 effect_smoke
        deform cape cape        0:0,0;0,0;0,0 1:0,0;10,0;0,0
        motion run 0.5
        move hip                0:0,100 0.25:0,110 0.5:0,100
        event 0 step
        """;

    readonly SkeletonData written = SkeletonText.Parse("Sample", Text, "Sample.skeleton");
    readonly SkeletonAnimation view;
    readonly List<string> log = [];

    /// <summary>
    /// Declares nothing, so the methods that the interface itself provides make the attachments.
    /// </summary>
    sealed class PlainMaker : IAttachmentMaker;

    public SkeletonTests()
    {
        var data = new SkeletonReader(new PlainMaker(), 0.01f).Read("Sample", SkeletonWriter.Write(written));
        view = new SceneObject("Figure").Add<SkeletonAnimation>();
        view.Data = data;
        // Name and text stand without a space: the event impact with the text left becomes
        // "impactleft".
        view.State!.EventPassed += (entry, passed) => log.Add($"{entry.Name} {passed.Name}{passed.Text}");
        view.State.Completed += entry => log.Add(entry.Name + " completed");
    }

    void Steps(int count)
    {
        for (var i = 0; i < count; i++) Host.Step(.1f);
    }

    [Fact]
    public void A_motion_moves_bones_in_the_scale_of_the_reader_and_tells_what_it_passes()
    {
        // The arm starts at 10,100 and points up, and the hand is 50 along it: 10,150, or 0.1 and
        // 1.5 in the reader's scale.
        Assert.Equal((.1f, 1.5f), (MathF.Round(view.FindBone("hand")!.WorldX, 4), MathF.Round(view.FindBone("hand")!.WorldY, 4)));
        Assert.Null(view.FindBone("tail"));
        Assert.Null(view.State!.Set("unknown"));
        var entry = view.State.Set("wave")!;
        Steps(5);
        // At 0.5 s the arm has turned to 0 degrees and points right, so the hand is at 10 + 50 =
        // 60.
        Assert.Equal(.6f, view.FindBone("hand")!.WorldX, .001f);
        Assert.Equal(["wave impactleft", "wave effect_smoke"], log);
        Assert.Equal("back", view.Skeleton!.FindSlot("body")!.Attachment!.Name);
        // Slots count in the order of the text: body 0, hand 1, cape 2. The key at 0.25 leaves
        // them so.
        Assert.Equal([0, 1, 2], view.Skeleton.Order.ToArray());
        // Half a second beyond the end the last pose stands, with the arm up again, and the
        // completion has been told once.
        Steps(10);
        Assert.True(entry.IsComplete);
        Assert.Equal(.1f, view.FindBone("hand")!.WorldX, .001f);
        Assert.Equal("wave completed", log[^1]);
        Assert.Equal(3, log.Count);
        view.State.Set("run", loop: true);
        Assert.True(entry.IsReplaced);
        // Motion wave had changed the body's picture. Motion run has no key for it, so the picture
        // of the set-up must come back.
        Assert.Equal("front", view.Skeleton.FindSlot("body")!.Attachment!.Name);
    }

    [Fact]
    public void Loops_complete_every_pass_but_are_never_complete_and_a_listener_may_go_on()
    {
        var entry = view.State!.Set("run", loop: true)!;
        // In 1.2 s a loop of 0.5 s completes two passes and begins a third.
        Steps(12);
        Assert.False(entry.IsComplete);
        Assert.Equal(["run step", "run completed", "run step", "run completed", "run step"], log);
        log.Clear();
        // The listener replaces the motion while its pass is being completed, so the next "run
        // step" must not follow.
        entry.Completed.Add(_ => view.State.Set("wave"));
        Steps(4);
        Assert.Equal("wave", view.State.Current!.Name);
        Assert.Equal(["run completed"], log);
        view.State.Current.TimeScale = 0;
        // Setting the time jumps over the event at 0.4 without telling it. With a time scale of 0
        // the motion then stands still.
        view.State.Current.Time = .45f;
        Steps(3);
        Assert.Single(log);
        view.State.Current.TimeScale = 1;
        // One step leads from 0.45 to 0.55 and passes the event at 0.5.
        Steps(1);
        Assert.Equal("wave effect_smoke", log[^1]);
    }

    [Fact]
    public void Routines_wait_for_a_pass_or_a_replacement()
    {
        var steps = 0;
        System.Collections.IEnumerator Wait()
        {
            // A loop wakes the routine at the end of its first pass, after 0.5 s: not yet after
            // four steps, but after six.
            yield return view.State!.Set("run", loop: true)!.Completed;
            steps++;
            yield return view.State.Set("wave")!.Completed;
            steps++;
        }
        Routines.Start(Wait());
        Steps(4);
        Assert.Equal(0, steps);
        Steps(2);
        Assert.Equal(1, steps);
        // Motion wave is far from its end of 1 s, yet clearing it must wake the routine too, or it
        // would wait for ever.
        view.State!.Clear();
        Steps(1);
        Assert.Equal(2, steps);
    }

    [Fact]
    public void A_private_skin_can_be_filled_with_pictures_of_its_own()
    {
        var own = new Skin("dynamic");
        own.Add(view.Data!.DefaultSkin!);
        view.Skeleton!.Skin = own;
        var front = (RegionAttachment)view.Skeleton.FindSlot("body")!.Attachment!;
        Assert.Equal("chest", front.Path);
        // Add has put a copy into the private skin, so a change to it does not reach the data that
        // other figures share.
        Assert.NotSame(view.Data.DefaultSkin!.Get(0, "front"), front);
        var page = new AtlasPage(new Material("Sprites/Default") { MainTexture = new Texture(100, 50, "page") });
        front.Region = new AtlasRegion(page, "chest") { U = .1f, V = .9f, U2 = .5f, V2 = .1f, Width = 40, Height = 40 };
        // The picture is 80 by 90 with its middle at y=30, so its lower left corner is -40,-15
        // before scaling.
        Assert.Equal(0, Vector2.Distance(new Vector2(-.4f, -.15f), front.Corners[0]), .0001f);
        Assert.Equal(new Vector2(.1f, .1f), front.Uvs[0]);
        Assert.Same(page.Material, Assert.Single(view.Materials));
        Assert.Null(((RegionAttachment)view.Data.DefaultSkin.Get(0, "front")!).Region);
        view.SkinName = "night";
        Assert.Equal("chest_night", ((RegionAttachment)view.Skeleton.FindSlot("body")!.Attachment!).Path);
        // The skin night has no picture for the hand, so the one of the default skin is used.
        Assert.Equal("fist", view.Skeleton.FindSlot("hand")!.Attachment!.Name);
    }

    [Fact]
    public void Meshes_follow_several_bones_and_their_own_keys()
    {
        view.State!.Set("wave");
        Steps(5);
        var slot = view.Skeleton!.FindSlot("cape")!;
        var corners = new Vector2[3];
        view.Skeleton.Compute(slot, (MeshAttachment)slot.Attachment!, corners);
        Assert.Equal(0, corners[0].X, .001f);
        // The deform key moves this corner by 10 over one second, so by 5 at half time, which is
        // 0.05 in the reader's scale.
        Assert.Equal(.05f, corners[1].X, .001f);
        // The third corner hangs half on the hip and half on the arm, which has turned by -90 degrees about (10, 100).
        Assert.Equal((.2f + .5f) / 2, corners[2].X, .001f);
        // The corner lies 10,40 from the arm's start. The turn makes that 40,-10, so the arm's
        // half pulls to 50,90 while the hip's half stays at 20,140.
        Assert.Equal((1.4f + .9f) / 2, corners[2].Y, .001f);
    }

    [Fact]
    public void Damaged_files_are_refused()
    {
        var file = SkeletonWriter.Write(written);
        var reader = new SkeletonReader(new PlainMaker());
        var random = new Random(5);
        for (var i = 0; i < 2000; i++)
        {
            var broken = (byte[])file.Clone();
            // Changes one to three bytes; a third of the copies are also cut short, perhaps to
            // nothing. The fixed seed makes a failure repeatable.
            for (var n = random.Next(1, 4); n > 0; n--) broken[random.Next(broken.Length)] = (byte)random.Next(256);
            if (random.Next(3) == 0) Array.Resize(ref broken, random.Next(broken.Length));
            // A changed byte may still give a readable file, so what was read is also put to use.
            // Apart from success, InvalidDataException is the one outcome accepted; any other
            // exception fails the test.
            try
            {
                var data = reader.Read("broken", broken);
                var figure = new Skeleton(data);
                foreach (var motion in data.Motions) motion.Apply(figure, .3f);
            }
            catch (InvalidDataException)
            {
            }
        }
        Assert.Contains(":3: there is no bone \"leg\"", Assert.Throws<LayoutException>(() => SkeletonText.Parse("x", "bone hip\n\nslot a leg", "x")).Message);
    }

    [Fact]
    public void Playing_allocates_nothing()
    {
        view.State!.Set("run", loop: true);
        view.Object.Add<SkeletonAfterImages>();
        log.Capacity = 1000;
        view.State.Clear();
        view.Data = new SkeletonReader(new PlainMaker()).Read("Sample", SkeletonWriter.Write(written));
        // The looping motion plays on a second figure whose state has none of the constructor's
        // listeners, as the strings they build would be counted.
        var quiet = new SceneObject("Quiet").Add<SkeletonAnimation>();
        quiet.Data = view.Data;
        quiet.State!.Set("wave", loop: true);
        // These frames are not measured, so memory that is taken once at the start does not count.
        Frames(60);
        Assert.Equal(0, Steady.Cost(() => Frames(60)));
    }
}
