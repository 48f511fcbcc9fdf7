using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Presentation;

/// <summary>Every expression of a portrait, then somebody who opens the mouth, speaks and blinks.</summary>
public sealed class PortraitsStop : SampleStop
{
    public override string Name => "portraits";

    public override (int Width, int Height) Size => (568, 320);

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        visitor.Show("Presentation/Talk");
        Visitor.Find("ground")!.Get<Image>()!.Sprite = Stage.Picture("adventure_background__town", "adventure_background_mypage");
        var speaker = World.Find<CharacterImage>()!;
        var balloon = World.Find<SerifBalloon>()!;
        speaker.SetupByNpcId(202);
        visitor.WaitUntil(() => speaker.isLoaded, "the portrait");

        balloon.HideImmediately();
        balloon.SetSerif(["<color=#E71858>抗争</color>まで、あと少し。", "準備はいい？"], name: speaker.npc!.name, onCompleteAllNeedClick: true);
        balloon.Show().OnComplete(() => balloon.Play(speaker));
        visitor.Sheet("speaking", 4, Enumerable.Range(0, 12), _ => visitor.Wait(0.13f));

        speaker.eyeTweenType = CharacterImageBase.EyeTweenType.Stoped;
        visitor.Sheet("faces", 4, speaker.npc.facialExpressionData!.usableExpressionTypes, face =>
        {
            speaker.SetFaceType(face, CharacterImageBase.EyeType.Open, CharacterImageBase.MouthType.Open);
            visitor.Wait(0.05f);
        });
        speaker.Object.GetAbove<Canvas>()!.Object.Destroy();
        Shop(visitor);
    }

    static void Shop(Visitor visitor)
    {
        visitor.Show("Presentation/Shop");
        Visitor.Find("ground")!.Get<Image>()!.Sprite = Stage.Picture("adventure_background__town", "adventure_background_shop_indoor");
        var keeper = Visitor.Find("keeper")!.Get<CharacterImage>()!;
        keeper.SetupByNpcId(9002);
        visitor.WaitUntil(() => keeper.isLoaded, "the shopkeeper");
        var lines = MasterData.npcwordsmasters.Where(row => row.npcId == 9002).Take(2).ToList();
        World.Find<SerifManager>()!.SetNpcWords(lines).SetCharacterImage(keeper).Play(true);
        visitor.Wait(2);
        visitor.Picture("shop");
    }
}
