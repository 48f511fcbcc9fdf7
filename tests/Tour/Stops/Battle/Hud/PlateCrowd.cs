using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo;
using Halvo.BattleCore;
using Halvo.Models.Data;
using static Halvo.Models.Data.BattleCharacter.SkillEffectType;

namespace Tour.Stops.Battle.Hud;

/// <summary>Six fighters close together, again and again in another order. Each plate is drawn alone: no two may need the same place, and none a face.</summary>
public sealed class PlateCrowd(Visitor visitor)
{
    const int Crowds = 10, Width = 4, Height = 3;

    /// <summary>So many pixels are only outlines that meet.</summary>
    const int Touching = 32;

    /// <summary>How much the three colours of a pixel differ from the ground where something is seen.</summary>
    const int Seen = 90;

    /// <summary>Where the eyes are, above the feet, and half the side of a square around them.</summary>
    const float FaceHeight = 1.2f;
    const int HalfFace = 9;

    static readonly BattleCharacter.SkillEffectType[] signs = [PowerBuff, DefenseBuff, Counter, HealBuff, TechniqueDebuff, CriticalRateBuff];

    static readonly Color32 ground = new(70, 59, 120, 255);

    readonly Random random = new(61);
    readonly List<string> faults = [];
    readonly List<Pixels> pictures = [];

    public void Run()
    {
        Run(new RehearsalLogic(), "quest");
        Run(new RehearsalLogic(isOnline: true), "online");
        Run(new RehearsalLogic(isOnline: true, isMirrored: true), "mirrored");
        visitor.Sheet("crowds", 3, pictures, static picture => picture);
        if (faults.Count > 0) throw new TourException(string.Join("\n", faults));
    }

    void Run(RehearsalLogic logic, string name)
    {
        // Among them is a boss.
        if (logic.battleType == Halvo.Models.Data.Battle.Type.Pve) logic.BringNextWave(4);
        foreach (var one in logic.characters) Prepare(one, (int)one.id);
        using var battle = new Rehearsal(visitor.Host, logic, static battle => battle.ShowPlates());
        visitor.Wait(2);
        for (var i = 0; i < Crowds; i++)
        {
            Gather(battle);
            visitor.Wait(0.5f);
            var isStruck = i % 3 == 2;
            if (isStruck) Strike(battle, i / 3);
            pictures.Add(visitor.Host.Capture());
            Measure(battle, $"{name} {i}", isStruck);
        }
    }

    /// <summary>Large numbers, barriers, long names, many signs, and the mark of those who play by themselves, on both sides.</summary>
    static void Prepare(BattleCoreCharacter one, int number)
    {
        one.Update(new BattleCharacterData
        {
            currentHp = number == 5 ? 96 : 1000 + number * 37, maxHp = number == 6 ? 9000 : 1300, currentBarrier = number % 3 == 0 ? 0 : number == 4 ? 1186 : 100 + number * 33, currentAp = 6,
            position = new PointData(one.position.x, one.position.y), moveCoolTimeMs = 8000,
            skillEffects = [.. signs.Take(number).Select(BattleCharacterSkillEffectData.Create)], passiveEffects = [], availableSkills = [],
        });
        if (!one.IsOwnedByUser()) return;
        one.SetAiMode(number % 3 != 1);
        if (number is 1 or 5) one.OverrideName("夕焼け横丁の用心棒たち");
    }

    void Gather(Rehearsal battle)
    {
        var (left, top) = (random.Next(battle.stageSizeX - Width + 1), random.Next(battle.stageSizeY - Height + 1));
        var cells = Enumerable.Range(0, Width * Height).ToArray();
        random.Shuffle(cells);
        foreach (var (one, cell) in battle.logic.GetActiveCharacters().Zip(cells)) one.SetPosition(left + cell % Width, top + cell / Width);
        battle.playerController.AppearImmediatelyAll();
        battle.stageScene.cameraController.FocusTurn(battle.logic);
        battle.stageScene.cameraController.FinishInterpolation();
    }

