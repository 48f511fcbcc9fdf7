/*
 * Runs the program as a player would, not as a developer, and tries the ways to the tools one by
 * one: keys, a long press near the corner, links to the developers' screens, a call to the server
 * and a start option. Demand ends the stop with an exception at the first way that is open.
 */
using System;
using System.Linq;
using System.Net.Http;
using System.Threading.Tasks;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Engine;
using Halvo;
using Halvo.Desktop;
using Tour.Stops.Home;

namespace Tour.Stops.Developer;

/// <summary>Whoever did not start the program for developers finds nothing of their tools: no key, no corner, no screen, no call.</summary>
public sealed class PlayersOnlyStop : Stop
{
    public override string Name => "players-only";

    public override bool Short => true;

    public override bool IsDeveloper => false;

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        Key[] keys = [Key.F12, Key.F1, Key.Right, Key.Return, Key.F12];
        foreach (var key in keys)
        {
            visitor.Host.Keys.Down(key);
            visitor.Wait(0.2f);
            visitor.Host.Keys.Up(key);
        }
        visitor.Tap(10, 500, hold: 0.8f);
        Demand(World.FindAll<Component>().All(static part => part is not (DeveloperTools or DeveloperOverlay or SceneHUD or DebugUiManager)), "tools are there");

        var screens = typeof(DeveloperScene).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(DeveloperScene))).ToList();
        // An empty list would let the loop below succeed without having tried anything.
        Demand(screens.Count > 3, "no screens to try");
        var scenes = Managers.Get<SceneManager>();
        foreach (var screen in screens)
        {
            HalvoSceneChanger.Instance.OpenLink(screen.FullName, null, null);
            visitor.Wait(0.1f);
            visitor.WaitForScreen();
            // Two things are asked after every link: the home is still the main scene, and no
            // developers' screen lies open beside it.
            Demand(scenes.currentMainScene == typeof(MyPageScene) && scenes.GetActiveScenes().All(open => open is not DeveloperScene), $"{screen.Name} opens");
        }

        // The token is the one from the current settings, so the refusal does not come from a
        // wrong token.
        Demand(Ask("dice", SecretSettings.Current.DeveloperToken) == 404, "the server answers developers");
        try
        {
            GameOptions.Parse(["-pve"]);
            // Reached only if Parse accepts the option; the ArgumentException it should throw
            // leads past this line.
            Demand(false, "-pve is taken");
        }
        catch (ArgumentException)
        {
            // As it should be.
        }
    }

    static void Demand(bool condition, string otherwise)
    {
        if (!condition) throw new TourException(otherwise);
    }

    /// <summary>
    /// Task.Run keeps the awaits off the calling thread, which is blocked by GetResult and could
    /// not continue them. The slash before "dev" makes the path replace any path in baseUri.
    /// </summary>
    static int Ask(string call, string token) => Task.Run(async () =>
    {
        using var client = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(new Uri(Config.baseUri), "/dev/" + call));
        request.Headers.Add("X-Halvo-Developer", token);
        request.Content = new StringContent("{}");
        using var answer = await client.SendAsync(request);
        return (int)answer.StatusCode;
    }).GetAwaiter().GetResult();
}
