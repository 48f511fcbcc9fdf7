/*
 * Checks the order in which components get their hooks as objects are loaded, copied, switched on
 * and off, and destroyed. Each Probe writes its object's name and the hook into a shared log, and
 * Taken returns the log as one line and empties it, so an assertion sees just what happened since
 * the last one. Sample builds the tree that the screen and copy tests share. Probe.On lets a test
 * act or throw from inside a hook.
 */
using System;
using System.Collections.Generic;
using Xunit;

namespace Engine.Tests.Scenes;

public class LifecycleTests : HostTest
{
    /// <summary>
    /// Static because probes write to it without knowing their test; the constructor clears it,
    /// since xUnit makes a new instance for each test but statics live on.
    /// </summary>
    static readonly List<string> log = [];

    public LifecycleTests() => log.Clear();

    sealed class Probe : Component
    {
        [Layout] public SceneObject? friend;
        public string? Shown;
        public Action<string>? On;

        /// <summary>
        /// Logs before it calls On, so a hook that throws still leaves its entry.
        /// </summary>
        void Note(string hook)
        {
            log.Add(Name + " " + hook);
            On?.Invoke(hook);
        }

        protected override void OnCreate() => Note("create");
        protected override void OnEnable() => Note("enable");
        protected override void OnStart() => Note("start");
        protected override void OnUpdate() => Note("update");
        protected override void OnLateUpdate() => Note("late");
        protected override void OnDisable() => Note("disable");
        protected override void OnDestroy() => Note("destroy");
    }

    /// <summary>
    /// Four probes: Sample, A and Hidden under it, and B under Hidden. B is active itself but
    /// sleeps as long as Hidden is off. A's friend points at the root, which shows whether a copy
    /// keeps references inside itself.
    /// </summary>
    static Template Sample() => Template.Build("Sample", root =>
    {
        root.Add<Probe>();
        var a = new SceneObject("A", root);
        a.Add<Probe>().friend = root;
        var hidden = new SceneObject("Hidden", root) { Active = false };
        hidden.Add<Probe>();
        new SceneObject("B", hidden).Add<Probe>();
    });

    static string Taken()
    {
        var text = string.Join(", ", log);
        log.Clear();
        return text;
    }

    [Fact]
    public void A_screen_sleeps_until_its_root_is_switched_on_and_then_wakes_as_a_whole()
    {
        Screens.First = "Other";
        var template = Sample();
        Screens.Source = name => name == "Sample" ? template : null;
        var request = Screens.LoadAsync("Sample");
        Assert.False(request.Done);
        Frames(2);
        Assert.True(request.Done);
        var root = Screens.Roots("Sample")[0];
        // The load is done and the four objects exist, but no hook has run, not even create; the
        // probes are found in memory and not yet in the world.
        Assert.Equal("", Taken());
        Assert.Empty(World.FindAll<Probe>(inactive: true));
        Assert.Equal(4, World.FindInMemory<Probe>().Count);

        root.Active = true;
        // Create reaches the whole tree, parents first and switched-off objects too, before the
        // first enable; enable skips Hidden and B.
        Assert.Equal("Sample create, A create, Hidden create, B create, Sample enable, A enable", Taken());
        Host.Step();
        Assert.Equal("Sample start, A start, Sample update, A update, Sample late, A late", Taken());
        root.Find("Hidden")!.Active = true;
        // Hidden and B had their create earlier, so switching them on brings enable alone.
        Assert.Equal("Hidden enable, B enable", Taken());
        root.Active = false;
        Assert.Equal("Sample disable, A disable, Hidden disable, B disable", Taken());

        Screens.Unload("Sample");
        Frames(2);
        Assert.Equal("Sample destroy, A destroy, Hidden destroy, B destroy", Taken());
        Assert.True(root.IsGone());
    }

    [Fact]
    public void A_copy_is_ready_when_instantiate_returns_and_a_later_activation_hides_nothing_again()
    {
        var holder = new SceneObject("Holder") { Active = false };
        var copy = SceneObject.Instantiate<Probe>(Sample(), holder);
        // Create runs before Instantiate returns although the holder is off; switching it on later
        // brings enable without a second create, so what the caller set up in between stays.
        Assert.Equal("Sample(Clone) create, A create, Hidden create, B create", Taken());
        copy.Shown = "set up";
        holder.Active = true;
        Assert.Equal("Sample(Clone) enable, A enable", Taken());
        Assert.Equal("set up", copy.Shown);
        // The friend in the template was its own root; in the copy it must be the root of the
        // copy.
        Assert.Same(copy.Object, copy.Object.Find("A")!.Get<Probe>()!.friend);
    }

    [Fact]
    public void What_a_creation_hook_made_is_made_once_in_a_copy()
    {
        var maker = new SceneObject("Maker");
        maker.Add<ChildMaker>();
        var copy = SceneObject.Instantiate(maker);
        // Maker already has its child when it is copied. Copying that child and also keeping the
        // one made by the hook in the copy would give two.
        Assert.Equal(1, copy.Children.Count);
    }

    sealed class ChildMaker : Component
    {
        protected override void OnCreate() => new SceneObject("Made", Object);
    }

    [Fact]
    public void An_object_may_destroy_itself_and_others_in_any_hook()
    {
        var root = new SceneObject("Root");
        var first = new SceneObject("First", root).Add<Probe>();
        var second = new SceneObject("Second", root).Add<Probe>();
        first.On = hook =>
        {
            // First destroys Second and then itself within its own update. Second therefore gets
            // no update, neither gets a late update, and the log shows disable and destroy in the
            // order of the calls.
            if (hook != "update") return;
            second.Object.Destroy();
            first.Object.Destroy();
        };
        log.Clear();
        Frames(2);
        Assert.Equal("First start, Second start, First update, Second disable, Second destroy, First disable, First destroy", Taken());
        Assert.Equal(0, root.Children.Count);
        Assert.True(second.IsGone());
        Assert.Equal("Second", second.Name);
    }

    [Fact]
    public void Children_may_be_walked_while_they_go()
    {
        var root = new SceneObject("Root");
        for (var i = 0; i < 5; i++) _ = new SceneObject("Child", root);
        // Destroying a child takes it out of the list that is being walked; the walk must neither
        // throw nor skip one.
        foreach (var child in root.Children) child.Destroy();
        Assert.Equal(0, root.Children.Count);
    }

    [Fact]
    public void A_failing_hook_is_logged_and_stops_nobody()
    {
        var root = new SceneObject("Root");
        // On is set after Add has returned, so create and enable are past; the step then throws in
        // start, update and late, which makes the three errors below.
        root.Add<Probe>().On = hook => throw new InvalidOperationException("broken " + hook);
        root.Add<Probe>();
        log.Clear();
        Host.Step();
        Assert.Equal("Root start, Root start, Root update, Root update, Root late, Root late", Taken());
        Assert.Equal(3, Errors.Count);
        Errors.Clear();
        // Keeps the disable and destroy that come later from throwing again.
        root.Get<Probe>()!.On = null;
    }
}
