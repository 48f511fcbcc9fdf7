/*
 * Runs the coin exchange as a full screen in front of the shop's stall. CoinExchange does the
 * exchanging and reports its mode to OnChange, which fits the back button, the keeper's face and
 * his words to it. The popup after an exchange calls back on OK, and the list is shown again.
 */
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Coins for stones, at the same stall.</summary>
public sealed class ShopCoinScene : SceneRoot, IStonePurchaseableScene
{
    [Layout] CoinExchange exchange = null!;
    [Layout] SerifManager serif = null!;

    ShopCommonScene shopCommonScene = null!;

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        // Fetched before the exchange is set up, because OnChange and Say both use its
        // characterImage.
        shopCommonScene = sceneManager.GetScene<ShopCommonScene>()!;
        shopCommonScene.MoveCharacterToLeft(immediately: true);
        exchange.Setup(OnChange);
        Say("shop_coin");
    }

    public void OnStonePurchased() => exchange.ShowAmounts();

    public void OnClickExchangeCompletedOkButton() => exchange.ShowList();

    /// <summary>
    /// The sound that CoPlaySe of ShopPurchaseAnimationManager plays for coins.
    /// </summary>
    protected override IEnumerable<string> GetSoundNames() => ["se_get_coin"];

    protected override void Init()
    {
        base.Init();
        generalHeader.Setup(nameof(ShopCoinScene), GeneralHeader.DisplayType.Description).HideHeaderIcon().HideHeaderTitle().ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, StoneSale.ReturnToShopTop);
    }

    void OnChange(CoinExchange.Mode mode)
    {
        // Stops the line of the previous mode, so that two voices do not overlap.
        BaseScene.StopAllVoices();
        // Only the list can be left with the back button; confirming, result and completion hide
        // it.
        if (mode == CoinExchange.Mode.List) generalBackButton.ShowImmediately();
        else generalBackButton.HideImmediately();
        shopCommonScene.characterImage.SetFaceType(mode is CoinExchange.Mode.Result ? Npc.FacialExpressionType.Happy : Npc.FacialExpressionType.Normal);
        switch (mode)
        {
            case CoinExchange.Mode.List: Say("shop_coin"); break;
            case CoinExchange.Mode.Confirm: Say("shop_coin_confirm"); break;
            // No words here: the balloon is emptied while he looks happy.
            case CoinExchange.Mode.Result: serif.Reset(); break;
            case CoinExchange.Mode.Complete: Say("shop_coin_complete"); break;
        }
    }

    void Say(string situation) => serif.SetNpcWord(NpcWordsMasterData.GetData(situation)).SetCharacterImage(shopCommonScene.characterImage).Play(playVoice: true);
}
