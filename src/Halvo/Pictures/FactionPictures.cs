using System;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The pictures of a faction; each has a bundle of its own.</summary>
public static class FactionPictures
{
    static readonly string[] EmblemSizes = ["110x110", "110x110_gray", "200x200", "500x500", "650x650_line", "515x515_line_gray"];

    extension(FactionData faction)
    {
        public Operation<Asset<Sprite>> LoadFactionEmblemAsync(SceneObject? owner, FactionData.FactionEmblemType type) => LoadFactionEmblemAsync(owner, faction.id, type);

        public static Operation<Asset<Sprite>> LoadFactionEmblemAsync(SceneObject? owner, int factionId, FactionData.FactionEmblemType type, CancellationToken? token = null)
        {
            if (Enum.IsDefined(type))
                return Load(owner, factionId, "faction_emblem_size_" + EmblemSizes[(int)type], token);
            Debug.LogError("Invalid FactionIconSpriteType.");
            return Operation<Asset<Sprite>>.Faulted;
        }

        public Operation<Asset<Sprite>> LoadCitadelStoryEpisodeBg(SceneObject? owner, CancellationToken? token = null) =>
            Load(owner, faction.id, "union_story_bg_310x208", token);

        public static Operation<Asset<Sprite>> LoadChatBackgroundAsync(SceneObject? owner, int factionId) =>
            Load(owner, factionId, "faction_chat_background");

        public static Operation<Asset<Sprite>> LoadLeaderFaceAsync(SceneObject? owner, int factionId) =>
            Load(owner, factionId, "faction_leader_face_icon");

        public static Operation<Asset<Sprite>> LoadFactionMapRankingBg(SceneObject? owner, int factionId) =>
            Load(owner, factionId, "faction_map_ranking_bg");

        public static Operation<Asset<Sprite>> LoadFactionMeritRankingRewardListBg(SceneObject? owner, int factionId, CancellationToken? token = null) =>
            Load(owner, factionId, "ranking_union_score_bg", token);

        public static Operation<Asset<Sprite>> LoadScoreGaugeAsync(SceneObject? owner, int factionId) =>
            Load(owner, factionId, "faction_score_gauge");

        public static Operation<Asset<Sprite>> LoadScoreGaugeSAsync(SceneObject? owner, int factionId) =>
            Load(owner, factionId, "faction_score_gauge_s");

        public static Operation<Asset<Sprite>> LoadScoreGaugeLAsync(SceneObject? owner, int factionId) =>
            Load(owner, factionId, "faction_score_gauge_l");

        public static Operation<Asset<Sprite>> LoadMypageBackgroundAsync(SceneObject? owner, int factionId) =>
            Load(owner, factionId, "faction_mypage_bg");

        public static Operation<Asset<Sprite>> LoadHomeBgAsync(SceneObject? owner, int factionId) =>
            Load(owner, factionId, "bg_home");

        public static Operation<Asset<Sprite>> LoadHierarchyDiagramAsync(SceneObject? owner, int factionId) =>
            Load(owner, factionId, "ranking_hierarchy_diagram");

        public static Operation<Asset<Sprite>> LoadFactionExecutiveVoteBgAsync(SceneObject? owner, int factionId) =>
            Load(owner, factionId, "faction_executive_vote_bg");

        public static Operation<Asset<Sprite>> LoadFactionNotifyRankingBgAsync(SceneObject? owner, int factionId, CancellationToken? token = null) =>
            Load(owner, factionId, "faction_notify_ranking_bg_480x110", token);

        public static Operation<Asset<Sprite>> LoadSpotHomeIconAsync(SceneObject? owner, int factionId) =>
            Load(owner, factionId, "spot_icon_home");

        public static Operation<Asset<Sprite>> LoadSpotRarityIconAsync(SceneObject? owner, int factionId, int spotRarity)
        {
            if (spotRarity > 3)
                Debug.LogWarning("spotRarity > 3 のABは用意されていません");
            return Load(owner, factionId, $"spot_icon_rarity_{Math.Min(spotRarity, 3)}");
        }

        public static Operation<Asset<Sprite>> LoadSpotFlagsAsync(SceneObject? owner, int factionId) =>
            Load(owner, factionId, "spot_flags");

        public static Operation<Asset<Sprite>> LoadSpotBonusBalloonAsync(SceneObject? owner, int factionId, int number, bool isLeft) =>
            Load(owner, factionId, $"spot_icon_bonus_balloon_{(isLeft ? "left" : "right")}_{number}");
    }

    static Operation<Asset<Sprite>> Load(SceneObject? owner, int factionId, string name, CancellationToken? token = null)
    {
        Debug.Assert(factionId != 0, "不正なfactionId");
        return RowPictures.Load($"faction_{factionId}", name, owner, token);
    }
}
