using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>All spots that can be voted for.</summary>
public sealed class FactionMapVoteList : ResizableScrollList<FactionExecutiveVoteSpotListItemData>
{
    [Layout] FactionMapVoteListItem voteItem = null!;

    List<FactionExecutiveVoteSpotListItemData> _records = [];
    SortType _sortType;

    public enum SortType { VoteCount = 0, SpotGrade = 1, SpotFlagCount = 2 }

    public string sortLabel => _sortType switch { SortType.VoteCount => "投票数順", SortType.SpotGrade => "グレード順", _ => "支配度順" };

    public void Setup(IEnumerable<SeasonSpotWithVoteInfoData> spots, Action<SeasonSpotWithVoteInfoData> onClick)
    {
        _records = [.. spots.Select(spot => new FactionExecutiveVoteSpotListItemData(voteItem.Object, spot, onClick))];
        ShowSorted();
    }

    public void ChangeSort()
    {
        _sortType = (SortType)(((int)_sortType + 1) % 3);
        ShowSorted();
    }

    public void SetSpotSelected(SeasonSpotWithVoteInfoData? spot)
    {
        foreach (var record in _records) record.isSelected = record.spot == spot;
        UpdateItemsData();
    }

    public void UpdateItemsData()
    {
        foreach (var item in Object.GetAllBelow<FactionMapVoteListItem>(inactive: false)) item.Show();
    }

    void ShowSorted()
    {
        ClearData();
        Append(_records.OrderByDescending(record => _sortType switch { SortType.VoteCount => record.spot.numberOfVotes, SortType.SpotGrade => record.spot.spotData!.rarity, _ => record.spot.flagCount }));
        scrollRect.VerticalPosition = 1;
    }
}

public sealed class FactionExecutiveVoteSpotListItemData(SceneObject itemPrefab, SeasonSpotWithVoteInfoData spot, Action<SeasonSpotWithVoteInfoData> onClick) : IResizableScrollListItemData
{
    public SceneObject itemPrefab { get; } = itemPrefab;
    public SeasonSpotWithVoteInfoData spot { get; } = spot;
    public Action<SeasonSpotWithVoteInfoData> onClick { get; } = onClick;
    public bool isSelected { get; set; }
}

/// <summary>Wider while it is chosen.</summary>
public sealed class FactionMapVoteListItem : ResizableScrollListItem<FactionExecutiveVoteSpotListItemData>
{
    const float Width = 272, SelectedWidth = 298;

    readonly PictureSlot _emblem = new();

    [Layout] UiRect root = null!;
    [Layout] SceneObject selectionRoot = null!;
    [Layout] Image bgImage = null!;
    [Layout] Image emblemImage = null!;
    [Layout] Text spotNameText = null!;
    [Layout] Text votedCountText = null!;
    [Layout] MapIconNotice noticeIcon = null!;

    public override Vector2 OnUpdateSize() => new(320, 72);

    public void Show()
    {
        if (data == null) return;
        root.Width = data.isSelected ? SelectedWidth : Width;
        selectionRoot.Active = data.isSelected;
        votedCountText.Value = data.spot.numberOfVotes.ToString("#,0", CultureInfo.InvariantCulture);
    }

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        var spot = data!.spot;
        spotNameText.Value = spot.spotData!.name;
        noticeIcon.Setup(spot.ownerFactionId, spot.vertexOfBonusMeshCount);
        emblemImage.Enabled = false;
        if (spot.ownerFactionId is { } owner)
        {
            bgImage.Color = FactionData.GetToneColor(owner);
            _emblem.Load(token => FactionData.LoadFactionEmblemAsync(Object, owner, FactionData.FactionEmblemType.Size110x110, token), sprite =>
            {
                emblemImage.ReplaceSprite(sprite);
                emblemImage.Enabled = sprite != null;
            });
        }
        Show();
    }

    protected override void OnWillClearData()
    {
        _emblem.Dispose();
        base.OnWillClearData();
    }

    [Layout] void OnClickButton() => data?.onClick(data.spot);
}
