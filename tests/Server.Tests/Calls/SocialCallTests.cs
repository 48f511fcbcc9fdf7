using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

public class SocialCallTests
{
    [Fact]
    public async Task Friends_mail_and_chat()
    {
        using var player = await CheckedPlayer.Begin();
        await player.Get("friend/info");
        Assert.Equal(5, (await player.Get("friend/list", ("page", 0), ("sort_order", 2), ("sort_column", 1), ("faction_id", null))).As<FriendListResponse>().friends.Count);
        var stranger = (await player.Client.Get("user/profile", ("user_id", 59))).As<UserProfileResponse>().profile.user;
        Assert.Equal(59L, (await player.Get("friend/search", ("user_code", stranger.userCode))).As<FriendSearchResponse>().user.id);
        await player.Post("friend/request", ("target_user_id", 59));
        await player.Post("friend/request/cancel", ("friend_request_id", (await player.Get("friend/request/list")).As<FriendRequestListResponse>().friendRequests[0].friendRequestId));
        var offers = (await player.Get("friend/offer/list")).As<FriendOfferListResponse>().friendRequests;
        await player.Post("friend/offer/accept", ("friend_request_id", offers[0].friendRequestId));
        await player.Post("friend/offer/reject", ("friend_request_id", offers[1].friendRequestId));
        Assert.Equal(12005, (await player.Client.Post("friend/offer/accept", ("friend_request_id", offers[1].friendRequestId))).Error);

        async Task<UserMailListResponse> Mails(int filter) => (await player.Get("user/mail/list", ("category_type", 1), ("filter_type", filter), ("older_than_user_mail_id", null), ("newer_than_user_mail_id", null))).As<UserMailListResponse>();
        await player.Post("user/mail/send", ("target_user_id", offers[0].user.id), ("body", "こんにちは"));
        Assert.Single((await Mails(4)).mailList);
        Assert.Equal(11001, (await player.Client.Post("user/mail/send", ("target_user_id", 59), ("body", "？"))).Error);
        player.Wait(31);
        var unread = (await Mails(2)).mailList;
        Assert.Equal(offers[0].user.id, unread[0].userData!.id);
        await player.Post("user/mail/mark_as_read", ("user_mail_ids", unread.Select(mail => mail.id)));
        Assert.Empty((await Mails(2)).mailList);
        await player.Post("user/mail/delete", ("user_mail_id", unread[0].id), ("category_type", 1), ("filter_type", 1));
        await player.Post("friend/break_up", ("target_user_id", offers[0].user.id));

        foreach (var chat in new[] { "faction_chat", "faction_executive_chat", "team_chat" })
        {
            player.Wait(1);
            var post = (await player.Post($"chat/{chat}/post", ("message_type", 1), ("message", "よろしく"), ("stamp_id", null))).As<ChatPostCommonResponse>().chat;
            player.Wait(11);
            var posts = (await player.Get($"chat/{chat}/list", ("older_than", null), ("newer_than", post.id))).As<ChatListCommonResponse>().chats;
            Assert.All(posts, answer => Assert.NotEqual(post.senderId, answer.senderId));
            Assert.NotEmpty(posts);
        }
        var command = (await player.Post("chat/faction_command_chat/post", ("title", "作戦"), ("message", "進め"), ("is_display_faction_top", true))).As<FactionCommandChatPostResponse>().chats[0];
        Assert.Equal("作戦", (await player.Post("faction/top_info")).As<FactionTopInfoResponse>().factionCommandChatTitle);
        await player.Post("chat/faction_command_chat/edit", ("chat_id", command.id), ("title", "作戦2"), ("message", "守れ"), ("is_display_faction_top", false));
        await player.Post("chat/faction_command_chat/delete", ("chat_id", command.id));
        Assert.DoesNotContain((await player.Get("chat/faction_command_chat/list")).As<FactionCommandChatListResponse>().chats, other => other.id == command.id);
        player.Covered(SocialCalls.All);
    }

    [Fact]
    public async Task Rankings_page_by_page()
    {
        using var player = await CheckedPlayer.Begin();
        player.House.Server.Developer.SetClock(new System.DateTime(2030, 5, 15, 12, 0, 0));
        async Task<long[]> Rows(string part, params (string, object?)[] query) =>
            (await player.Get($"ranking/weekly_score_ranking/{part}", query)).As<WeeklyScoreRankingResponse>().weeklyScoreRankingList.Select(row => row.userId).ToArray();
        var (top, second) = (await Rows("top", ("target_rank", null)), await Rows("top", ("target_rank", 21)));
        Assert.Equal((20, 20, 40), (top.Length, second.Length, top.Union(second).Count()));
        Assert.Equal(second, await Rows("top", ("lower_than_user_id", top[^1])));
        Assert.Equal(top, await Rows("top", ("upper_than_user_id", second[0])));
        Assert.Empty(await Rows("top", ("upper_than_user_id", top[0])));
        Assert.Empty(await Rows("around_self"));
        Assert.Equal(5, (await Rows("friend")).Length);
        foreach (var path in new[] { "user_merit_point_ranking/top", "user_merit_point_ranking/around_self", "user_merit_point_ranking/friend", "team_merit_point_ranking/top", "team_merit_point_ranking/around_my_team" })
            await player.Get($"ranking/{path}");
        await player.Get("arena/ranking/top", ("ranking_season_type", 1));
        Assert.Contains((await player.Get("arena/ranking/around_self", ("ranking_season_type", 1))).As<ArenaRankingResponse>().arenaRankingList, row => row.userId == 1001);
        player.Covered(RankingCalls.All);
    }

