using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class GachaDetailCardGridItem : GachaDetailGridItem
{
    [Layout] HalvoSkillCardBase skillCard = null!;

    GachaSkillCardData _skillData = null!;

    public override void Setup(object content)
    {
        _skillData = (GachaSkillCardData)content;
        skillCard.UpdateLayout(_skillData.skillMasterData!, rarityStarVisible: true);
        skillCard.UpdateSkillValue(_skillData.skillValueType, _skillData.skillValue);
    }

    [Layout]
    public void OnClickItem() => SkillCardDetailPopupScene.Open(sceneManager, new()
    {
        skillData = _skillData.skillMasterData,
        skillLevel = _skillData.skillLevel,
        skillValueType = _skillData.skillValueType,
        skillValue = _skillData.skillValue,
        showCharaBonusHighlight = false,
        enableMaxLevelButton = true,
    });
}
