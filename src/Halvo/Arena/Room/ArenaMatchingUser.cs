using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A place on the bill of a fight: who has it, with emblem and rank or team.</summary>
public sealed class ArenaMatchingUser : BaseScript
{
    [Layout] ShowHideTween showHide = null!;
    [Layout] Image background = null!;

    /// <summary>The player's own, and those of others.</summary>
    [Layout] Sprite[] backgroundSprites = [];

    [Layout] SceneObject symbolRoot = null!;
    [Layout] Text userName = null!;
    [Layout] SceneObject you = null!;
    [Layout] SceneObject rankRoot = null!;
    [Layout] SceneObject arenaRankRoot = null!;
    [Layout] ArenaRankStars rankStarsRoot = null!;
    [Layout] Text rankRanking = null!;
    [Layout] Image teamRoot = null!;

    /// <summary>Left and right.</summary>
    [Layout] Sprite[] teamSprites = [];

    [Layout] FlashImage whiteFlash = null!;

    /// <summary>A call for somebody who has just come in.</summary>
    [Layout] UiRect entrance = null!;

    Symbol? _symbol;
    ArenaRank? _arenaRank;

    public ArenaRoomUserData? data { get; private set; }

    public bool isSetuped => data != null;

    public float showFrame60 => showHide.showFrame60;

    public bool isConnected
    {
        get;
        set
        {
            field = value;
            teamRoot.Enabled = value;
        }
    }

    /// <returns>Whether somebody else stands here now.</returns>
    public bool Setup(ArenaRoomUserData? data, ArenaRoom.PrivacyType? privacyType)
    {
        var isOther = data != null && data.userId != this.data?.userId;
        this.data = data;
        if (data != null) Draw(data, privacyType);
        return isOther;
    }

    /// <summary>Comes in by jerks, and flashes.</summary>
    public Sequence Show()
    {
        var isMe = data?.userId == MyUserData.Instance!.user.id;
        return showHide.Show().OnUpdate(() => showHide.Rect.X = MathF.Truncate(showHide.Rect.X / 10) * 10).OnComplete(() =>
        {
            whiteFlash.Flash();
            if (!isMe) Announce();
        });
    }

    public void HideImmediately() => showHide.HideImmediately();

    protected override void OnCreate()
    {
        base.OnCreate();
        entrance.Object.Active = false;
    }

    void Announce()
    {
        entrance.Object.Active = true;
        entrance.LocalScale = new(1.6f);
        new Sequence().Append(entrance.ScaleTo(1, 0.12).Ease(Ease.InQuad)).Wait(0.8).Call(() => entrance.Object.Active = false);
    }

    void Draw(ArenaRoomUserData user, ArenaRoom.PrivacyType? privacyType)
    {
        var isMe = user.userId == MyUserData.Instance!.user.id;
        background.Sprite = backgroundSprites[isMe ? 0 : 1];
        you.Active = isMe;
        (_symbol ??= Symbol.Create(symbolRoot)).Setup(user.userSymbolSettingData);
        userName.Value = user.name;
        teamRoot.Object.Active = privacyType == ArenaRoom.PrivacyType.PrivateFixed;
        teamRoot.Sprite = teamSprites[user.stageSide == BattleRoom.StageSide.Left ? 0 : 1];
        rankRoot.Active = privacyType is ArenaRoom.PrivacyType.Public or ArenaRoom.PrivacyType.PrivateRandom;
        if (rankRoot.Active && user.arenaRank is { } rank) DrawRank(rank);
    }

    void DrawRank(UserArenaRankData rank)
    {
        (_arenaRank ??= ArenaRank.Create(arenaRankRoot)).Setup(rank);
        var isTop = rank.rankCode == User.ArenaRankCode.RankS;
        DebugUtil.Assert(!isTop || rank.rankOfRanking != null, "ランクSなのに順位がない");
        rankStarsRoot.Object.Active = !isTop;
        rankRanking.Object.Active = isTop;
        rankRanking.Value = $"{rank.rankOfRanking}位";
        if (!isTop && rank is { starCount: { } lit, requiredStarCount: { } required }) rankStarsRoot.Setup(required, lit);
    }
}
