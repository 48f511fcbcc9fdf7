using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class SkillCardDetailPopupScene
{
    /// <summary>A soul that the next level takes.</summary>
    public sealed class RequiredSoul
    {
        [Layout] SceneObject _root = null!;
        [Layout] SceneObject _itemThumbnailRoot = null!;
        [Layout] Text _soulName = null!;
        [Layout] Text _requiredAmount = null!;

        ItemThumbnail? _itemThumbnail;

        internal void Hide() => _root.Active = false;

        public void Setup(RequiredSoulData requirement, int havingAmount)
        {
            _root.Active = true;
            var soul = SoulData.Get(requirement.soulId)!;
            _itemThumbnail ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size80x80, _itemThumbnailRoot);
            _itemThumbnail.Reset();
            _itemThumbnail.SetData(soul.productData);
            _soulName.Value = soul.name;
            _requiredAmount.Value = WithCommas(requirement.requiredAmount);
            _requiredAmount.Color = havingAmount < requirement.requiredAmount ? Const.HalvoAlert : Const.HalvoWhite;
        }
    }

    public sealed class UnderBonusItem
    {
        [Layout] UiRect _rectTransform = null!;
        [Layout] Vector2 _originalPosition = default;

        public void SetPosition(Vector2 offset) => _rectTransform.AnchoredPosition = _originalPosition + offset;
    }
}
