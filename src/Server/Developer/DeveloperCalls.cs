/*
 * Lets a program outside the process work the DeveloperSwitches. Answer checks the token, finds
 * the switch by name in ByName, reads the body into an Input and runs the entry, which picks its
 * fields and calls the matching method. Wish, ReadLoan and Clock gather fields for the entries
 * that need many. Refused or unreadable input surfaces as an exception from any of these steps,
 * and Answer turns the expected kinds into a 400 reply.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Microsoft.AspNetCore.Http;

namespace Halvo.Server;

/// <summary>The developer switches over the network: POST dev/name with the developer token.</summary>
static class DeveloperCalls
{
    /// <summary>
    /// Names are matched with their exact case. An entry returns what the caller gets as the
    /// result: null by way of Done, or a small map such as the id of a battle. An optional field
    /// that is left out takes the default written here, and does not keep the value of an earlier
    /// call.
    /// </summary>
    static readonly Dictionary<string, Func<DeveloperSwitches, Input, object?>> ByName = new()
    {
        ["next"] = (switches, input) => Done(() =>
            switches.Next(input.Text("path"), Enum.Parse<Trick>(input.Text("kind"), ignoreCase: true), input.OptionalInt("value") ?? 0, input.OptionalInt("times") ?? 1)),
        ["maintenance"] = (switches, input) => Done(() => switches.Maintenance(input.Flag("on"), input.OptionalText("message") ?? "", input.OptionalInt("minutes") ?? 60)),
        ["versions"] = (switches, input) => Done(() => switches.Versions(input.Text("required"), input.Text("latest"))),
        ["clock"] = (switches, input) => Done(() => Clock(switches, input)),
        ["dice"] = (switches, input) => Done(() => switches.Dice(input.Numbers("values"), input.OptionalInt("seed"))),
        ["push"] = (switches, input) => Done(() => switches.Push(input.Int("namespace"), input.Int("event"), input.Map("payload"))),
        ["socket"] = (switches, input) => Done(() => switches.CloseSockets(input.Int("close"))),
        ["content"] = (switches, input) => Done(() =>
        {
            // The three download settings below are overwritten even when just a bump was asked
            // for, so such a call also lifts an earlier slowdown or stall.
            if (input.OptionalFlag("bump") == true) switches.BumpContent();
            switches.Content(input.OptionalInt("slow") ?? 0, input.OptionalText("stall") ?? "", input.OptionalText("truncate") ?? "");
        }),
        ["give"] = (switches, input) => Done(() =>
            switches.Give(new Prize((Product.Type)input.Int("type"), input.Int("number"), input.OptionalInt("amount") ?? 1), input.OptionalLong("user"))),
        ["fill"] = (switches, input) => Done(() => switches.FillGear(input.OptionalLong("user"))),
        ["progress"] = (switches, input) => Done(() => switches.Progress(input.Int("step"), input.OptionalLong("user"))),
        ["rank"] = (switches, input) => Done(() =>
            switches.Rank((User.ArenaRankCode)input.Int("arena"), input.OptionalInt("number"), input.OptionalInt("class") ?? 12, input.OptionalLong("user"))),
        ["story"] = (switches, input) => Done(() => switches.Story(input.Int("up_to"), input.OptionalLong("user"))),
        ["battle"] = (switches, input) => new Dictionary<string, long> { ["id"] = switches.Battle(input.Long("user"), input.Flag("arena")) },
        ["meet"] = (switches, input) => new Dictionary<string, long> { ["id"] = switches.Meet(input.Long("user"), Wish(input)) },
        ["lend"] = (switches, input) => Done(() => switches.Lend(input.Long("user"), ReadLoan(input))),
        ["steer"] = (switches, input) => Done(() =>
        {
            // Steer reports a missing or finished battle as false; the exception makes that a 400,
            // where Done would have reported success.
            if (!switches.Steer(input.Long("user"), input.OptionalInt("hp"), input.OptionalInt("gauge"), (Battle.ResultType?)input.OptionalInt("end"))) throw new ArgumentException("The player is in no battle.");
        }),
        ["start"] = (switches, input) => Done(() => switches.Start(input.Flag("open"))),
        ["bots"] = (switches, input) => Done(() =>
        {
            // Pace is sent as a percentage: 50 becomes 0.5, and nothing becomes 1. Leaving out
            // "off" lets computer players come again.
            switches.Bots((input.OptionalInt("pace") ?? 100) / 100.0, input.OptionalFlag("off") == true);
            if (input.OptionalFlag("leave") == true) switches.BotActs(leaves: true);
            if (input.OptionalFlag("emoticon") == true) switches.BotActs(leaves: false);
        }),
        ["transferCode"] = (switches, input) => new Dictionary<string, string> { ["code"] = switches.TransferCode(input.Long("user")) },
        ["dump"] = (switches, input) => Engine.JsonValue.Parse(switches.Dump(input.Long("user"))),
        ["reset"] = (switches, _) => Done(switches.Reset),
    };

    /// <summary>
    /// Switches that go through the gate block this call until their work is done, so the reply
    /// tells of a finished change.
    /// </summary>
    public static async Task<Reply> Answer(HttpRequest request, string name, World world, DeveloperSwitches switches)
    {
        var token = (string?)request.Headers["X-Halvo-Developer"];
        // Checked before the name and the body are looked at: without the right token the answer
        // is 403 whatever was asked.
        if (token == null || !Secret.Same(token, world.Secrets.DeveloperToken)) return Reply.Failure(world.Clock.UnixSeconds, Error.Malformed, status: 403);
        try
        {
            // Thrown inside the try, so an unknown name ends as a 400 with this text.
            if (!ByName.TryGetValue(name, out var run)) throw new ArgumentException($"There is no switch \"{name}\".");
            var input = Input.Read(new Incoming("POST", name, await Listener.ReadBody(request) ?? throw Refusal.Malformed()));
            return Reply.Success(world.Clock.UnixSeconds, Reply.Result(run(switches, input)), refresh: false);
        }
        catch (Exception e) when (e is Refusal or ArgumentException or FormatException or InvalidOperationException or KeyNotFoundException)
        {
            // An unknown enum name, a bad date, a meeting that cannot begin and an id without a
            // row all arrive here, and the caller is shown the message. Other kinds of exception
            // pass on to whoever called Answer.
            return Reply.Failure(world.Clock.UnixSeconds, Error.Malformed, e.Message, status: 400);
        }
    }

    /// <summary>
    /// Computers are sent as a list whose index is the place, with 0 for no wish: 0, 7, 0, 5 gives
    /// kind 7 at place 1 and kind 5 at place 3. With the defaults of 0 seconds and 1 player, a lone
    /// program gets its battle on its first call.
    /// </summary>
    static MeetingWish Wish(Input input) => new()
    {
        IsArena = input.Flag("arena"),
        Place = input.OptionalInt("place"),
        Seconds = input.OptionalInt("seconds") ?? 0,
        Players = input.OptionalInt("players") ?? 1,
        IsLeftFirst = input.OptionalFlag("first"),
        Loan = ReadLoan(input),
        Computers = input.Longs("computers").Select(static (kind, place) => (kind, place)).Where(static pair => pair.kind > 0).ToDictionary(static pair => pair.place, static pair => (int)pair.kind),
    };

    /// <summary>
    /// The fields lie flat beside the others of the call, for "lend" and "meet" alike. "endless"
    /// and "seed" alone leave the loan empty, yet a meeting still heeds "endless".
    /// </summary>
    static Loan ReadLoan(Input input) => new()
    {
        Characters = input.Longs("characters").ConvertAll(static id => (int)id),
        Level = input.OptionalInt("level") ?? 0,
        HasBestGear = input.OptionalFlag("best_gear") == true,
        IsEndless = input.OptionalFlag("endless") == true,
        Seed = input.OptionalInt("seed") ?? 0,
    };

    /// <summary>
    /// The fields can be combined and are applied in this order; a call with none of them changes
    /// nothing and still succeeds.
    /// </summary>
    static void Clock(DeveloperSwitches switches, Input input)
    {
        if (input.OptionalLong("shift") is { } shift) switches.MoveClock(TimeSpan.FromSeconds(shift));
        // Give the time without an offset: with one, Parse would convert it to the time zone of
        // the machine.
        if (input.OptionalText("at") is { } at) switches.SetClock(DateTime.Parse(at, CultureInfo.InvariantCulture));
        // The next such stage is looked for from the time that the lines above have set.
        if (input.OptionalText("stage") is { } stage) switches.SetClock(Enum.Parse<Stage>(stage, ignoreCase: true));
        if (input.OptionalLong("step") is { } step) switches.StepClock(TimeSpan.FromSeconds(step));
    }

    /// <summary>
    /// Fits a switch without a result into the table, whose entries must return something.
    /// </summary>
    static object? Done(Action work)
    {
        work();
        return null;
    }
}
