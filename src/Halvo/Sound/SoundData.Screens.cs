using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Halvo.Models.Data;

namespace Halvo;

public static partial class SoundData
{
    /// <summary>Screens by the names of their classes.</summary>
    static readonly Dictionary<string, Bgm> screens = new (Bgm Music, string Screens)[]
    {
        (Bgm.None, "TopScene StoryAdventureScene"),
        (Bgm.MyPage, """
            MyPageTopScene MyPageMapScene LoginBonusScene SettingSoundScene EventPageTabScene
            MyUserProfileScene MyTeamScene MyTeamUserPositionManagementScene MyTeamJoinRequestListScene MyTeamUserListScene
            MyTeamManagementScene MyTeamUserKickOutScene FriendScene SymbolScene
            CharaTopScene CharaStatusScene CharaSkillDeckEditScene CharaGrowthTreeScene
            EquipItemListScene EquipItemEnhanceScene UsualItemListScene
            StoryTopScene StoryGameEpisodeScene StoryGameScenarioScene StoryCharacterSelectScene StoryCharacterEpisodeScene
            StoryCharacterScenarioScene StoryEventEpisodeScene StoryEventScenarioScene StoryCitadelScenarioScene
            """),
        (Bgm.ArenaTop, "ArenaTopScene ArenaMatchingScene"),
        (Bgm.Gacha, "GachaTopScene GachaGearAnimationScene GachaSkillAnimationScene"),
        (Bgm.Collection, "CollectionTopScene CollectionListScene CollectionExchangeScene CollectionWishboardScene CollectionExchangeCardScene"),
        (Bgm.Shop, "ShopTopScene ShopCoinScene ShopStoneScene"),
        (Bgm.Cafe, "CafeTopScene CafeTransferTopScene"),
        (Bgm.Matching, "BattleMatchingScene BattleLoadingWindow"),
    }.SelectMany(row => row.Screens.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(screen => (screen, row.Music))).ToDictionary();

    /// <summary>The music that belongs to a screen. The faction's own screens play its song.</summary>
    public static void PlayBgm(Type sceneType)
    {
        Debug.Log(sceneType.FullName);
        if (sceneType.Name is "FactionTopScene" or "FactionMapVoteScene") Play(FactionMusic());
        else if (screens.TryGetValue(sceneType.Name, out var music)) Play(music);
        else Debug.Assert(false, "Undefined Scene Type.");
    }

    /// <summary>Whoever has no faction hears the music of the home screen.</summary>
    static Bgm FactionMusic() => FactionData.Get(MyUserData.Instance?.user?.factionId ?? 0)?.bgm ?? Bgm.MyPage;
}
