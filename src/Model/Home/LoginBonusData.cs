using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo.Models.Data;

public class LoginBonusData : Identifiable
{
    public int id { get; set; }
    public int priority { get; set; }
    public int? npcId { get; set; }
    public LoginBonus.Type type { get; set; }
    public string assetBundleName { get; set; }
    public DateTime? startAt { get; set; }
    public DateTime? endAt { get; set; }
    public List<LoginBonusCumulativeData> loginBonusCumulativeList { get; set; }

    public LoginBonusData()
    {
    }

    public LoginBonusData(int id, DateTime startAt, DateTime endAt, LoginBonus.Type type,
        List<LoginBonusCumulativeData> loginBonusCumulativeList, string assetBundleName)
    {
        this.id = id;
        this.startAt = startAt;
        this.endAt = endAt;
        this.type = type;
        this.loginBonusCumulativeList = loginBonusCumulativeList;
        this.assetBundleName = assetBundleName;
    }

    public Operation<Asset<Sprite>> LoadBackgroundAsync(SceneObject? owner) => LoadSpriteAsync(owner, assetBundleName);
    public Operation<Asset<Sprite>> LoadBackgroundFromIdAsync(SceneObject? owner) => LoadSpriteAsync(owner, $"login_bonus_{id}_bg");
    public Operation<Asset<Sprite>> LoadTitleAsync(SceneObject? owner) => LoadSpriteAsync(owner, $"login_bonus_{id}_title");
    public Operation<Asset<Sprite>> LoadPopupAsync(SceneObject? owner, int characterId) =>
        LoadSpriteAsync(owner, $"login_bonus_{id}_popup_{characterId}");

    public Operation<Asset<Sprite>> LoadSpriteAsync(SceneObject? owner, string assetName) => RowPictures.Load(assetBundleName, assetName, owner);

    /// <summary>Ends at the very moment of <see cref="endAt"/>, a second earlier than other terms.</summary>
    public bool IsOpen(DateTime now) => !(startAt > now) && !(endAt <= now);

    /// <summary>Something was received with this login.</summary>
    public static bool ShouldDisplayLoginBonus(List<LoginBonusData> loginBonusList) => loginBonusList.Any(bonus =>
        bonus.loginBonusCumulativeList.Any(day => day.status == LoginBonus.AcquireStatus.Acquisition));
}
