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
    Sort.OrderType _sortOrder = Sort.OrderType.Desc;

    public enum SortType { VoteCount = 0, SpotGrade = 1, SpotFlagCount = 2 }

    public string sortLabel => ToDisplayString(_sortType) + (_sortOrder == Sort.OrderType.Desc ? " ▼" : " ▲");

    public void Setup(IEnumerable<SeasonSpotWithVoteInfoData> spots, Action<SeasonSpotWithVoteInfoData> onClick)
    {
        _records = [.. spots.Select(spot => new FactionExecutiveVoteSpotListItemData(voteItem.Object, spot, onClick))];
        ShowSorted();
    }

    /// <summary>Lets the player choose another order.</summary>
    public void OpenSort(Action onChanged)
    {
        List<ISortCommonPopupSortTypeData> keys = [.. Enum.GetValues<SortType>().Select(static type => new SortButtonData(type))];
        SortCommonPopup.Open(new SortCommonPopupContentParam(keys, keys[(int)_sortType], _sortOrder).SetDesignType(SortCommonPopup.DesignType.ThreeItemsPerRow).OnClickOKButton((hasChanged, key, order) =>
        {
            if (!hasChanged) return;
            (_sortType, _sortOrder) = (((SortButtonData)key).sortType, order ?? _sortOrder);
            ShowSorted();
            onChanged();
        }));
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

    /// <summary>Where the row of a spot ends towards the map, if it is in sight.</summary>
    public Vector3? FindRowEnd(SeasonSpotWithVoteInfoData spot) => Object.GetAllBelow<FactionMapVoteListItem>(inactive: false).FirstOrDefault(item => item.IsOf(spot))?.end;

    static string ToDisplayString(SortType type) => type switch { SortType.VoteCount => "投票数", SortType.SpotGrade => "グレード", SortType.SpotFlagCount => "支配度", _ => "" };

    void ShowSorted()
    {
        ClearData();
        var rows = _records.OrderBy(record => _sortType switch { SortType.VoteCount => record.spot.numberOfVotes, SortType.SpotGrade => record.spot.spotData!.rarity, _ => record.spot.flagCount });
        Append(_sortOrder == Sort.OrderType.Desc ? rows.Reverse() : rows);
        scrollRect.VerticalPosition = 1;
    }

    sealed class SortButtonData(SortType type) : ISortCommonPopupSortTypeData
    {
        public SortType sortType => type;

        public string ToDisplayString() => FactionMapVoteList.ToDisplayString(type);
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

    static readonly Color nobody = Color.Parse("#908582");

    readonly PictureSlot _emblem = new();

    [Layout] UiRect root = null!;
    [Layout] SceneObject selectionRoot = null!;
    [Layout] Image bgImage = null!;
    [Layout] Image emblemImage = null!;
    [Layout] Text spotNameText = null!;
    [Layout] Text votedCountText = null!;
    [Layout] MapIconNotice noticeIcon = null!;

    /// <summary>The middle of the left edge.</summary>
    public Vector3 end => root.Placement.ToWorld(new(root.Area.X, root.Area.Y + root.Area.Height / 2, 0));

    public bool IsOf(SeasonSpotWithVoteInfoData spot) => data?.spot == spot;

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
        bgImage.Color = nobody;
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
