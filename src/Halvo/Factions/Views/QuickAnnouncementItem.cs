using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>One piece of short news with the emblem of whom it is about.</summary>
public sealed class QuickAnnouncementItem : Component, IUiComponent
{
    [Layout] SceneObject symbolRoot = null!;
    [Layout] Text explanation = null!;
    [Layout] Text createdAt = null!;

    Symbol? _symbol;

    public void Setup(FactionQuickAnnouncementData data)
    {
        _symbol ??= Symbol.Create(symbolRoot);
        if (data.userSymbolSettingData != null) _symbol.Setup(data.userSymbolSettingData);
        else if (data.teamSymbolSettingData != null) _symbol.Setup(data.teamSymbolSettingData);
        else if (data.factionId is > 0 and { } faction) _symbol.Setup(faction, FactionData.FactionEmblemType.Size110x110);
        explanation.Value = data.body;
        var age = DateTimeUtil.Now - data.createdAt;
        createdAt.Value = age.Hours > 0 || age.Minutes >= 1 ? age.ToShortFormatString() + "前" : age.ToLastLoginFormatString(withPrefix: false);
    }
}
