using System.Collections.Generic;
using System.Linq;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>Reserves on their way to their cells.</summary>
public sealed partial class BattleProceedManagerGvg
{
    sealed class EnteringCharacter(BattleGamePlayer player, BattleCoreCharacter character)
    {
        public enum State { CoSetCharacter = 0, Moving = 1, Complete = 2 }

        public readonly BattleCoreCharacter character = character;
        public readonly BattleGamePlayer player = player;
        public readonly UserCoroutine coSetCharacter = new(player.CoSetCharacter(character));
        public State state;

        public bool isComplete => state == State.Complete;
    }

    void UpdateCharacterEntering(List<EnteringCharacter> entering)
    {
        while (_inCharacterQueue.TryDequeue(out var character)) Welcome(character, entering);
        if (entering.TrueForAll(static one => one.isComplete)) return;
        foreach (var one in entering.Where(static one => !one.isComplete))
            if (one.state == EnteringCharacter.State.Moving) Arrive(one);
            else if (!one.coSetCharacter.MoveNext()) Send(one);
        // They come in at the edge: whoever looks at the whole board sees them, and does not turn away from the others.
        master.stageScene.cameraController.KeepTurn(_gvgLogic);
    }

    void Welcome(BattleCoreCharacter character, List<EnteringCharacter> entering)
    {
        if (_gvgLogic.IsSelf(character) && character.handicapInfo != null) master.overlay.PlayHandicapDisplay(character);
        master.overlay.selectReservedWindow.UpdateLocatingTiles();
        var player = character.userId is { } user ? master.playerController.FindFirstByUserId(user) : null;
        DebugUtil.Assert(player != null, $"{character.id} has no actor.");
        if (player == null) return;
        if (!player.onStage) player.SetAvatarOnStage();
        if (character.userId == _gvgLogic.myUserId) master.emoticonController.sender = character;
        entering.Add(new EnteringCharacter(player, character));
    }

    /// <summary>From the nearer side: on foot to the edge, with a leap over walls and cells.</summary>
    void Send(EnteringCharacter one)
    {
        const int Away = 5;
        var (toX, toY, width) = (one.character.position.x, one.character.position.y, master.stageSizeX);
        var isLeft = toX < width / 2;
        one.player.MoveImmediately(isLeft ? -Away : width - 1 + Away, toY);
        one.player.LookCenter();
        var isAtEdge = toX == (isLeft ? 0 : width - 1);
        if (!isAtEdge || master.stageScene.stage!.hasSideWall)
        {
            BaseScene.instance?.soundManager?.PlaySe("se_move");
            one.player.Jump(toX, toY, null, null, null);
        }
        else
        {
            BaseScene.instance?.soundManager?.PlaySe("se_charactor_back");
            one.player.Move(toX, toY, null);
        }
        one.state = EnteringCharacter.State.Moving;
        master.actionButtonWindow.OnNewPlayerReady(one.player);
    }

    void Arrive(EnteringCharacter one)
    {
        if (one.player.IsMoving()) return;
        if (_gvgLogic.IsSelf(one.character))
        {
            master.actionButtonWindow.HideClickedMoveTile();
            master.actionButtonWindow.HideMoveRange(restoreCamera: false);
            master.ShowBottomRightUi();
        }
        master.overlay.selectReservedWindow.NotifyReplacement(one.character);
        master.OnSpeakEvent(BattleSpeakManager.Type.Arrival, one.character, null, null, null);
        one.state = EnteringCharacter.State.Complete;
    }
}
