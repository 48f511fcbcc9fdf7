using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One battle: who against whom, how it goes, and the way in.</summary>
public sealed partial class FactionTopBattleSpot : BaseScript
{
    static readonly string[] moods = ["ピンチ！", "やや劣勢", "互角", "やや優勢", "優勢"];
    static readonly Color yellow = Color.Parse("#FFD21F"), red = Color.Parse("#E71858"), paper = Color.Parse("#FFFBEF"), ink = Color.Parse("#16121C");

    readonly PictureSlot _picture = new();

    [Layout] CroppedImage spotBackground = null!;
    [Layout] Graphic allyColor = null!;
    [Layout] Graphic opponentColor = null!;
    [Layout] CharacterImage allyCharacterImage = null!;
    [Layout] CharacterImage opponentCharacterImage = null!;
    [Layout] Image battleTypeText = null!;
    [Layout] Sprite[] battleTypeSpriteTexts = [];
    [Layout] SceneObject fire = null!;
    [Layout] SceneObject defenseFire = null!;
    [Layout] Text spotName = null!;
    [Layout] SceneObject[] spotRarity = [];
    [Layout] Text allyScore = null!;
    [Layout] Text opponentScore = null!;
    [Layout] Image allyGauge = null!;
    [Layout] Graphic opponentGauge = null!;
    [Layout] Image ratioPlate = null!;
    [Layout] Text ratioText = null!;
    [Layout] PlateButton joinTypeButton = null!;
    [Layout] SceneObject teamMemberWaiting = null!;
    [Layout] public BoostBalloon boost { get; private set; } = null!;
    [Layout] public ButtonBase joinButtleButton { get; private set; } = null!;

    PhaseWarData _phaseWarData = null!;
    FactionTopScene _factionTopScene = null!;

    public UiRect gauge => allyGauge.Rect;

    public bool isShowBoost => _phaseWarData?.teamNpcBond is { bondBoostStatus: Devote.BondBoostStatus.OnBoost };

    public void Setup(FactionTopScene scene, PhaseData phase, PhaseWarData war)
    {
        (_factionTopScene, _phaseWarData) = (scene, war);
        var (ally, opponent, spot) = (war.allyEntryData!, war.opponentEntryData!, war.spotData!);
        _picture.Load(_ => spot.LoadSpotAsync(spotBackground.Object), spotBackground.ReplaceSprite);
        var isRecapture = phase.termNumber == Season.TermNumber.Recapture;
        var isDefense = isRecapture && war.spot.ownerFactionId == ally.factionId;
        battleTypeText.Object.Active = isRecapture;
        battleTypeText.Sprite = battleTypeSpriteTexts[isDefense ? 1 : 0];
        (fire.Active, defenseFire.Active) = (!isDefense, isDefense);
        spotName.Value = spot.name;
        for (var i = 0; i < spotRarity.Length; i++) spotRarity[i].Active = i < spot.rarity;
        Show(allyCharacterImage, ally);
        Show(opponentCharacterImage, opponent);
        var (own, other) = (FactionData.GetToneColor(ally.factionId), FactionData.GetToneColor(opponent.factionId));
        (allyColor.Color, opponentColor.Color) = (own.WithAlpha(0.55f), other.WithAlpha(0.86f));
        (allyGauge.Color, opponentGauge.Color) = (own, other);
        (allyScore.Value, opponentScore.Value) = (ally.score.ToString(CultureInfo.InvariantCulture), opponent.score.ToString(CultureInfo.InvariantCulture));
        var share = ally.score + opponent.score <= 0 ? 0.5f : (float)(ally.score / (double)(ally.score + opponent.score));
        allyGauge.Fill = share;
        ShowRatio(share);
        teamMemberWaiting.Active = war.isTeamMemberParticipating;
        boost.Setup(war.teamNpcBond);
        UpdateJoinType();
    }

    protected override void OnDestroy()
    {
        _picture.Dispose();
        base.OnDestroy();
    }

    static void Show(CharacterImage portrait, PhaseWarEntryData entry) => portrait.SetupByNpcId(entry.npcId).OnCompleted(_ =>
    {
        if (portrait.IsGone()) return;
        portrait.SetFaceType(entry.facialExpressionType);
        portrait.eyeTweenType = CharacterImageBase.EyeTweenType.Stoped;
    });

    /// <summary>The battle that goes badly is the loudest.</summary>
    void ShowRatio(float share)
    {
        var step = share < 0.35f ? 0 : share < 0.46f ? 1 : share <= 0.54f ? 2 : share <= 0.65f ? 3 : 4;
        ratioText.Value = moods[step];
        ratioPlate.Color = step == 0 ? yellow : step > 2 ? red : paper;
        ratioText.Color = step > 2 ? paper : ink;
        ratioPlate.Rect.LocalScale = new(step == 0 ? 1.18f : 1);
    }
}
