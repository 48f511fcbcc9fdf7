/*
 * Stages a new player's first draw: a real draw opens the show, the server is then told to give
 * the tutorial card and move the progress on, and a pack made by hand is played in the open scene.
 * The guide must then speak while the tutorial card is fully lit.
 */
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Tour.Stops.Gacha;

/// <summary>The first draw of a new player: only the card that is spoken about shines.</summary>
public sealed class GiftStop : Stop
{
    public override string Name => "gift";

    public override void Run(Visitor visitor)
    {
        visitor.OpenGacha();
        visitor.Wait(3);
        ShelvesStop.Draw<GachaSkillAnimationScene>(visitor, "CardButton");
        var developer = visitor.Game!.Server!.Developer;
        developer.Give(new Halvo.Server.Prize(Product.Type.SkillCard, MasterData.Constant.TUTORIAL_SKILL_ID));
        developer.Progress(TutorialUtil.GachaEnd);
        // Gift and progress were set on the server alone; the client learns of them through this
        // call.
        var reload = Services.Get<UserService>().Userinfo();
        visitor.WaitUntil(() => reload.IsCompleted, "the player as a pupil");
        var pack = new GachaResultData(ShelvesStop.Find(Halvo.Models.Data.Gacha.ContentType.SkillCard), false);
        // The player owns the tutorial card by now. Without the filter it could lie in the pack
        // twice, and the search for it below might find the wrong one.
        var others = MyUserData.Instance!.skillCards.Select(static card => card.skillId).Where(static id => id != MasterData.Constant.TUTORIAL_SKILL_ID).Take(4);
        pack.SetData([.. others.Append(MasterData.Constant.TUTORIAL_SKILL_ID).Select(static id => new AcquiredSkillCardData { skillId = id, skillAmount = 1 })]);
        World.Find<GachaAnimationScene>()!.Play(pack);
        visitor.Wait(0.5f);
        visitor.Tap("SkipAllButton");
        visitor.WaitUntil(static () => World.Find<GachaResultScene>() != null && Visitor.Guide.character.Object.ActiveInHierarchy, "the word about the gift");
        visitor.Wait(2);
        visitor.Picture("talk");
        var gift = World.FindAll<GachaResultCard>().First(static card => card.cardData?.skillId == MasterData.Constant.TUTORIAL_SKILL_ID && card.Object.ActiveInHierarchy);
        // A light below 1 counts as shade.
        if (gift.Object.GetBelow<ButtonBase>()!.light < 1) throw new TourException("The card that is spoken about lies in the shade.");
        visitor.Tap(600, 560);
        visitor.WaitUntil(static () => Visitor.Guide.isHandDisplayed, "the way home");
        visitor.Wait(1);
    }
}
