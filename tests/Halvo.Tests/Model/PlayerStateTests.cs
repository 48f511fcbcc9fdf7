using System.Linq;
using System.Threading.Tasks;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Tests.Calls;
using Server.Tests;
using Xunit;

namespace Halvo.Tests.Model;

/// <summary>A new account of the local server, which knows the game's own documents.</summary>
public sealed class PlayerStateTests : IAsyncLifetime
{
    readonly ServerHouse house = new(options => options with { ContentFolder = ShippedContent.Folder, OpenStart = false });
    ServiceClient client = null!;
    UserinfoResponse player = null!;

    public async Task InitializeAsync()
    {
        client = await house.Player();
        RootService.OnReceiveClientDataJsonResponse(ShippedContent.ReadMaster());
        player = await client.Info();
        Assert.Same(player, MyUserData.Instance);
    }

    /// <summary>The home asks for most of them: one that threw would lock it at every start.</summary>
    [Fact]
    public void WhatTheDeviceRemembersWronglyIsForgotten()
    {
        var now = DateTimeUtil.Now;
        Preferences.DeleteAll();
        var expected = Remembered();
        foreach (var text in new[] { "", "きのう", "9223372036854775807", "99999999999999999999" })
        {
            foreach (var key in new[] { "hvo_news_date_lastest_read", "hvo_campain_gacha_start_date_latest_read", "hvo_campain_shop_start_date_latest_read", "hvo_LastUse_1st_character_id", "hvo_Rental_2nd_character_id", PlayerPrefsKey.ADV_SKIP_DATE })
                Preferences.Set(key, text);
            Assert.Equal(expected, Remembered());
        }

        string Remembered() => Json.Write(new object?[]
        {
            MyUserData.LoadLastReadNewsDate(), MasterData.HasGachaNotice(now), MasterData.HasShopNotice(now), StorySceneUtil.ReadSkipDay(),
            MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.LastUse), MyUserData.LoadRentalHistory(),
        });
    }

    [Fact]
    public void PartyIsReadyAndRemembered()
    {
        Assert.True(MyUserData.BattleLegalCheck());
        player.skillCards.First(card => card.equippedCharacterId != 0).SetEquippedCharacterId(0);
        Assert.False(MyUserData.BattleLegalCheck());

        var party = MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.LastUse);
        Assert.Equal(MasterData.firstSelectableCharacterMasterIds, party.Select(id => player.GetCharacterFromId(id)!.characterMasterId));
        MyUserData.SaveCharacterHistory(Enumerable.Reverse(party).ToList(), MyUserData.CharacterDeckHistoryKey.Pve);
        Assert.Equal(Enumerable.Reverse(party), MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.Pve));
        Assert.Equal(party, MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.LastUse));
    }

    [Fact]
    public void EachSlotShowsTheLookThenTheGearThenWhatTheCharacterCameIn()
    {
        foreach (var slot in player.characters[0].characterMaster!.canChangeVisuals)
        {
            var character = player.characters[0];
            Shows(character.characterMaster!.initialBattleItems.Find(item => item.categoryType == slot.categoryType)!.battleItemId);
            character.equippedBattleItem = new() { glove = 11, tops = 12, bottoms = 13, shoes = 14 };
            Shows(character.equippedBattleItem.GetBattleItemId(slot.categoryType));
            character.equippedVisualBattleItem = new(21, 22, 23, 24);
            Shows(character.equippedVisualBattleItem.GetBattleItemId(slot.categoryType));
            (character.equippedBattleItem, character.equippedVisualBattleItem) = (null, null);

            void Shows(int? gear)
            {
                if (!slot.canChange) return;
                Assert.Equal((slot.categoryType, gear), (slot.categoryType, character.GetDisplayBattleItemAssetBundleId(slot.categoryType)));
            }
        }
    }

    [Fact]
    public void CardRisesOnceCoinsCopiesAndSoulsSuffice()
    {
        var card = player.skillCards[0];
        var (now, next) = (card.skillLevelMasters!.Find(row => row.level == 1)!, card.skillLevelMasters!.Find(row => row.level == 2)!);
        player.user.coin = now.requiredCoinToNextLevel;
        card.totalGotCount = next.requiredTotalSkillCardCount;
        player.userSouls = [.. now.requiredSoulToNextLevelInfo.Select(price => new UserSoulData { soulId = price.soulId, havingAmount = price.requiredAmount })];
        Assert.True(card.GetCanLevelUpToNextLevel());

        player.user.coin--;
        Assert.False(card.GetCanLevelUpToNextLevel());
        player.user.coin++;
        card.totalGotCount--;
        Assert.False(card.GetCanLevelUpToNextLevel());
        card.totalGotCount++;
        player.userSouls[^1].havingAmount--;
        Assert.False(card.GetCanLevelUpToNextLevel());
    }

    public Task DisposeAsync()
    {
        client.Dispose();
        house.Dispose();
        return Task.CompletedTask;
    }
}