    [Fact]
    public async Task Teams_from_founding_to_handing_over()
    {
        using var player = await CheckedPlayer.Begin(open: false);
        var me = await player.Client.Info();
        Assert.Equal(2901, (await player.Client.Get("user/team/top_info")).Error);
        var teams = (await player.Get("team/recommended", ("privacy_type", 0), ("play_style", 0), ("activity_time", 0))).As<TeamRecommendedResponse>().teamInfoList;
        var (open, closed) = (teams.First(team => !team.isPrivate), teams.First(team => team.isPrivate));
        await player.Get("team/info", ("team_id", open.id));
        await player.Get("team/search_by_team_code", ("team_code", open.teamCode));
        await player.Get("team/user_list", ("page", null), ("sort_order", 1), ("sort_column", 4), ("team_id", open.id));

        await player.Post("scout/wish/register", ("play_style", 1), ("activity_time", 1), ("comment", "探しています"), ("registered", true));
        await player.Post("scout/wish/edit", ("play_style", 2), ("activity_time", 1), ("comment", "探しています"), ("registered", true));
        var offers = (await player.Get("scout/offer/list", ("page", 0))).As<ScoutOfferListResponse>().scoutOffers;
        await player.Post("scout/offer/reject", ("team_scout_request_id", offers[0].scoutOffer.id));
        await player.Post("scout/offer/accept", ("team_scout_request_id", offers[1].scoutOffer.id));
        Assert.Equal(offers[1].team.id, (await player.Client.Info()).team!.id);
        await player.Post("scout/wish/cancel");

        // A private team answers after half a minute, and the client is told to read its state anew.
        var other = (await player.Client.Info()).team!.id == closed.id ? open : closed;
        if (other.isPrivate)
        {
            await player.Post("team/join_request/request", ("target_team_id", other.id));
            await player.Post("team/join_request/cancel");
            await player.Post("team/join_request/request", ("target_team_id", other.id));
            player.Wait(31);
            Assert.True((await player.Client.Get("map/info")).Refresh);
            Assert.Equal(other.id, (await player.Client.Info()).team!.id);
        }
        await player.Post("team/transfer", ("target_team_id", open.id));
        Assert.Equal(1101, (await player.Client.Post("team/create", ("team_name", "二つ目"), ("is_private", true))).Error);
        player.House.Server.Developer.Leave(me.user.id);

        await player.Post("team/create", ("team_name", "新チーム"), ("is_private", true));
        player.Wait(60);
        await player.Get("user/team/top_info");
        await player.Get("user/team/leader_info");
        await player.Get("team/symbol/list");
        await player.Post("team/symbol/edit", ("team_symbol_master_id1", 1), ("color_id1", 1), ("team_symbol_master_id3", 2));
        await player.Post("team/member_recruitment/edit", ("play_style", 3), ("activity_time", 2), ("comment", "募集中"), ("registered", true));
        await player.Post("user/team/edit_comment", ("comment", "がんばろう"));
        await player.Post("user/team/change_privacy_type", ("is_private", false));
        var requests = (await player.Get("team/join_request/list", ("page", null), ("sort_order", 2), ("sort_column", 2))).As<TeamJoinRequestListResponse>().teamJoinRequests;
        Assert.Equal(3, requests.Count);
        await player.Post("team/join_request/accept", ("team_join_request_id", requests[0].teamJoinRequest.id));
        await player.Post("team/join_request/accept", ("team_join_request_id", requests[1].teamJoinRequest.id));
        await player.Post("team/join_request/reject", ("team_join_request_id", requests[2].teamJoinRequest.id));

        await player.Get("scout/top_info");
        var found = (await player.Get("scout/search", ("play_style", 0), ("activity_time", 0))).As<ScoutSearchResponse>().userScouts.Where(scout => scout.user.id % 4 != 0).ToList();
        await player.Get("scout/search_by_user_code", ("user_code", found[0].user.userCode));
        await player.Post("scout/request", ("target_user_id", found[0].user.id));
        await player.Post("scout/request", ("target_user_id", found[1].user.id));
        var sent = (await player.Get("scout/request/list", ("page", 1))).As<ScoutRequestListResponse>().scoutRequests;
        await player.Post("scout/request/cancel", ("team_scout_request_id", sent.First(one => one.targetUser.user.id == found[0].user.id).scoutRequest.id));
        player.Wait(31);
        Assert.Equal(4, (await player.Client.Info()).team!.userNum);

        var (first, second) = (requests[0].userWithTeamData.user.id, requests[1].userWithTeamData.user.id);
        await player.Post("user/team/hire_subleader", ("user_id", first));
        await player.Post("user/team/fire_subleader", ("user_id", first));
        await player.Post("user/team/kickout", ("user_id", second));
        await player.Post("user/team/delegate_leadership", ("user_id", first));
        Assert.Equal(1101, (await player.Client.Post("user/team/change_privacy_type", ("is_private", true))).Error);
        player.House.Server.Developer.Leave(first);
        await player.Post("user/team/run_for_leader");
        player.Covered(TeamCalls.All);
    }
}
