using System.Globalization;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>All gifts of one leader, and what has been received.</summary>
public sealed class ConcedeRewardPopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] SceneObject grid = null!;
    [Layout] ConcedeRewardProductGridItem rewardItem = null!;

    public static void Open(int npcId, int given) => Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.CircleBlack)
        .SetTitle(NpcData.GetName(npcId) + " 献上報酬リスト")
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<ConcedeRewardPopup>(), new Param(npcId, given))
        .SetSize(new(973, 552)).SetButtonSetting(GeneralPopupButtonSetting.OnlyTopRightClose).Open();

    public override void InitWithParam(object popupParam)
    {
        var param = (Param)popupParam;
        foreach (var row in MasterData.devoterubyrewardmasters.Where(row => row.npcId == param.npcId).OrderBy(static row => row.devoteRuby))
            SceneObject.Instantiate(rewardItem, grid).Setup(row, row.devoteRuby <= param.given);
    }

    sealed record Param(int npcId, int given);
}

public sealed class ConcedeRewardProductGridItem : BaseScript
{
    static readonly Color grey = new(0.5f, 0.5f, 0.5f);

    [Layout] SceneObject received = null!;
    [Layout] SceneObject thumbnailRoot = null!;
    [Layout] Text needRuby = null!;
    [Layout] ColorTintGroup tint = null!;

    public void Setup(DevoteRubyRewardMasterData row, bool isReceived)
    {
        ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size110x110, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, thumbnailRoot).SetData(row.GetProductDataWithAmount()).SetOnClickDefault();
        received.Active = isReceived;
        tint.UpdateGraphics(includeInactive: false);
        tint.tintColor = isReceived ? grey : Color.White;
        needRuby.Value = row.devoteRuby.ToString("#,0", CultureInfo.InvariantCulture);
    }
}