    /// <summary>One blow for all: a number flies, alone, with a word or as a sum, and others run down.</summary>
    void Strike(Rehearsal battle, int kind)
    {
        foreach (var player in battle.playerController.players)
        {
            var plate = PlateOf(player);
            plate.Damage(30, isEndured: true);
            if (kind == 0) plate.PlayFlyingNumber(damageTrueOrHealFalse: true, 1186, isCriticalIfDamage: false);
            else if (kind == 1) plate.PlayFlyingAdditionNumber(new BattleAdditionNumberIdetifier(1, player.character.id), 323, isCritical: false, isAfterCritical: player.character.id % 2 == 0, damageCount: 1);
            else plate.PlayFlyingText("ダメージ軽減", isUpAnimation: true, 0, 0.5f, 0);
        }
        visitor.Wait(0.4f);
    }

    /// <param name="isStruck">What flies may lie over other rows for a moment, but not over who stands beside.</param>
    void Measure(Rehearsal battle, string crowd, bool isStruck)
    {
        var players = battle.playerController.players.ToList();
        var drawn = DrawEachAlone(players);
        for (var i = 0; i < players.Count; i++)
            for (var j = 0; j < players.Count; j++)
            {
                var (one, other) = (players[i], players[j]);
                if (isStruck && one.viewPosition.y != other.viewPosition.y) continue;
                var shared = i < j ? drawn[i].Zip(drawn[j]).Count(static pixel => pixel.First && pixel.Second) : 0;
                if (shared > Touching) faults.Add($"{crowd}: the plates of {Title(one)} and {Title(other)} share {shared} pixels");
                var hidden = isStruck ? 0 : CountOnFace(drawn[i], battle.stageScene.camera3d, other);
                if (hidden > Touching) faults.Add($"{crowd}: the plate of {Title(one)} hides {hidden} pixels of the face of {Title(other)}");
            }

        static string Title(BattleGamePlayer player) => $"{player.character.name} at {player.viewPosition}";
    }

    /// <returns>For each plate which pixels of the screen it takes.</returns>
    List<bool[]> DrawEachAlone(List<BattleGamePlayer> players)
    {
        var curtain = new SceneObject("Curtain").Add<Canvas>();
        (curtain.Camera, curtain.Order) = (BaseScene.instance!.camera2d, 20);
        var cloth = new SceneObject("Cloth", curtain.Object).Add<Image>();
        (cloth.Plain, cloth.Color, cloth.Rect.SizeDelta) = (true, ground, new(3000, 3000));
        var drawn = new List<bool[]>();
        foreach (var player in players)
        {
            foreach (var other in players) PlateOf(other).Object.Parent!.Active = other == player;
            // What is left of the own flag in a crowd may lie on the gauge behind it.
            var flag = PlateOf(player).isSmall ? PlateOf(player).Object.GetBelow<BattleTopAvatarMyName>()?.Object.Parent : null;
            if (flag != null) flag.Active = false;
            visitor.Host.Step();
            drawn.Add([.. visitor.Host.Capture().Data.Select(static pixel => Math.Abs(pixel.R - ground.R) + Math.Abs(pixel.G - ground.G) + Math.Abs(pixel.B - ground.B) > Seen)]);
            if (flag != null) flag.Active = true;
        }
        foreach (var player in players) PlateOf(player).Object.Parent!.Active = true;
        curtain.Object.Destroy();
        return drawn;
    }

    static int CountOnFace(bool[] drawn, Camera eye, BattleGamePlayer player)
    {
        var face = eye.WorldToScreen(player.worldPosition + BattleCameraController.GetBillboardVector(FaceHeight));
        var (width, height, count) = ((int)Screen.Width, (int)Screen.Height, 0);
        for (var y = Math.Max(0, (int)face.Y - HalfFace); y < Math.Min(height, (int)face.Y + HalfFace); y++)
            for (var x = Math.Max(0, (int)face.X - HalfFace); x < Math.Min(width, (int)face.X + HalfFace); x++)
                if (drawn[y * width + x]) count++;
        return count;
    }

    static BattleTopAvatarStatus PlateOf(BattleGamePlayer player) => (BattleTopAvatarStatus)player.focusableTopAvatarStatus!;
}
