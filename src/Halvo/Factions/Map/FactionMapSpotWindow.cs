using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Tells what a spot is and who holds it. Opened from a chat, it takes a vote.</summary>
public sealed class FactionMapSpotWindow : SceneRoot
{
    const float Height = 330, VoteHeight = 500, VoteY = 85;
    /// <summary>On the map it belongs to the screen: chat and messages lie above it.</summary>
    const int OnMap = 22, AboveAll = 150;

    [Layout] Canvas canvas = null!;
    [Layout] UiRect root = null!;
    [Layout] FactionMapViewSpotPopupCommonPanel panel = null!;
    [Layout] SceneObject shade = null!;
    [Layout] PopupCommonEffect popupEffect = null!;
    [Layout] SceneObject voteRoot = null!;
    [Layout] Text totalVotedCount = null!;
    [Layout] FactionMapViewSpotVoteButton spotVoteButton = null!;

    FactionMapSpotWindowParam? param;

    /// <summary>Others can hide the window without closing it.</summary>
    public Canvas rootCanvas => canvas;

    public bool isOpen { get; private set; }

    /// <summary>Over any screen, as the newest. Afterwards it goes, unless the map below has one of its own: that is as it was before.</summary>
    public static void Show(SceneManager scenes, SeasonSpotForListData spot, SpotInfoForChatResponse? info = null)
    {
        var vote = info is { isFactionExecutive: true, factionExecutiveVoteRemainingCount: not null } ? info : null;
        var below = scenes.GetActiveScene<FactionMapSpotWindow>();
        var before = below is { isOpen: true } ? below.param : null;
        var place = below?.popupEffect.Rect.AnchoredPosition ?? default;
        if (below != null) scenes.DestroyScene(typeof(FactionMapSpotWindow));
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        scenes.AddScene<FactionMapSpotWindow>(() =>
        {
            wait.Dispose();
            if (scenes.GetActiveScene<FactionMapSpotWindow>() is not { } window) return;
            window.Open(new FactionMapSpotWindowParam(spot.spotId, true, spot, () => Leave(window), vote));
            window.SetPosition(0, vote == null ? 0 : VoteY);
        });

        void Leave(FactionMapSpotWindow window)
        {
            if (below == null) scenes.RemoveScene<FactionMapSpotWindow>();
            if (before == null) return;
            window.Open(before);
            window.SetPosition(place.X, place.Y);
        }
    }

    public void Open(FactionMapSpotWindowParam popupParam)
    {
        param = popupParam;
        isOpen = true;
        canvas.Order = popupParam.shouldShowShield ? AboveAll : OnMap;
        root.Object.Active = popupParam.seasonSpotForListData != null;
        panel.SetHeight(popupParam.vote == null ? Height : VoteHeight);
        ShowVotes();
        if (popupParam.seasonSpotForListData is { } known) panel.SetSeasonSpotForListData(known);
        popupEffect.Open();
        shade.Active = popupParam.shouldShowShield;
        Services.Get<SpotService>().Info(popupParam.spotId, ct).OnCompleted(call =>
        {
            if (param != popupParam || !isOpen) return;
            if (call.Success) ShowFresh(call.Result.seasonSpot);
            else if (popupParam.seasonSpotForListData == null) OnClickCloseButton();
        });
    }

    public void SetPosition(float x, float y) => popupEffect.Rect.AnchoredPosition = new(x, y);

    public Sequence Close()
    {
        isOpen = false;
        return popupEffect.Close().OnEnd(() =>
        {
            if (!isOpen) shade.Active = root.Object.Active = false;
        });
    }

    /// <summary>Beside the map's spot it goes with that: the map is asked itself.</summary>
    public override bool TryClose()
    {
        if (!isOpen || param is { shouldShowShield: false }) return false;
        OnClickCloseButton();
        return true;
    }

    protected override void Init()
    {
        base.Init();
        isOpen = shade.Active = root.Object.Active = false;
    }

    void ShowVotes()
    {
        voteRoot.Active = param?.vote != null;
        if (param?.vote is not { } vote) return;
        totalVotedCount.Value = (vote.seasonSpot.numberOfVotes ?? 0).ToString("#,0", System.Globalization.CultureInfo.InvariantCulture);
        spotVoteButton.Setup(vote.factionExecutiveVoteRemainingCount ?? 0, vote.isFactionExecutiveVoted == true);
    }

    [Layout]
    void OnClickVoteButton()
    {
        if (param?.vote is not { } vote) return;
        SpotVoting.Ask(vote.seasonSpot, vote.seasonSpot.isPossibilityOfInvalidVotes == true, () =>
        {
            var wait = new ShieldObject(ShieldObject.Type.Clear);
            Services.Get<SpotService>().ExecutiveVote(vote.seasonSpot.id, ct).OnCompleted(sent =>
            {
                wait.Dispose();
                if (!sent.Success) return;
                if (sceneManager.GetScene<FactionTopScene>() is { } home) home.isDirty = true;
                vote.seasonSpot.numberOfVotes++;
                (vote.isFactionExecutiveVoted, vote.factionExecutiveVoteRemainingCount) = (true, vote.factionExecutiveVoteRemainingCount - 1);
                spotVoteButton.PlayNumber();
                ShowVotes();
            });
        });
    }

    void ShowFresh(SeasonSpotData spot)
    {
        if (!root.Object.Active)
        {
            root.Object.Active = true;
            panel.SetSeasonSpotForListData(spot);
        }
        panel.SetSpotLevelData(spot.level, spot.flagCount);
    }

    [Layout]
    void OnClickCloseButton()
    {
        if (!isOpen) return;
        var onClose = param?.onClose;
        Close().OnEnd(() => onClose?.Invoke());
    }
}
