using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>An own spot that somebody named in a chat: it takes rubies there as it does on the map.</summary>
public sealed class FactionMapOwnSpotWindow : SceneRoot, IEnhancePopupScene
{
    /// <summary>The purse lies beside the spot.</summary>
    const float SpotX = 90;

    [Layout] PopupCommonEffect purseEffect = null!;
    [Layout] FactionMapViewEnhanceLabelManager enhanceLabel = null!;
    [Layout] FactionMapSpotEnhancePopup spotEnhancePopup = null!;

    SpotInfoForChatResponse _info = null!;
    PhaseData _phase = null!;

    /// <summary>For visits outside the house, which keeps the account of its own.</summary>
    public UserRubyData userRubyData { get; private set; } = null!;

    public static void Open(SceneManager scenes, SpotInfoForChatResponse info)
    {
        // What is on its way to a spot of the map must not be taken for this one.
        scenes.GetActiveScene<FactionMapTopScene>()?.CloseOwnSpot();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        scenes.AddScene<FactionMapOwnSpotWindow>(wait.Dispose, info);
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _info = (SpotInfoForChatResponse)sceneParam;
        _phase = _info.phases.Find(phase => phase.id == _info.phaseId)!;
        userRubyData = new UserRubyData(MyUserData.Instance!.user.ruby, _info.rubySpotEnhanceRemainingCount, _info.rubySpotEnhanceRemainingCountNextResetAt);
    }

    public override void StartScene()
    {
        base.StartScene();
        RefreshUserEnhanceData(null);
        enhanceLabel.Show();
        purseEffect.Open();
        var isWarSpot = _info.phaseWars.Exists(war => war.spot?.spotId == _info.seasonSpot.spotId);
        spotEnhancePopup.Open(_info.seasonSpot, _phase, isWarSpot, SpotX, Close);
    }

    public override bool TryClose()
    {
        Close();
        return true;
    }

    public void RefreshUserEnhanceData(SeasonSpotData? spot) => enhanceLabel.RefreshUserEnhanceData(sceneManager.GetScene<FactionTopScene>()?.userRubyData ?? userRubyData, _phase);

    public void PunchRuby() => enhanceLabel.PunchRuby();

    void Close()
    {
        if (!spotEnhancePopup.isOpen) return;
        purseEffect.Close();
        spotEnhancePopup.Close(() => sceneManager.RemoveScene<FactionMapOwnSpotWindow>());
    }
}
