using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Between the end of a battle and its result: those who fought together stand side by side, say a few words, and may become friends.</summary>
public sealed class BattleResultCommunication : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float SlideWidth = 1400, SlideSpeed = SlideWidth / 0.3f, LampSeconds = 0.1f, UnlitLamp = 0.25f;

    [Layout] CroppedImage background = null!;
    [Layout] LampRow[] lamps = [];
    [Layout] UiRect emoticonMenuRoot = null!;
    [Layout] UiRect myAvatarRoot = null!;
    [Layout] Text myName = null!;
    [Layout] BattleResultFriendSlot[] friends = [];
    [Layout] ShowHideTween nextButton = null!;
    [Layout] BattleResultExhibitionRematch rematch = null!;
    [Layout] float avatarScale = 1;
    [Layout] int avatarSortingOrder = 130;

    /// <summary>Whoever stands here goes with the panel.</summary>
    readonly List<(BattleGamePlayer Player, UiRect Place)> _avatars = [];

    bool _isExhibition;
    float _lampTime;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => false;

    /// <summary>It has left the screen.</summary>
    public bool IsEnd() => Rect.X <= -SlideWidth;

    /// <summary>One of both results is there.</summary>
    public void Setup(BattleGameMaster gameMaster, BattlePostInfoResponse? gvgResult, ArenaBattlePostInfoResponse? arenaResult, Sprite? backgroundSprite, Canvas canvas)
    {
        Rect.X = SlideWidth;
        if (backgroundSprite != null) background.ReplaceSprite(backgroundSprite);
        gameMaster.emoticonMenuWindow?.Show(canvas.Order + 1, emoticonMenuRoot.Placement, EmoticonType.multiPlayerTypesForNonBattle, BattleEmoticonMenu.Style.Result);

        var me = gameMaster.logic.myCharacter;
        myName.Value = me?.name ?? MyUserData.Instance!.user.name;
        if (me != null && gameMaster.playerController.Find(me.id) is { } player) Place(player, myAvatarRoot, isFriend: false);
        var others = gameMaster.playerController.friendsExceptMe.ToList();
        for (var i = 0; i < friends.Length; i++)
        {
            friends[i].Object.Active = i < others.Count;
            if (i >= others.Count) continue;
            Place(others[i], friends[i].avatarRoot, isFriend: true);
            friends[i].Setup(others[i].character, gvgResult, arenaResult);
        }
        _isExhibition = arenaResult != null && arenaResult.privacyType != ArenaRoom.PrivacyType.Public;
        if (_isExhibition) rematch.Setup(arenaResult!);
    }

    public void UpdatePerFrame(float deltaTime)
    {
        var x = Rect.X - deltaTime * SlideSpeed;
        if (Rect.X > 0) Rect.X = System.Math.Max(x, 0);
        else if (Rect.X < 0) Rect.X = x;
        foreach (var (player, place) in _avatars) player.SetAvatarPositionOnUi(PointOf(place));

        var step = (int)(_lampTime / LampSeconds);
        _lampTime += deltaTime;
        if ((int)(_lampTime / LampSeconds) == step) return;
        foreach (var row in lamps) row.LightThirds(step, UnlitLamp);
    }

    public void Dispose() { }

    static System.Numerics.Vector3 PointOf(UiRect place) => BaseScene.instance!.camera2d.WorldToScreen(place.Placement.Position);

    /// <summary>After a practice fight the panel stays, and asks whether there is another one.</summary>
    [Layout]
    void OnClickNext()
    {
        if (Rect.X != 0) return;
        if (!_isExhibition)
        {
            Rect.X = -1;
            return;
        }
        nextButton.Hide();
        foreach (var friend in friends) friend.HideButton();
        rematch.Show();
    }

    void Place(BattleGamePlayer player, UiRect place, bool isFriend)
    {
        player.SetAvatarOnUi(PointOf(place), avatarScale, avatarSortingOrder, directionIsLeft: isFriend, clearAllAbnormalStatus: true);
        _avatars.Add((player, place));
    }
}
