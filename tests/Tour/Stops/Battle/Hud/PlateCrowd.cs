using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Tour.Stops.Battle.Hud;

/// <summary>Six fighters close together, again and again in another order. Each plate is drawn alone: no two may need the same place.</summary>
public sealed class PlateCrowd
{
    const int Crowds = 24, Width = 4, Height = 3;

    /// <summary>Of the pixels in which two plates differ from the ground: outlines may touch.</summary>
    const int Touching = 30;

    const int Visible = 90;

    const int HalfFace = 9;

    const float FaceHeight = 1.2f;

    static readonly BattleCharacter.SkillEffectType[] signs =
    [
        BattleCharacter.SkillEffectType.PowerBuff, BattleCharacter.SkillEffectType.DefenseBuff, BattleCharacter.SkillEffectType.Counter,
        BattleCharacter.SkillEffectType.HealBuff, BattleCharacter.SkillEffectType.TechniqueDebuff, BattleCharacter.SkillEffectType.CriticalRateBuff,
    ];

    static readonly Color32 ground = new(70, 59, 120, 255);

    readonly List<string> faults = [];
    readonly List<Pixels> pictures = [];

    public void Run(Visitor visitor)
    {
        var random = new Random(61);
        foreach (var (isOnline, isMirrored) in new[] { (false, false), (true, false), (true, true) })
        {
            var logic = new RehearsalLogic(isOnline: isOnline, isMirrored: isMirrored);
            if (!isOnline) logic.BringNextWave(4);
            foreach (var one in logic.characters) Prepare(one, isOnline);
            using var battle = new Rehearsal(visitor.Host, logic, battle => battle.ShowPlates());
            visitor.Wait(2);
            for (var i = 0; i < Crowds / 3; i++)
            {
                Gather(battle, random);
                visitor.Wait(0.5f);
                Look(visitor, battle, $"{(isOnline ? "online" : "quest")}{(isMirrored ? ", mirrored" : "")} {i}");
            }
        }
        visitor.Sheet("crowds", 3, pictures, static picture => picture);
        if (faults.Count > 0) throw new TourException(string.Join("\n", faults));
    }

    /// <summary>Large numbers, barriers, long names and the sign of those who play by themselves, on both sides.</summary>
    static void Prepare(BattleCoreCharacter one, bool isOnline)
    {
        var number = (int)one.id;
        one.Update(new BattleCharacterData
        {
            currentHp = number == 5 ? 96 : 1000 + number * 37, maxHp = number == 6 ? 9000 : 1300, currentBarrier = number % 3 == 0 ? 0 : number == 4 ? 1186 : 100 + number * 33, currentAp = 6, position = new PointData(one.position.x, one.position.y), moveCoolTimeMs = 8000,
            skillEffects = [.. signs.Take(number).Select(BattleCharacterSkillEffectData.Create)], passiveEffects = [], availableSkills = [],
        });
        if (!isOnline) return;
        one.SetAiMode(number % 3 != 1);
        if (number is 1 or 5) one.OverrideName("夕焼け横丁の用心棒たち");
    }

    static void Gather(Rehearsal battle, Random random)
    {
        var (left, top) = (random.Next(battle.stageSizeX - Width + 1), random.Next(battle.stageSizeY - Height + 1));
        var cells = Enumerable.Range(0, Width * Height).ToArray();
        random.Shuffle(cells);
        var people = battle.logic.GetActiveCharacters().ToList();
        for (var i = 0; i < people.Count; i++) people[i].SetPosition(left + cells[i] % Width, top + cells[i] / Width);
        battle.playerController.AppearImmediatelyAll();
        battle.stageScene.cameraController.FocusTurn(battle.logic);
        battle.stageScene.cameraController.FinishInterpolation();
    }

    void Look(Visitor visitor, Rehearsal battle, string crowd)
    {
        pictures.Add(visitor.Host.Capture());
        var curtain = new SceneObject("Curtain").Add<Canvas>();
        (curtain.Camera, curtain.Order) = (BaseScene.instance!.camera2d, 20);
        var cloth = new SceneObject("Cloth", curtain.Object).Add<Image>();
        (cloth.Plain, cloth.Color, cloth.Rect.SizeDelta) = (true, ground, new(3000, 3000));
        var plates = battle.playerController.players.Select(static player => (player, plate: (BattleTopAvatarStatus)player.focusableTopAvatarStatus!)).ToList();
        var places = new List<(string Name, bool[] Covers)>();
        foreach (var (player, plate) in plates)
        {
            foreach (var (_, other) in plates) other.Object.Parent!.Active = other == plate;
            visitor.Host.Step();
            places.Add(($"{player.character.name} at {player.viewPosition}", [.. visitor.Host.Capture().Data.Select(IsCovered)]));
        }
        foreach (var (_, plate) in plates) plate.Object.Parent!.Active = true;
        foreach (var (name, covers) in places)
            foreach (var (player, _) in plates)
            {
                var face = battle.stageScene.camera3d.WorldToScreen(player.worldPosition + BattleCameraController.GetBillboardVector(FaceHeight));
                var covered = 0;
                for (var y = (int)face.Y - HalfFace; y < face.Y + HalfFace; y++)
                    for (var x = (int)face.X - HalfFace; x < face.X + HalfFace; x++)
                        if (x >= 0 && x < Screen.Width && y >= 0 && y < Screen.Height && covers[y * (int)Screen.Width + x]) covered++;
                if (covered > 0) faults.Add($"{crowd}: {name} lies on the face of {player.character.name} at {player.viewPosition}: {covered}");
            }
        curtain.Object.Destroy();
        for (var i = 0; i < places.Count; i++)
            for (var j = 0; j < i; j++)
            {
                var shared = 0;
                for (var k = 0; k < places[i].Covers.Length; k++)
                    if (places[i].Covers[k] && places[j].Covers[k]) shared++;
                if (shared > Touching) faults.Add($"{crowd}: {places[j].Name} and {places[i].Name} share {shared} pixels");
            }
    }

    static bool IsCovered(Color32 pixel) => Math.Abs(pixel.R - ground.R) + Math.Abs(pixel.G - ground.G) + Math.Abs(pixel.B - ground.B) > Visible;
}
