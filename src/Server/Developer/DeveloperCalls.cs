using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Http;

namespace Halvo.Server;

/// <summary>The developer switches over the network: POST dev/name with the developer token.</summary>
static class DeveloperCalls
{
    public static async Task<Reply> Answer(HttpRequest request, string name, World world, DeveloperSwitches switches)
    {
        var token = (string?)request.Headers["X-Halvo-Developer"];
        if (token == null || !Secret.Same(token, world.Secrets.DeveloperToken)) return Reply.Failure(world.Clock.UnixSeconds, Error.Malformed, status: 403);
        try
        {
            var body = await Listener.ReadBody(request) ?? throw Refusal.Malformed();
            var result = Run(name, Input.Read(new Incoming("POST", name, body)), switches);
            return Reply.Success(world.Clock.UnixSeconds, Reply.Result(result), refresh: false);
        }
        catch (Exception e) when (e is Refusal or ArgumentException or FormatException)
        {
            return Reply.Failure(world.Clock.UnixSeconds, Error.Malformed, e.Message, status: 400);
        }
    }

    static object? Run(string name, Input input, DeveloperSwitches switches)
    {
        switch (name)
        {
            case "next":
                switches.Next(input.Text("path"), Enum.Parse<Trick>(input.Text("kind"), ignoreCase: true), input.OptionalInt("value") ?? 0, input.OptionalInt("times") ?? 1);
                return null;
            case "maintenance":
                switches.Maintenance(input.Flag("on"), input.OptionalText("message") ?? "", input.OptionalInt("minutes") ?? 60);
                return null;
            case "clock":
                if (input.OptionalLong("shift") is { } shift) switches.MoveClock(TimeSpan.FromSeconds(shift));
                if (input.OptionalText("at") is { } at) switches.SetClock(DateTime.Parse(at, System.Globalization.CultureInfo.InvariantCulture));
                if (input.OptionalLong("step") is { } step) switches.StepClock(TimeSpan.FromSeconds(step));
                return null;
            case "dice":
                switches.Dice(input.Numbers("values"), input.OptionalInt("seed"));
                return null;
            case "push":
                switches.Push(input.Int("namespace"), input.Int("event"), input.Map("payload"));
                return null;
            case "socket":
                switches.CloseSockets(input.Int("close"));
                return null;
            default:
                throw new ArgumentException($"There is no switch \"{name}\".");
        }
    }
}
