/*
 * Opens the asset check screen from the developers' windows and presses its buttons by label
 * through the local Tap: two sounds, the sign-in, and at last a login bonus, whose scene has to
 * appear.
 */
using System.Linq;
using Engine;
using Halvo;

namespace Tour.Stops.Developer;

/// <summary>All sounds, the sign-ins, and a login bonus shown once more.</summary>
public sealed class DeveloperChecksStop : Stop
{
    public override string Name => "developer-checks";

    public override void Run(Visitor visitor)
    {
        visitor.OpenDeveloper();
        visitor.TapControl("画面", "素材の確認");
        var scene = visitor.Await<DebugCheckAssetScene>();
        visitor.ToggleDeveloper();
        visitor.WaitForScreen();
        Tap("CommonSe");
        Tap(nameof(SoundData.SkillGearItemSe));
        visitor.Picture("sounds");
        Tap("ログイン");
        visitor.Tap("GpgsButton");
        visitor.Picture("signin");
        Tap("ログインボーナス");
        visitor.Wait(0.2f);
        Tap("三つつづけて");
        visitor.Await<LoginBonusScene>();
        visitor.WaitForScreen();
        visitor.Wait(2);

        // The button is sought anew at every call, since tabs change which ones are active; First
        // throws if no active button bears exactly this label.
        void Tap(string label) => visitor.Tap(scene.Object.GetAllBelow<DebugCheckAssetButton>().First(button => button.IsActiveAndEnabled && button.Object.GetBelow<Text>()!.Value == label).Object);
    }
}
