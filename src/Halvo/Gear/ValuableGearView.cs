using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The good pieces among those that go, beside the reasons to keep them.</summary>
public sealed class ValuableGearView : BaseScript, IUiComponent
{
    const int Shown = 7;
    const float Step = 90;

    readonly List<ItemThumbnail> thumbnails = [];

    [Layout] Text reasons = null!;
    [Layout] Text more = null!;
    [Layout] SceneObject itemRoot = null!;
    [Layout] SceneObject visualEquipAlert = null!;

    /// <summary>False when there is nothing to think about.</summary>
    public bool Setup(IReadOnlyList<UserBattleItemData> going)
    {
        var (found, picked) = (ValuableGear.Find(going), ValuableGear.Pick(going));
        reasons.Value = found.ToString();
        visualEquipAlert.Active = found.isLastLook;
        var count = Math.Min(picked.Count, Shown);
        more.Value = picked.Count > count ? $"ほか{picked.Count - count}個" : "";
        for (var i = 0; i < count; i++)
        {
            if (i == thumbnails.Count) thumbnails.Add(ItemThumbnail.Create(ItemThumbnail.SizeType.Size80x80, itemRoot));
            thumbnails[i].Reset();
            thumbnails[i].SetData(picked[i]);
            thumbnails[i].Rect.AnchoredPosition = new((i - (count - 1) / 2f) * Step, 0);
        }
        return found.isAny;
    }
}
