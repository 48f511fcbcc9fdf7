using System;
using System.Globalization;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Says on a category's door until when its next event lasts.</summary>
public sealed class GachaEventLabel : Component, IUiComponent
{
    [Layout] Text endAtText = null!;
    [Layout] Gacha.ContentType contentType = default;

    public void Setup(DateTime now)
    {
        var first = MasterData.gachas.Where(gacha => gacha.isEvent && gacha.IsOpen(now) && gacha.contentType == contentType).MinBy(gacha => gacha.endAt);
        Object.Active = first != null;
        if (first != null) endAtText.Value = $"イベント開催中 {first.endAt.ToString("M/d", CultureInfo.InvariantCulture)}<size=14>まで</size>";
    }
}
