using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;
using Achievement = Halvo.GpgsManager.Achievement;

namespace Halvo;

/// <summary>What the achievement service of a phone would list: everything there is to reach, and what has been.</summary>
public sealed class AchievementListPopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] Text count = null!;
    [Layout] SceneObject grid = null!;
    [Layout] AchievementTile tile = null!;

    public static GeneralPopup Open() => Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
        .SetTitle("実績").SetSize(new Vector2(780, 480)).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk)
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<AchievementListPopup>()).Open();

    public override void InitAsync(Action<bool> onComplete)
    {
        List<Achievement> all = [.. Enum.GetValues<Achievement>().Where(static achievement => achievement != Achievement.None)];
        count.Value = $"{all.Count}個のうち、{all.Count(GpgsManager.HasReportAchievement)}個を達成しました。";
        foreach (var achievement in all) SceneObject.Instantiate(tile, grid).Show(GetName(achievement), GpgsManager.HasReportAchievement(achievement));
        base.InitAsync(onComplete);
    }

    static string GetName(Achievement achievement) => achievement switch
    {
        Achievement.BattleRankClassNum_20 => "抗争 クラス20",
        Achievement.BattleRankClassNum_15 => "抗争 クラス15",
        Achievement.BattleRankClassNum_10 => "抗争 クラス10",
        Achievement.BattleRankClassNum_5 => "抗争 クラス5",
        Achievement.BattleRankCkassNum_1 => "抗争 クラス1",
        _ => "アリーナ ランク" + achievement.ToString()[^1],
    };
}

public sealed class AchievementTile : BaseScript, IUiComponent
{
    [Layout] Image ground = null!;
    [Layout] Sprite reachedSprite = null!;
    [Layout] Image mark = null!;
    [Layout] Sprite reachedMark = null!;
    [Layout] Text title = null!;

    public void Show(string name, bool isReached)
    {
        title.Value = name;
        if (!isReached) return;
        (ground.Sprite, mark.Sprite) = (reachedSprite, reachedMark);
        title.Color = Const.HalvoBlack;
    }
}
