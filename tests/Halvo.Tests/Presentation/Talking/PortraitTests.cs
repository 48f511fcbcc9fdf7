/*
 * Checks that a portrait loads the right character and moves eyes and mouth. The constructor opens
 * the layouts, starts the scene and feeds in the master data before the portrait is made; Fill
 * supplies pictures for two characters. IsShown tells whether the image for the eyes or mouth is
 * enabled, which is how movement is observed.
 */
using System.Linq;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Tests.Assets;
using Server.Tests;
using Xunit;

namespace Halvo.Tests.Presentation;

public sealed class PortraitTests : BundleTest
{
    /// <summary>
    /// Nobody gets no pictures in Fill and serves as the character that cannot be loaded.
    /// </summary>
    const int Gaku = 101, Rin = 102, Nobody = 103;

    readonly CharacterImage portrait;

    public PortraitTests()
    {
        GameLayouts.Open();
        BaseScene.Start();
        RootService.OnReceiveClientDataJsonResponse(ShippedContent.ReadMaster());
        portrait = new SceneObject("Portrait", new SceneObject("Stage").Add<Canvas>().Object).Add<CharacterImage>();
        Frames(1);
    }

    protected override void Fill()
    {
        // Each character needs a base picture and four parts for every facial expression, with the
        // names of the expressions in lower case.
        foreach (var id in new[] { Gaku, Rin })
            Bundles.Add($"npc__{id}", 8, [$"npc_{id}_talk/base.png", .. from face in System.Enum.GetNames<Npc.FacialExpressionType>()
                                                                        from part in new[] { "eye_open", "eye_close", "mouth_open", "mouth_close" }
                                                                        select $"npc_{id}_talk/{face.ToLowerInvariant()}_{part}.png"]);
    }

    bool IsShown(string part) => portrait.Object.Find($"Image/{part}")!.Get<Image>()!.Enabled;

    [Fact]
    public void The_last_one_asked_for_is_shown_and_a_missing_one_leaves_nobody()
    {
        // Both are asked for without waiting between them. Both operations complete, but the
        // portrait must end up with the later one, whichever load finishes first.
        var (first, second) = (portrait.SetupByNpcId(Gaku), portrait.SetupByNpcId(Rin));
        Wait(() => first.IsCompleted && second.IsCompleted);
        Frames(2);
        Assert.Equal((Rin, true, true), (portrait.npc!.id, portrait.isLoaded, portrait.graphic.Enabled));

        var back = portrait.SetupByNpcId(Gaku);
        // The old picture disappears as soon as another character is asked for, not when the new
        // one has arrived.
        Assert.False(portrait.graphic.Enabled);
        Wait(() => back.IsCompleted);
        Assert.Equal(Gaku, portrait.npc.id);
        // Asking for the character already shown is complete at once, without a wait.
        Assert.True(portrait.SetupByNpcId(Gaku).IsCompleted);
        Assert.True(portrait.SetupByNpcId(Nobody).Exception != null);
    }

    [Fact]
    public void Eyes_and_mouth_move_and_come_to_rest()
    {
        // No character is set up yet, so there is no face to change and the call returns false.
        Assert.False(portrait.SetFaceType(Npc.FacialExpressionType.Happy));
        portrait.SetupByNpcId(Rin);
        Wait(() => portrait.isLoaded);
        // At rest the eye image is hidden, since the base picture is enough; it appears when the
        // eyes move.
        Assert.False(IsShown("Eye"));
        Wait(() => IsShown("Eye"), 2);
        portrait.eyeTweenType = CharacterImageBase.EyeTweenType.Stoped;
        Assert.False(IsShown("Eye"));

        portrait.mouthTweenType = CharacterImageBase.MouthTweenType.Tweening;
        Wait(() => IsShown("Mouth"), 1);
        // Does not stop at once: the movement runs on until the mouth image is hidden, and then
        // the type changes to Stoped by itself.
        portrait.mouthTweenType = CharacterImageBase.MouthTweenType.WillStopAfterClose;
        Wait(() => !IsShown("Mouth"), 1);
        Assert.Equal(CharacterImageBase.MouthTweenType.Stoped, portrait.mouthTweenType);

        // A face other than the resting one needs both images, even with the movements stopped;
        // resetting hides them again.
        Assert.True(portrait.SetFaceType(Npc.FacialExpressionType.Happy));
        Assert.True(IsShown("Eye") && IsShown("Mouth"));
        portrait.ResetFaceType();
        Assert.False(IsShown("Eye") || IsShown("Mouth"));
    }
}
