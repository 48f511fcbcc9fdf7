/*
 * Plays one battle, a quest or an online one, from the home screen to its end, with chance
 * deciding both the moves and the mishaps. SoakStop calls Begin and then Fight, whose loop first
 * clears away pages and notices and otherwise makes one move in the running battle. Before such a
 * move the client is compared with the server through Mirror. The turn and order seen last are
 * shared state: they tell whether the battle still moves and whether help was already given.
 * Trouble ends in a TourException.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Server;
using World = Engine.World;
using Tour.Stops.Battle;

namespace Tour.Soak;

/// <summary>One battle of a player who now and then taps anywhere, reads menus, loses his line, and comes back.</summary>
sealed class WildFight(Visitor visitor, Random chance)
{
    /// <summary>Seconds of the game: after these he plays in earnest, and in the end the server helps him.</summary>
    const float Earnest = 400, Help = 900, Longest = 1800, Stuck = 300;

    static readonly string[] calls = ["pve/action/move", "pve/action/skill", "pve/request_ally_action", "pve/proceed_order", "pve/request_chain_burst", "battle/action/move", "battle/action/skill", "battle/finish_animation"];

    readonly Thumb thumb = new(visitor);
    readonly List<string> story = [];
    /// <summary>
    /// Taken at construction, so the time that Begin needs counts towards the limits too.
    /// </summary>
    readonly double began = Time.Now;
    (int Turn, Battle.OrderSequence Order) order, helpedIn;
    double lastChange = Time.Now;

    /// <summary>
    /// One battle in three is online. This is drawn first from the given Random, so an added draw
    /// before it would change what a seed plays.
    /// </summary>
    public bool IsOnline { get; } = chance.Next(3) == 0;

    public string Title { get; private set; } = "";

    /// <summary>It took too long, and the server has ended it: what it changed by itself the client could not know.</summary>
    public bool IsSteered { get; private set; }

    public int Orders { get; private set; }

    /// <summary>How often the mirror has been looked into.</summary>
    public int Looks { get; private set; }

    /// <summary>
    /// Grouped by deed in order of first appearance: lost call, hurried, lost call becomes "lost
    /// call x2, hurried".
    /// </summary>
    public string Story => string.Join(", ", story.GroupBy(static deed => deed).Select(static deeds => deeds.Count() > 1 ? $"{deeds.Key} x{deeds.Count()}" : deeds.Key));

    /// <summary>Where a battle has got stuck.</summary>
    public string Whereabouts
    {
        // SoakStop prints this after a failure, when there may be no battle at all; what is
        // missing then stays blank in the text.
        get
        {
            var scenes = Managers.Get<SceneManager>();
            var logic = BattleScene.instance?.proceedManager?.logic;
            var bout = logic == null ? null : visitor.Game!.Server!.Developer.Run(() => visitor.Game.Server.World.Battles.Find(logic.battleId));
            return $"{scenes.currentMainScene?.Name} with {string.Join(' ', scenes.GetActiveScenes().Select(static scene => scene.GetType().Name))}, changing {scenes.isChanging}, loading {scenes.isLoading}, shield {Visitor.IsShieldUp()}; "
                + $"client {logic?.currentTurnNumber}/{logic?.currentOrderSequence} settled {logic?.isSettled} fatal {logic?.isFatalError}; server {bout?.Status} {bout?.Turn}/{bout?.Order} showing {bout?.Online?.IsShowing}";
        }
    }

    DeveloperSwitches Server => visitor.Game!.Server!.Developer;

    /// <summary>From any screen.</summary>
    public void Begin()
    {
        if (IsOnline)
        {
            var isArena = chance.Next(2) == 0;
            Title = isArena ? "arena" : "factions";
            visitor.StartOnline(isArena);
        }
        else
        {
            var quests = MasterData.gamestorymasters.Where(static story => story.questId is > 0 && !story.IsTutorial()).ToList();
            StorySceneUtil.StartGameStorySceanrio(quests[chance.Next(quests.Count)], false, false, true, false);
        }
        // The condition also acts: when checked, IsThere may tap one waiting button away, which
        // brings the battle nearer.
        visitor.WaitUntil(() => IsThere() || Thumb.Battle != null, "the battle begins", 60);
        // The number is read from the running battle, so a quest has an empty title until here.
        if (!IsOnline) Title = $"quest {Thumb.Battle!.logic.questId}";
    }

    /// <summary>Past the party and the story, and whatever else comes up before a battle.</summary>
    bool IsThere()
    {
        if (Array.Find(["CloseNewsButton", "OrdealCloseButton", "PartyOkButton", "OkButton", "SkipButton"], Visitor.IsReady) is { } button) visitor.Tap(Visitor.Find(button)!);
        return Thumb.Battle != null;
    }

    public void Fight()
    {
        // The limits are tested at the start of each round, so a battle that never ends leaves the
        // loop by exception.
        while (!BattleWays.IsOver)
        {
            if (Time.Now - began > Longest) Fail($"The battle takes longer than {Longest} s");
            if (Time.Now - lastChange > Stuck) Fail($"Nothing has happened for {Stuck} s");
            // Something was tapped, so the screen is looked at afresh before any move in the
            // battle.
            if (GoOn()) continue;
            if (Thumb.Battle is { logic.isSettled: false } master) Beat(master);
            else visitor.Wait(0.3f);
        }
    }

    /// <summary>Whatever the game has to say. After a server's error it may begin again at the title.</summary>
    bool GoOn()
    {
        // With an OkButton ready the title is not tapped; the button is dealt with by PassPage
        // below.
        if (World.Find<TitleAnimation>() is { currentCutName: TitleAnimation.Loop } && !Visitor.IsReady("OkButton"))
        {
            visitor.Tap(568, 320);
            visitor.Wait(1);
            return true;
        }
        if (Array.Find(["CloseNewsButton", "OrdealCloseButton"], Visitor.IsReady) is { } button) visitor.Tap(button);
        else if (Visitor.IsReady("OkButton") || BattleScene.instance is { proceedManager.logic.isSettled: true }) visitor.PassPage();
        else return false;
        return true;
    }

    void Beat(BattleGameMaster master)
    {
        // Must come first: it brings order up to date, which the test for help below relies on.
        Watch(master);
        // Whoever plays like this may fight for ever.
        var played = Time.Now - began;
        // Helps at most once in an order, and again in the next if the battle still goes on.
        if (played > Help && helpedIn != order) Steer();
        // In earnest the roll stays below 0.92, which rules out Misfortune. A draw of 0.95 is a
        // stray tap early on, but later becomes 0.874, a short wait.
        var roll = chance.NextDouble() * (played > Earnest ? 0.92 : 1);
        if (roll < 0.6 && thumb.Act() != null) return;
        // Also reached with a roll below 0.6 when the thumb found nothing to do.
        if (roll < 0.90) visitor.Wait(0.4f);
        else if (roll < 0.92 && World.Find<BattleEndTurnButton>() is { isFocusable: true } end) visitor.Tap(end.Object);
        else if (roll < 0.97) visitor.Tap(chance.Next(20, 1116), chance.Next(20, 500));
        else Misfortune();
    }

    void Misfortune()
    {
        var call = calls[chance.Next(calls.Length)];
        // Only an online battle can draw 5, the broken line; a quest draws 0 to 4.
        switch (chance.Next(IsOnline ? 6 : 5))
        {
            case 0: Tell("lost call", () => Server.Next(call, Trick.DropBefore, 0)); break;
            case 1: Tell("lost answer", () => Server.Next(call, Trick.DropAfter, 0)); break;
            case 2: Tell("slow answer", () => Server.Next(call, Trick.Delay, 100)); break;
            case 3: Tell("server error", () => Server.Next(call, Trick.Status, 500)); break;
            case 4: Tell("entered again", () => BattleScene.instance?.RestartOnEmergency(isIntended: true, byWebsocketDisconnection: false)); break;
            default: Tell("line broken", () => Server.CloseSockets(0)); break;
        }
    }

    void Tell(string deed, Action happen)
    {
        // Noted before it happens, so that the story names the deed even if it throws.
        story.Add(deed);
        happen();
    }

    void Watch(BattleGameMaster master)
    {
        var logic = master.logic;
        // A new turn or order restarts the clock that Fight holds against Stuck.
        if ((logic.currentTurnNumber, logic.currentOrderSequence) is var now && now != order)
        {
            (order, lastChange) = (now, Time.Now);
            Orders++;
        }
        // Null means not comparable at the moment, and such a look is not counted.
        if (IsSteered || Mirror.Compare(visitor.Game!.Server!, master) is not { } difference) return;
        Looks++;
        if (difference.Length > 0) Fail($"The mirror is wrong in {order}:\n{difference}");
    }

    void Steer()
    {
        (IsSteered, helpedIn) = (true, order);
        // A quest gets only the hp of 1; online a result from 1 to 3 is drawn as well, since the
        // upper bound 4 is excluded.
        Tell("hurried", () => Server.Steer(MyUserData.Instance!.user.id, hp: 1, end: IsOnline ? (Battle.ResultType)chance.Next(1, 4) : null));
    }

    /// <summary>
    /// SoakStop prints this message and throws on, so the first failure ends the whole run.
    /// </summary>
    void Fail(string problem) => throw new TourException($"{Title}: {problem}\n{Story}\n{Thumb.Battle?.DumpActions()}");
}
