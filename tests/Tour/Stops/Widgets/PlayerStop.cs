using System.IO;
using Engine;
using Halvo;
using Halvo.Desktop;
using Halvo.Models.Data;

namespace Tour.Stops.Widgets;

/// <summary>Widgets that show something of the player or of the world: with the master data and a member of the first faction.</summary>
public abstract class PlayerStop : WidgetStop
{
    protected static UserinfoResponse Player { get; private set; } = null!;

    protected sealed override void Show(Visitor visitor)
    {
        var document = Json.Read<ClientDataJsonResponse>(File.ReadAllText(Path.Combine(Folders.Content, "documents", "master.json")))!;
        document.SetGlobalValues();
        document.SetGameDb();
        Player = MyUserData.Instance = new UserinfoResponse
        {
            user = new UserLargeData { coin = 128500, factionId = 1, tutorialProgress = TutorialUtil.StartupComplete },
            stoneHavingAmount = 3240,
            userItems = [],
            characters = [],
        };
        ShowPlayer(visitor);
    }

    protected abstract void ShowPlayer(Visitor visitor);
}
