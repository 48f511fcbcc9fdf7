using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Tells what a spot is and who holds it. Opened from a chat, it takes a vote.</summary>
public sealed class FactionMapSpotWindow : SceneRoot
{
    const float Height = 330, VoteHeight = 500, VoteY = 85;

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

    /// <summary>Over any screen. Afterwards it goes, unless it belongs to the map below.</summary>
    public static void Show(SceneManager scenes, SeasonSpotForListData spot, SpotInfoForChatResponse? info = null)
    {
        var vote = info is { isFactionExecutive: true, factionExecutiveVoteRemainingCount: not null } ? info : null;
        if (scenes.GetActiveScene<FactionMapSpotWindow>() is { } there)
        {
            Open(there, null);
            return;
        }
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        scenes.AddScene<FactionMapSpotWindow>(() =>
        {
            wait.Dispose();
            if (scenes.GetActiveScene<FactionMapSpotWindow>() is { } window) Open(window, () => scenes.RemoveScene<FactionMapSpotWindow>());
        });

        void Open(FactionMapSpotWindow window, System.Action? onClose)
        {
            window.Open(new FactionMapSpotWindowParam(spot.spotId, true, spot, onClose, vote));
            window.SetPosition(0, vote == null ? 0 : VoteY);
        }
    }

    public void Open(FactionMapSpotWindowParam popupParam)
    {
        param = popupParam;
        isOpen = true;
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

    public override bool TryClose()
    {
        if (!isOpen) return false;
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
