using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Server;

namespace Tour.Stops.Characters;

/// <summary>The server refuses to enhance a card, then to take it from its holder: each time its page comes back, and the next try works.</summary>
public sealed class CardTroubleStop : Stop
{
    public override string Name => "card-trouble";

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        visitor.GoToCharacters();
        var card = MyUserData.Instance!.skillCards.First(static card => card.equippedCharacterId > 0 && card.skillMasterData is { isCharacterSkill: false } && card.GetCanLevelUpToNextLevel());
        SkillCardData Now() => MyUserData.Instance!.skillCards.First(owned => owned.id == card.id);
        SkillCardDetailPopupScene.Open(Managers.Get<SceneManager>(), new SkillCardDetailPopupScene.Param { skillCardData = card, character = MyUserData.Instance!.GetCharacterFromId(card.equippedCharacterId) });
        var page = visitor.Await<SkillCardDetailPopupScene>();

        server.Next("skill_card/enhance", Trick.Error, 2002);
        Enhance();
        Answer();
        visitor.Picture("refused");
        if (Now().skillLevel != card.skillLevel) throw new TourException("the card has changed");
        Enhance();
        var show = visitor.Await<SkillCardEnhanceAnimationScene>();
        // Its scene stays after the end, hidden.
        bool IsShown() => show.Object.GetAllBelow<Canvas>().Any(static canvas => canvas.Enabled);
        visitor.WaitUntil(IsShown, "the show");
        visitor.Wait(0.8f);
        while (IsShown())
        {
            visitor.Tap(1030, 596);
            visitor.Wait(0.8f);
        }
        WaitForPage();
        visitor.Picture("enhanced");
        if (Now().skillLevel != card.skillLevel + 1) throw new TourException("the card has not changed");

        server.Next("character/skill_deck/change", Trick.Error, 2002);
        Detach();
        Answer();
        visitor.Picture("kept");
        if (Now().equippedCharacterId == 0) throw new TourException("the card has been taken away");
        Detach();
        visitor.WaitUntil(() => !Managers.Get<SceneManager>().IsActive<SkillCardDetailPopupScene>(), "the page closes");
        if (Now().equippedCharacterId != 0) throw new TourException("the card is still held");
        visitor.Wait(0.5f);
        visitor.WaitUntil(static () => !ShieldObject.IsEnabled(ShieldObject.Type.Clear), "free hands");

        void Press(string text)
        {
            visitor.WaitUntil(() => page.Object.GetAllBelow<PlateButton>(inactive: false).Any(button => button.text == text), text);
            visitor.Wait(0.7f);
            visitor.Tap(page.Object.GetAllBelow<PlateButton>(inactive: false).First(button => button.text == text).Object);
        }

        void Enhance()
        {
            Press("強化");
            Press("強化する");
        }

        void Detach()
        {
            Press("はずす");
            visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the question");
            visitor.Wait(0.4f);
            visitor.Tap("OkButton");
        }

        void Answer()
        {
            visitor.Wait(0.8f);
            visitor.WaitUntil(static () => Visitor.Find("OkButton") != null, "the message");
            visitor.Wait(0.5f);
            visitor.Tap(568, 222);
            WaitForPage();
        }

        void WaitForPage()
        {
            visitor.Wait(1);
            visitor.WaitUntil(static () => !ShieldObject.IsEnabled(ShieldObject.Type.Clear), "the page");
        }
    }
}
