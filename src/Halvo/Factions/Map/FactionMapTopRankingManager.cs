using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Who leads, beside the map.</summary>
public sealed class FactionMapTopRankingManager : BaseScript
{
    const float RowHeight = 45, RowShift = 8;

    [Layout] Text seasonText = null!;
    [Layout] SceneObject itemRoot = null!;
    [Layout] FactionMapTopRankingItem rankingItem = null!;
    [Layout] ShowHideTween panel = null!;

    public bool isDisplay { get; private set; }

    public void Setup(FactionTopInfoResponse info, PhaseData phase)
    {
        seasonText.Value = $"{phase.termNumber.GetLabel()} フェーズ{phase.phaseNumber}";
        while (itemRoot.Children.Count > 0) itemRoot.Children[0].Destroy();
        foreach (var row in info.factionRankings ?? [])
        {
            var item = SceneObject.Instantiate(rankingItem, itemRoot);
            item.Rect.AnchoredPosition = new(-RowShift * (row.rank - 1), -RowHeight * (row.rank - 1));
            item.Setup(row);
        }
    }

    public void Show()
    {
        if (isDisplay) return;
        isDisplay = true;
        SoundData.Play(SoundData.CommonSe.SlideIn);
        panel.Show();
    }

    public void Hide()
    {
        if (!isDisplay) return;
        isDisplay = false;
        SoundData.Play(SoundData.CommonSe.SlideOut);
        panel.Hide();
    }
}

public sealed class FactionMapTopRankingItem : BaseScript
{
    readonly PictureSlot _ground = new();
    readonly PictureSlot _emblem = new();

    [Layout] Image bgImage = null!;
    [Layout] Image rankImage = null!;
    [Layout] Image emblem = null!;
    [Layout] Text factionNameText = null!;
    [Layout] Text gainedSpotCountText = null!;
    [Layout] Sprite[] rankSprites = [];

    public void Setup(FactionRankData row)
    {
        rankImage.Sprite = rankSprites[System.Math.Clamp(row.rank, 1, rankSprites.Length) - 1];
        rankImage.Rect.LocalScale = new(row.rank == 1 ? 1.25f : 1);
        factionNameText.Value = FactionData.GetName(row.factionId);
        gainedSpotCountText.Value = string.Format(CultureInfo.InvariantCulture, "<size=15>支配度 </size>{0:#,0}", row.totalFlagCount);
        _ground.Load(_ => FactionData.LoadFactionMapRankingBg(Object, row.factionId), sprite => bgImage.ReplaceSprite(sprite));
        _emblem.Load(token => FactionData.LoadFactionEmblemAsync(Object, row.factionId, FactionData.FactionEmblemType.Size110x110, token), sprite => emblem.ReplaceSprite(sprite));
    }

    protected override void OnDestroy()
    {
        _ground.Dispose();
        _emblem.Dispose();
        base.OnDestroy();
    }
}
