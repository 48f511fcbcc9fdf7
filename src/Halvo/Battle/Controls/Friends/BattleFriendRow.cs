/*
 * Makes an icon for each friend who finds a place and passes the battle's events on to them. Setup
 * fills the places in sorted order, and its end brings icons up to date with a burst or a request
 * already under way. Later calls go to all icons, except OnNewPlayerReady, which picks one by
 * theme colour. Dispose empties the list.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The faces of the player's friends. Those for whom there is no place are left out.</summary>
public sealed class BattleFriendRow : Component, IDisposable
{
    [Layout] BattleFriendFaceIcon faceIcon = null!;
    [Layout] SceneObject[] roots = [];
    [Layout] SceneObject[] fireRoots = [];

    readonly List<BattleFriendFaceIcon> _icons = [];

    public IReadOnlyList<BattleFriendFaceIcon> icons => _icons;

    public void Setup(IBattleControlsMaster gameMaster)
    {
        var logic = gameMaster.logic;
        var friends = logic.battleType == Battle.Type.Pve ? logic.GetFriendsExceptMe() : logic.FindRecentUsedForEachFriendUserExceptMe();
        foreach (var friend in friends.Order().Take(roots.Length))
        {
            Debug.Assert(friend.userId != null, "A friend belongs to nobody.");
            // Until Add, _icons.Count is the index of the free place. Take stops at the number of
            // roots, so fireRoots must be at least as long.
            var icon = SceneObject.Instantiate(faceIcon, roots[_icons.Count]);
            icon.Object.Active = true;
            icon.Setup(friend.themeColor, fireRoots[_icons.Count]);
            icon.SetCharacter(friend, gameMaster.playerController.Find(friend.id)?.faceSprite);
            _icons.Add(icon);
            // Comes after SetCharacter because the mark is shown just for an icon with an active
            // character.
            if (logic.IsInOurBurst()) icon.BeginBurst();
            else if (friend.hasRequestedBurstInCurrentOrder) icon.OnBurstRequest();
        }
    }

    /// <summary>
    /// Compares ids rather than objects, and gives null for a friend who was left out.
    /// </summary>
    public BattleFriendFaceIcon? Find(BattleCoreCharacter character)
    {
        foreach (var icon in _icons)
            if (icon.character?.id == character.id) return icon;
        return null;
    }

    public bool ValidateAp() => _icons.TrueForAll(static icon => icon.ValidateAp());

    public void BeginBurst()
    {
        foreach (var icon in _icons) icon.BeginBurst();
    }

    public void OnOrderActionEnd()
    {
        foreach (var icon in _icons)
        {
            // Marks of friends whose request is still waiting survive this. The next call lets
            // gauges fill again that an end-of-order request had held at zero.
            icon.EndBurst();
            icon.OnDidOrderStart();
        }
    }

    /// <summary>The next one of the same player takes his place.</summary>
    public void OnNewPlayerReady(BattleGamePlayer player) =>
        _icons.Find(icon => icon.themeColor == player.character.themeColor)?.SetCharacter(player.character, player.faceSprite);

    public void UpdatePerFrame(float deltaTime, BattleLogic logic)
    {
        foreach (var icon in _icons) icon.UpdatePerFrame(deltaTime, logic);
    }

    public void Dispose()
    {
        foreach (var icon in _icons) icon.Dispose();
        _icons.Clear();
    }
}
