using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>The headlines of the faction's paper.</summary>
public sealed class UnionNewsList : ResizableScrollList<UnionNewsListData>
{
    readonly List<UnionNewsListData> _listDatas = [];

    [Layout] UnionNewsListItem newsItem = null!;
    [Layout] SceneObject emptyText = null!;

    OnOpenNewsDetail? _callback;

    public delegate void OnOpenNewsDetail(UnionNewsListData news, IReadOnlyList<UnionNewsListData> all);

    /// <summary>Adds what is new.</summary>
    public void Setup(IEnumerable<FactionNewsData>? newsList, OnOpenNewsDetail callback)
    {
        _callback = callback;
        var added = (newsList ?? []).Where(news => !_listDatas.Exists(known => known.data.id == news.id)).Select(news => new UnionNewsListData(newsItem.Object, news, Open)).ToList();
        _listDatas.AddRange(added);
        emptyText.Active = _listDatas.Count == 0;
        if (added.Count == 0) return;
        Append(added);
    }

    void Open(UnionNewsListData news) => _callback?.Invoke(news, _listDatas);
}

public sealed record UnionNewsListData(SceneObject itemPrefab, FactionNewsData data, Action<UnionNewsListData> onClick) : IResizableScrollListItemData
{
    public string date => (DateTimeUtil.Now - data.createdAt).ToLastLoginFormatString(withPrefix: false);
}

public sealed class UnionNewsListItem : ResizableScrollListItem<UnionNewsListData>
{
    [Layout] Text time = null!;
    [Layout] Text title = null!;

    public override Vector2 OnUpdateSize() => new(478, 46);

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        (time.Value, title.Value) = (data!.date, data.data.subject);
    }

    [Layout] void OnClickItem() => data?.onClick(data);
}
