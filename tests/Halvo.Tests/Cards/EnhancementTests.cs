/*
 * Plays the detail page of a skill card against a running server: raising its level, being
 * refused, and taking it out of a deck. The constructor signs in, loads master data, has the
 * server give cards and coins, and only then fetches the user data that the client works from.
 * Tests go through Open, which waits until the page takes input, then Enhance or a detach, and
 * compare MyUserData with what the page shows. Developer.Next makes a single coming call fail.
 */
using System.IO;
using System.Linq;
using Ardun.Data;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;
using Halvo.Tests.Net;
using Xunit;
using Error = Halvo.Models.Data.Error;

namespace Halvo.Tests.Cards;

/// <summary>A card of the player on its page, against the real server.</summary>
public sealed class EnhancementTests : OnlineTest
{
    const int Skill = 3000;

    /// <summary>
    /// Counts the calls of onChange, which should come once for each successful enhancement and not
    /// for a refusal.
    /// </summary>
    int told;

    public EnhancementTests()
    {
        SignIn();
        GameLayouts.Open();
        Result(Services.Get<RootService>().ClientDataJson());
        // The code with which the refusal tests let the server answer.
        SetErrors((1002, Error.ActionType.ApplicationDecide));
        // Each skill gets a bare effect row for level 1, put in before
        // MakeSkillEffectMasterDataTable is called.
        MasterData.skills.Select(skill => new SkillEffectMasterData { id = skill.id, skillId = skill.id, skillLevel = 1, explanation = "", skillEffectForDisplayList = [] }).ToList().CreateTable();
        SkillData.MakeSkillEffectMasterDataTable();
        // Given on the server first, so that the Userinfo call below brings them to the client.
        Server.Developer.Give(new Prize(Product.Type.SkillCard, Skill, 20));
        Server.Developer.Give(new Prize(Product.Type.Coin, 0, 10_000));
        Result(Services.Get<UserService>().Userinfo());
    }

    /// <summary>
    /// Looked up anew at each use, so a level is read from the current user data and not from an
    /// object held since before the call.
    /// </summary>
    static SkillCardData Card => MyUserData.Instance!.skillCards.First(card => card.skillId == Skill);

    static bool IsShielded => ShieldObject.IsEnabled(ShieldObject.Type.Clear);

    /// <summary>
    /// An open page under a shield doesn't count, as a test would go on before the page takes
    /// input.
    /// </summary>
    static bool IsPageOpen(SkillCardDetailPopupScene popup) => popup.Object.GetBelow<SkillCardDetail>()!.Object.Parent!.Get<PopupCommonEffect>()!.isOpen && !IsShielded;

    SkillCardDetailPopupScene Open(SkillCardData card)
    {
        SkillCardDetailPopupScene.Open(Scenes, new SkillCardDetailPopupScene.Param { skillCardData = card, onChange = () => told++ });
        Wait(() => Scenes.GetActiveScene<SkillCardDetailPopupScene>() is { } popup && IsPageOpen(popup));
        return Scenes.GetActiveScene<SkillCardDetailPopupScene>()!;
    }

    /// <summary>
    /// Returns without waiting for the outcome; the caller waits for the level, the page or the
    /// animation.
    /// </summary>
    void Enhance(SkillCardDetailPopupScene popup)
    {
        popup.OnClickEnhance();
        Wait(() => !IsShielded);
        popup.OnClickEnhanceOk();
    }

    void Close(SkillCardDetailPopupScene popup)
    {
        popup.TryClose();
        Wait(() => Scenes.GetActiveScene<SkillCardDetailPopupScene>() == null && !IsShielded);
    }

    [Fact]
    public void A_card_rises_level_by_level_whether_the_player_looks_on_or_not()
    {
        var popup = Open(Card);
        // There is no clip among the layouts: this one is over at once.
        Enhance(popup);
        // The level is part of the condition because the page alone might still count as open
        // before the answer has come.
        Wait(() => Card.skillLevel == 2 && IsPageOpen(popup));
        Assert.Equal(1, told);

        var player = Scenes.GetActiveScene<SkillCardEnhanceAnimationScene>()!.Object.GetBelow<ClipPlayer>()!;
        var manager = player.Get<SkillCardEnhanceAnimationManager>()!;
        var front = manager.Object.Find("Front")!.Get<Canvas>()!;
        // With a real clip the next rises last long enough to be watched and skipped.
        player.Clip = Clip.Parse("Enhance", File.ReadAllText(Path.Combine(GameLayouts.Content, "resources/Cards/Enhance.clip")), "Enhance.clip");
        Enhance(popup);
        Wait(() => front.Enabled);
        // The new level is in the user data while the animation is still running.
        Assert.Equal(3, Card.skillLevel);
        Assert.False(IsPageOpen(popup));
        // The key of the phone does not break it off.
        popup.TryClose();
        // Gives a close that was wrongly accepted time to show.
        Frames(30);
        Assert.True(front.Enabled);
        Wait(() => IsPageOpen(popup));
        Assert.False(front.Enabled);

        Enhance(popup);
        Wait(() => front.Enabled);
        manager.OnClickSkip();
        // One skip does not end the animation: front is still there two frames later, and the page
        // returns after the further calls.
        Frames(2);
        Assert.True(front.Enabled);
        manager.OnClickSkip();
        manager.OnClickSkip();
        Wait(() => IsPageOpen(popup));
        // Three rises from level 1 make level 4, with one call of onChange each.
        Assert.Equal((4, 3, false), (Card.skillLevel, told, front.Enabled));
        Close(popup);
    }

    [Fact]
    public void A_refusal_leads_back_to_the_card()
    {
        var popup = Open(Card);
        var level = Card.skillLevel;
        Server.Developer.Next("skill_card/enhance", Trick.Error, 1002);
        Enhance(popup);
        Wait(() => IsPageOpen(popup));
        // The refusal changed neither level nor count. The trick is then used up, so the same page
        // can enhance again.
        Assert.Equal((level, 0), (Card.skillLevel, told));
        Enhance(popup);
        Wait(() => Card.skillLevel == level + 1 && IsPageOpen(popup));
        Close(popup);
        Errors.Clear();
    }

    [Fact]
    public void A_card_is_taken_from_its_deck_unless_the_server_refuses()
    {
        // Needs a card that sits in a deck and is not a character's own.
        var held = MyUserData.Instance!.skillCards.First(card => card.equippedCharacterId > 0 && !card.skillMasterData!.isCharacterSkill);
        var count = MyUserData.Instance.skillCards.Count(card => card.equippedCharacterId == held.equippedCharacterId);
        var popup = Open(held);
        void Detach()
        {
            popup.OnClickDetachCard();
            Wait(() => !IsShielded && Popups.Popups.Any());
            // Confirms by a tap on the button, so the popup must be there and the shield gone
            // first.
            Host.Pointer.Tap(OpenPopup().okButton.Object);
        }

        Server.Developer.Next("character/skill_deck/change", Trick.Error, 1002);
        Detach();
        // Refused, the page stays open; the second attempt closes it.
        Wait(() => IsPageOpen(popup));
        Detach();
        Wait(() => Scenes.GetActiveScene<SkillCardDetailPopupScene>() == null && !IsShielded);
        // held must still carry the character's id from before the change for this count; the
        // card's present state is looked up by its id.
        Assert.Equal(count - 1, MyUserData.Instance!.skillCards.Count(card => card.equippedCharacterId == held.equippedCharacterId));
        Assert.Equal(0, MyUserData.Instance.skillCards.First(card => card.id == held.id).equippedCharacterId);
        Errors.Clear();
    }
}
