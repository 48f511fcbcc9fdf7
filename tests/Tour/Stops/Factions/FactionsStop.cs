using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Factions;

/// <summary>The house of the faction while battles run: talks, ranking, season, and the list of battles.</summary>
public sealed class FactionsStop : Stop
{
    public override string Name => "factions";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.War);
        visitor.Picture("top");
        visitor.Look("TalkRubyButton", "DevoteButton", "talk");
        visitor.Look("TalkDetailButton", "SeasonButton", "detail");
        visitor.Look("SeasonButton", "SeasonHelpButton", "season");
        visitor.Leave("ScoreRankingButton");
        visitor.Look("ScoreRankingButton", null, "ranking");
        visitor.Leave("ScoreRankingButton");
        visitor.Look("TalkExecutiveButton", "VoteButton", "executive");
        visitor.Leave("JoinButton");
        visitor.Look("JoinButton", "JoinBattleButton", "battles");
        visitor.Look("PasscodeButton", "JoinRoomButton", "passcode");
        visitor.Look("JoinRoomButton", "Digit4Button", "digits");
    }
}

public static class FactionWays
{
    public static void GoToFaction(this Visitor visitor, Moment moment, FactionTopScene.DisplayView view = FactionTopScene.DisplayView.Default, bool isFirstVisit = false)
    {
        visitor.GoHome(moment);
        foreach (var lesson in new[] { MyUserData.FirstTimeDescriptionType.Devote, MyUserData.FirstTimeDescriptionType.Enhance, MyUserData.FirstTimeDescriptionType.Vote })
            if (!isFirstVisit) MyUserData.SaveFirstTimeDescription(lesson);
        visitor.Game!.Server!.Developer.Give(new Rubies(4000));
        MyUserData.Instance!.user.ruby += 4000;
        Managers.Get<SceneManager>().ChangeScene<FactionTopScene>(new FactionTopScene.Param(view, null, ""));
        visitor.Await<FactionTopScene>();
        visitor.Wait(4);
        visitor.WaitForLoading();
    }

    /// <summary>Taps, waits for what opens, and takes a picture.</summary>
    public static void Look(this Visitor visitor, string button, string? sign, string name)
    {
        visitor.Tap(button);
        if (sign != null) visitor.WaitUntil(() => Visitor.IsReady(sign), sign);
        visitor.Wait(2.5f);
        visitor.WaitForLoading();
        visitor.Picture(name);
    }

    /// <summary>Keeps a finger on a button.</summary>
    public static void Hold(this Visitor visitor, string button, float seconds, System.Action? meanwhile = null)
    {
        visitor.WaitUntil(() => Visitor.IsReady(button), button);
        var place = PointerScript.PlaceOf(Visitor.Find(button)!);
        visitor.Host.Pointer.Down(0, place.X, place.Y);
        visitor.Wait(seconds);
        meanwhile?.Invoke();
        visitor.Host.Pointer.Up(0, place.X, place.Y);
        visitor.Wait(0.3f);
    }

    /// <summary>Back, until something is there again.</summary>
    public static void Leave(this Visitor visitor, string sign)
    {
        visitor.Tap(40, 604);
        visitor.WaitUntil(() => Visitor.IsReady(sign), sign);
        visitor.Wait(0.5f);
    }

    sealed record Rubies(int amount) : Product
    {
        public int productNumber => 1;
        public Product.Type productType => Product.Type.Ruby;
        public ProductParametersData? productParameters => null;
    }
}
