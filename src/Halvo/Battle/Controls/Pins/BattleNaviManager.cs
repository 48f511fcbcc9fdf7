/*
 * Holds the pins in an array where the number of a theme colour is the slot, and passes clicks,
 * friends' messages and character changes on to them. Setup has to come first: it stores the logic
 * and the window, then sets up homes, pins and owners in this order. Afterwards a tap on the board
 * goes to the selected pin through OnTileClick, and a friend's choice reaches the pins through
 * OnReceive. Dispose empties the pin array, so later loops over the pins do nothing.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// All pins: those on the board, their homes among the controls, and what they mean. Online the player's own pin tells his friends
/// where he wants to go; in quests he sends his friends with theirs.
/// </summary>
public sealed partial class BattleNaviManager : Component, IBattleNaviManager, IHighlightable, IDisposable
{
    const float PixelsPerUnit = 0.01f;

    [Layout] BattleNaviHome[]? homes = null;
    [Layout] UiRect homeRect = null!;

    BattleNaviIcon[] _icons = [];
    BattleLogic _logic = null!;
    BattleActionButtonWindow _actionButtonWindow = null!;

    /// <summary>
    /// Filled by Setup only in the second tutorial scenario. It is not part of _icons, so the loops
    /// over the pins and FindIcon pass it by.
    /// </summary>
    public BattleNaviIcon? tutorialIcon { get; set; }

    public IReadOnlyList<BattleNaviIcon> icons => _icons;

    public int stageSizeX => _logic.stageSizeX;

    /// <summary>
    /// The homes double as the mark: Dispose sets them to null.
    /// </summary>
    public bool IsDisposed => homes == null;

    /// <summary>A quest waits while somebody is being sent.</summary>
    public bool needsStopOrderTimer => Array.Exists(_icons, static icon => icon.dragging || icon.selected);

    public void Setup(
        BattleNaviIcon[] naviIcons, BattleNaviIcon? tutorialNaviIcon, IReadOnlyList<BattleFriendFaceIcon> faceIcons, BattleLogic logic,
        BattleActionButtonWindow actionButtonWindow, Camera camera2d, Camera camera3d, Canvas uiCanvas)
    {
        (_logic, _actionButtonWindow, _icons) = (logic, actionButtonWindow, naviIcons);
        var planeDistance = MathUtil.CalcPerPixelPlaneDistanceAgainstCanvas(uiCanvas, camera2d, camera3d, PixelsPerUnit);
        // The shorter array sets the limit. With 3 homes and 5 pins, slots 0 to 2 get a home, and
        // a pin whose colour number is 3 or more is set up without a home transform, because
        // FindHome returns null for it.
        for (var i = 0; i < Math.Min(homes!.Length, _icons.Length); i++) homes[i].Setup(this, GetColor(i), logic.battleType);
        for (var i = 0; i < _icons.Length; i++) SetupIcon(_icons[i], GetColor(i), forTutorial: false);
        // Owners are given only after the pins know their colour and home. A face whose colour has
        // no pin is skipped.
        foreach (var face in faceIcons) FindIcon(face.themeColor)?.SetOwner(face.character!, logic);
        // In Gvg the player's own character owns the SelfYellow pin, whatever the faces have set
        // there before.
        if (logic.battleType == Battle.Type.Gvg) FindIcon(BattleCoreCharacter.ThemeColor.SelfYellow)?.SetOwner(logic.myCharacter!, logic);
        if (!BattleTutorialManager.IsTutorial(logic.questId, BattleTutorialManager.Scenario.Second) || tutorialNaviIcon == null) return;
        // The last face in AllyRed lends its character. If there is none, the tutorial pin is not
        // set up at all.
        if (faceIcons.LastOrDefault(static face => face.themeColor == BattleCoreCharacter.ThemeColor.AllyRed)?.character is not { } owner) return;
        tutorialIcon = tutorialNaviIcon;
        SetupIcon(tutorialIcon, BattleCoreCharacter.ThemeColor.AllyRed, forTutorial: true);
        tutorialIcon.SetOwner(owner, logic);

        // The home is looked up by colour, so the tutorial pin shares the home of the ordinary
        // AllyRed pin.
        void SetupIcon(BattleNaviIcon icon, BattleCoreCharacter.ThemeColor color, bool forTutorial) =>
            icon.Setup(logic.battleType, color, camera2d, camera3d, FindHome(color)?.iconHomeTransform, planeDistance, this, homeRect, forTutorial);
    }

    public bool HasPlacedPin() => Array.Exists(_icons, static icon => icon.isPlaced);

    /// <summary>
    /// Needs an index within the array and throws otherwise, unlike FindIcon, which returns null
    /// past the end.
    /// </summary>
    public BattleNaviIcon GetIcon(int index) => _icons[index];

    /// <returns>A selected pin has taken the cell.</returns>
    public bool OnTileClick(int x, int y)
    {
        // A click outside the stage returns before anything changes, so the selection stays for
        // another try.
        if (!IsInStage(x, y) || Array.Find(_icons, static icon => icon.selected) is not { } selected) return false;
        selected.Put(x, y);
        selected.Unselect();
        return true;
    }

    public bool IsSelecting() => Array.Exists(_icons, static icon => icon.selected);

    public void Unselect()
    {
        foreach (var icon in _icons) icon.Unselect();
    }

    public void EnableTapOnStage()
    {
        foreach (var icon in _icons)
        {
            icon.EnableTapOnStage();
            icon.Unselect();
        }
    }

    /// <summary>Pins on these cells let taps through.</summary>
    public void DisableTapOnStage(IEnumerable<IntVector2> cells)
    {
        foreach (var cell in cells)
            foreach (var icon in _icons) icon.DisableTapOnStage(cell.x, cell.y);
        // The selection goes as well; otherwise the next OnTileClick would still put the pin
        // chosen before.
        Unselect();
    }

    public void Reset()
    {
        Unselect();
        foreach (var icon in _icons) icon.Home(immediately: false);
    }

    public void HomeDragging()
    {
        foreach (var icon in _icons)
            if (icon.dragging) icon.Home(immediately: false);
    }

    /// <summary>A friend has moved his pin.</summary>
    public void OnReceive(BattleCoreCharacter sender, BattleCoreCharacter? target, int? x, int? y)
    {
        // A target wins over a cell given with it: his present position is used. With neither, the
        // pins receive two nulls.
        if (target != null) (x, y) = (target.position.x, target.position.y);
        // Each pin hears of it together with the sender; no choice by owner is made here.
        foreach (var icon in _icons) icon.OnReceive(sender, x, y);
    }

    public void OnCharacterStateChange()
    {
        foreach (var icon in _icons) icon.TrackTarget();
    }

    public void OnDidKnockOut(BattleCoreCharacter knockedOut)
    {
        foreach (var icon in _icons) icon.OnKnockOut(knockedOut);
    }

    /// <summary>
    /// The newcomer takes over the pin of his colour, which keeps its slot and home while its owner
    /// changes.
    /// </summary>
    public void OnBattleCharacterToActive(BattleCoreCharacter character) => FindIcon(character.themeColor)?.SetOwner(character, _logic);

    public void OnHighlight()
    {
        foreach (var icon in _icons) icon.OnHighlight();
    }

    public void OnUnhighlight()
    {
        foreach (var icon in _icons) icon.OnUnhighlight();
    }

    public void Dispose() => (homes, _icons, tutorialIcon) = (null, [], null);

    /// <summary>
    /// Slots from None upwards share None. If None were 5, slot 2 would give colour 2 and slot 7
    /// colour 5.
    /// </summary>
    static BattleCoreCharacter.ThemeColor GetColor(int slot) => (BattleCoreCharacter.ThemeColor)Math.Min(slot, (int)BattleCoreCharacter.ThemeColor.None);

    BattleNaviIcon? FindIcon(BattleCoreCharacter.ThemeColor color)
    {
        // A colour past the end has no pin: with four pins, colour 3 gives the last one and colour
        // 4 gives null, which callers skip with a null check.
        var slot = (int)color;
        return slot < _icons.Length ? _icons[slot] : null;
    }

    BattleNaviHome? FindHome(BattleCoreCharacter.ThemeColor color)
    {
        var slot = (int)color;
        return slot < homes!.Length ? homes[slot] : null;
    }
}
