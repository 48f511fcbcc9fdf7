using System.Linq;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>Two teams, and a coin that comes to rest on the one that begins.</summary>
public sealed class BattleGvgStart : AfterEffectsAnimation
{
    public const float ANIMATION_TIME = 6.3f;

    /// <summary>In the arena there are no factions.</summary>
    static readonly Color ArenaGround = ColorUtil.MakeA1(0x3A3348);

    /// <summary>By faction, from the first.</summary>
    [Layout] Sprite[] factionCoinSprites = [];
    [Layout] Sprite arenaCoinSpriteA = null!;
    [Layout] Sprite arenaCoinSpriteB = null!;
    [Layout] Sprite firstOrderSprite = null!;
    [Layout] Sprite secondOrderSprite = null!;
    [Layout] Graphic leftColorderBackground = null!;
    [Layout] Graphic rightColorderBackground = null!;
    [Layout] BattleStartEmblemFire fireLeft = null!;
    [Layout] BattleStartEmblemFire fireRight = null!;
    [Layout] Text leftTeamName = null!;
    [Layout] Text rightTeamName = null!;
    [Layout] Text leftFactionName = null!;
    [Layout] Text rightFactionName = null!;
    [Layout] BattleStartCard[] leftCharacters = [];
    [Layout] BattleStartCard[] rightCharacters = [];
    [Layout] BattleGvgStartCoinToss coinTossTemplate = null!;
    [Layout] SceneObject coinLeftFirst = null!;
    [Layout] SceneObject coinRightFirst = null!;
    [Layout] Image layer22_embrem_l_black_png = null!;
    [Layout] Image layer25_embrem_l_red_png = null!;
    [Layout] Image layer2_label_turnaction_2nd_png = null!;
    [Layout] Image layer3_label_turnaction_1st_png = null!;
    [Layout] UiRect conditionBody = null!;
    [Layout] SceneObject challenge_png = null!;
    [Layout] SceneObject challenge_kira_png = null!;

    /// <summary>Only battles between factions have names.</summary>
    [Layout] SceneObject layer15_name = null!;
    [Layout] SceneObject layer16_name = null!;
    [Layout] SceneObject layer17_label = null!;
    [Layout] SceneObject layer18_label = null!;
    [Layout] SceneObject layer19_name_base_png = null!;
    [Layout] SceneObject layer20_name_base_png = null!;

    BattleGvgStartCoinToss? _coinToss;

    /// <summary>Its sounds load while the battle is prepared, so that it need not wait for them.</summary>
    public void Prefetch() => GetResource().PrefetchSound();

    public void Play(
        Sprite? friendEmblemSprite, Sprite? enemyEmblemSprite, BattleLogic? logic, int friendFactionId, int enemyFactionId, BattleTeam.ArenaTeam friendArenaTeam,
        bool friendIsFirst, bool challengeBattle)
    {
        Initialize();
        var isArena = friendArenaTeam != BattleTeam.ArenaTeam.None;
        DebugUtil.Assert(isArena || friendFactionId > 0 && enemyFactionId > 0, "不正なfactionId");
        DebugUtil.Assert(friendEmblemSprite != null && enemyEmblemSprite != null, "エンブレムがない!");
        (layer2_label_turnaction_2nd_png.Sprite, layer3_label_turnaction_1st_png.Sprite) = friendIsFirst ? (firstOrderSprite, secondOrderSprite) : (secondOrderSprite, firstOrderSprite);
        if (friendEmblemSprite != null) layer22_embrem_l_black_png.Sprite = friendEmblemSprite;
        if (enemyEmblemSprite != null) layer25_embrem_l_red_png.Sprite = enemyEmblemSprite;
        leftColorderBackground.Color = isArena ? ArenaGround : FactionData.GetBackColor(friendFactionId);
        rightColorderBackground.Color = isArena ? ArenaGround : FactionData.GetBackColor(enemyFactionId);
        fireLeft.Play(isArena ? FactionData.GetArenaBackColor(true) : FactionData.GetFireColor(friendFactionId), true);
        fireRight.Play(isArena ? FactionData.GetArenaBackColor(false) : FactionData.GetFireColor(enemyFactionId), true);
        ShowNames(!isArena, logic, friendFactionId, enemyFactionId);
        ShowCharacters(leftCharacters, logic?.friendTeam, leftColorderBackground.Color);
        ShowCharacters(rightCharacters, logic?.enemyTeam, rightColorderBackground.Color);
        challenge_png.Active = challenge_kira_png.Active = challengeBattle;
        // From the lower edge, also of screens that are higher.
        conditionBody.Y = -System.Math.Max(0, (ScreenManager.height * (float)Const.referenceScreenWidth / ScreenManager.width - Const.referenceScreenHeight) / 2);
        TossCoin(isArena, friendArenaTeam, friendFactionId, enemyFactionId, friendIsFirst);
        waitSoundPrefetch = false;
        Play();
    }

    void ShowNames(bool isShown, BattleLogic? logic, int friendFactionId, int enemyFactionId)
    {
        layer15_name.Active = layer16_name.Active = layer17_label.Active = layer18_label.Active = layer19_name_base_png.Active = layer20_name_base_png.Active = isShown;
        if (!isShown || logic == null) return;
        (leftTeamName.Value, rightTeamName.Value) = (logic.friendTeam!.roomName, logic.enemyTeam!.roomName);
        (leftFactionName.Value, rightFactionName.Value) = (FactionData.GetName(friendFactionId), FactionData.GetName(enemyFactionId));
        // Those without a team fight under the name of their faction, which need not stand there twice.
        layer17_label.Active = rightFactionName.Value != rightTeamName.Value;
        layer18_label.Active = leftFactionName.Value != leftTeamName.Value;
    }

    static void ShowCharacters(BattleStartCard[] cards, BattleTeam? team, Color color)
    {
        if (team == null) return;
        foreach (var (card, character) in cards.Zip(team.GetActiveCharacters()))
            if (character.npc is { } npc) card.Show(npc, color);
    }

    void TossCoin(bool isArena, BattleTeam.ArenaTeam friendArenaTeam, int friendFactionId, int enemyFactionId, bool friendIsFirst)
    {
        _coinToss ??= SceneObject.Instantiate(coinTossTemplate, friendIsFirst ? coinLeftFirst : coinRightFirst);
        var isA = friendArenaTeam == BattleTeam.ArenaTeam.A;
        if (isArena) _coinToss.Play(isA ? arenaCoinSpriteA : arenaCoinSpriteB, isA ? arenaCoinSpriteB : arenaCoinSpriteA, friendIsFirst);
        else _coinToss.Play(factionCoinSprites.ElementAtOrDefault(friendFactionId - 1), factionCoinSprites.ElementAtOrDefault(enemyFactionId - 1), friendIsFirst);
    }
}
