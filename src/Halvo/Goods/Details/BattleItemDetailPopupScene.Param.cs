/*
 * Carries the gear, the two buttons and the callback for closing from the caller to the popup.
 * InitWithParam copies labels, sizes and states into the buttons once, so the Setup methods have
 * to run before Open; the click handlers are looked up at the click.
 */
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleItemDetailPopupScene
{
    public sealed class Param
    {
        public delegate void OnClickEvent(UserBattleItemData? owned);

        /// <summary>Counts before <see cref="battleItemData"/>.</summary>
        public UserBattleItemData? userBattleItemData { get; set; }

        public BattleItemData? battleItemData { get; set; }

        public int leftFontSize { get; set; } = LabelSize;
        public string leftLabel { get; set; } = "";
        public bool leftInteractable { get; set; }

        /// <summary>Without it there is no button.</summary>
        public OnClickEvent? onClickLeft { get; set; }

        public int rightFontSize { get; set; } = LabelSize;
        public string rightLabel { get; set; } = "";
        public bool rightInteractable { get; set; }
        public OnClickEvent? onClickRight { get; set; }
        public ProductData.OnCloseDetail? onClose { get; set; }

        /// <summary>
        /// The handler is set even for gear that cannot be sold, so the button stays visible but
        /// takes no press.
        /// </summary>
        public void SetupSellButton(UserBattleItemData itemData, OnClickEvent onClickSell)
        {
            leftInteractable = itemData.IsSellable();
            (leftFontSize, leftLabel, onClickLeft) = (LabelSize, leftInteractable ? "売却" : "売却不可", onClickSell);
        }

        public void SetupEnhanceButton(UserBattleItemData userBattleItem, OnClickEvent onPopupClickEnhance)
        {
            // Decided first, as label and size follow from it: at the highest level the longer
            // text gets size 22 instead of 24.
            rightInteractable = !userBattleItem.IsMaxLevel();
            (rightFontSize, rightLabel) = rightInteractable ? (LabelSize, "強化する") : (LongLabelSize, "ギアレベル最大");
            onClickRight = onPopupClickEnhance;
        }
    }
}
