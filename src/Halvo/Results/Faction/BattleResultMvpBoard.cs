/*
 * Shows the best player of each category and the best of all, hidden at first while their points
 * count up. Setup fills the slots, and AppendShow lets the numbers run together, then stamps the
 * category winners one by one and the overall one last. Each stamp reveals the player behind it.
 * At the end the player's own slots blink. ShowEnd brings the slots to their revealed state
 * without the stamps.
 */
using System;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The best of all six, and the best of each kind.</summary>
public sealed class BattleResultMvpBoard : SkippableBoard
{
    [Layout] BattleResultMvpUser mvpPlayer = null!;
    [Layout] BattleResultMvpUser[] goodPlayers = [];

    public void Setup(BattlePostInfoResponse info, Action onCountupComplete)
    {
        Expect(onCountupComplete);
        var best = info.categoryMvpUsers ?? [];
        // A missing id matches nobody and gives null, which makes the slot hide itself.
        RoomUserInfoForPostBattleData? Find(long? id) => info.roomUsers.Find(user => user.user.id == id);
        mvpPlayer.Setup(Find(info.mvpUser?.userId), info.mvpUser?.mvpScores.Sum(static score => score.score) ?? 0, "4部門の合計");
        // Winners fill the slots in the order of the answer; with three winners, a fourth slot
        // gets null and is switched off.
        for (var i = 0; i < goodPlayers.Length; i++)
            goodPlayers[i].Setup(i < best.Count ? Find(best[i].userId) : null, i < best.Count ? best[i].mvpScore.score : 0, i < best.Count ? NameOf(best[i].mvpScore.scoreCategory) : "");
    }

    /// <summary>
    /// The reward board uses these names too, for its bonus lines. Categories not listed fall under
    /// the last name.
    /// </summary>
    public static string NameOf(Battle.ScoreCategory category) => category switch
    {
        Battle.ScoreCategory.Attack => "攻撃",
        Battle.ScoreCategory.HealHp => "回復",
        Battle.ScoreCategory.Combination => "連携",
        _ => "補助",
    };

    protected override void AppendShow(Sequence show)
    {
        // Active is read while the sequence is built, so Setup must have run before.
        var rows = goodPlayers.Where(static player => player.Object.Active).ToList();
        show.Wait(0.2).Call(StartCounting);
        // The end moves as parts are added; taken once, it lets the runs start together.
        var start = show.End;
        foreach (var row in rows.Append(mvpPlayer)) show.Insert(start, row.score.Countup(1.5));
        show.Call(StopCounting).Wait(0.2);
        foreach (var row in rows) show.Call(static () => BaseScene.PlaySe("se_result_stamp_one")).Append(row.Stamp()).Wait(0.2);
        show.Call(static () => BaseScene.PlaySe("se_result_stamp_mvp")).Append(mvpPlayer.Stamp()).Wait(0.6);
        var mine = rows.Append(mvpPlayer).Where(static row => row.isMe).ToList();
        // Three times dark and lit, 0.2 each, which leaves the glow on. If no slot is the player's
        // own, the loop adds no time.
        for (var i = 0; i < 3 && mine.Count > 0; i++) show.Call(() => mine.ForEach(static row => row.Glow(false))).Wait(0.2).Call(() => mine.ForEach(static row => row.Glow(true))).Wait(0.2);
    }

    protected override void ShowEnd()
    {
        foreach (var row in goodPlayers.Append(mvpPlayer)) row.StampImmediately();
    }
}

/// <summary>Nobody knows who it is until the stamp lands.</summary>
public sealed class BattleResultMvpUser : BaseScript
{
    [Layout] AvatarPlace avatar = null!;
    [Layout, DummyText] Text userName = null!;
    [Layout] Image team = null!;

    /// <summary>Ours, theirs.</summary>
    [Layout] Sprite[] teamSprites = [];

    [Layout] Text categoryName = null!;
    [Layout] public CountupScore score { get; private set; } = null!;
    [Layout] UiRect stamp = null!;
    [Layout] SceneObject you = null!;
    [Layout] SceneObject yellow = null!;

    /// <summary>
    /// The scale the avatar has in the layout. Hiding sets it to zero, so it must be kept for the
    /// way back.
    /// </summary>
    Vector3 _scale;

    public bool isMe { get; private set; }

    public void Setup(RoomUserInfoForPostBattleData? member, int points, string category)
    {
        Object.Active = member != null;
        // Set before the early return, so that an emptied slot doesn't keep an earlier yes and
        // join the blinking.
        isMe = member?.user.id == MyUserData.Instance!.user.id;
        if (member == null) return;
        var me = MyUserData.Instance!.user;
        avatar.Show(member.mainCharacter);
        userName.Value = member.user.name;
        team.Sprite = teamSprites[member.user.factionId == me.factionId ? 0 : 1];
        categoryName.Value = category;
        score.SetScore(points);
        Reveal(false);
    }

    /// <summary>
    /// The stamp lands large, shrinks a little below its size, comes back to 1, and then the whole
    /// slot shakes.
    /// </summary>
    public Sequence Stamp() => new Sequence()
        .Call(() =>
        {
            Reveal(true);
            stamp.LocalScale = new Vector3(1.5f);
        })
        .Append(stamp.ScaleTo(0.95f, 0.14)).Append(stamp.ScaleTo(1, 0.07)).Append(Rect.Shake(0.05, 30));

    public void Glow(bool isLit) => yellow.Active = isLit;

    public void StampImmediately()
    {
        // An empty slot has no member to reveal and stays as it is.
        if (!Object.Active) return;
        Reveal(true);
        stamp.LocalScale = Vector3.One;
        score.CountupComplete();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Taken before the first Reveal(false) has set it to zero; later the real size would be
        // lost.
        _scale = avatar.Placement.LocalScale;
    }

    void Reveal(bool isKnown)
    {
        // The avatar is hidden by its scale and stays active, unlike the stamp.
        avatar.Placement.LocalScale = isKnown ? _scale : Vector3.Zero;
        userName.Enabled = team.Enabled = stamp.Object.Active = isKnown;
        you.Active = yellow.Active = isKnown && isMe;
        if (isKnown) avatar.PlayEmoticon(EmoticonType.MultiPlayerId.Nice);
    }
}
