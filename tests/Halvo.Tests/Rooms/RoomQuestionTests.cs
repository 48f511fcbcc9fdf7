using System;
using Ardun;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Tests.Net;
using Xunit;

namespace Halvo.Tests.Rooms;

public sealed class RoomQuestionTests : OnlineTest
{
    /// <summary>All are there, but the battle isn't yet: the answer leads to another question, and whoever waits for the first still gets on.</summary>
    [Fact]
    public void AnAnswerThatAsksAgainIsAnAnswer()
    {
        SignIn();
        using var logic = new FullRoom();
        Finish(logic.RequestRoomInfoManaged());
        Assert.Equal(1, logic.Questions);
    }

    sealed class FullRoom : MatchingLogicBase
    {
        public int Questions { get; private set; }

        protected override bool isOver => false;

        protected override void AddEventHandler(HalvoMultiplayerService service) { }

        protected override void RemoveEventHandler(HalvoMultiplayerService service) { }

        protected override bool SetResumeResponse(DateTime executeAt, ResumeResponse response) => true;

        protected override bool CheckTime() => false;

        protected override Operation RequestRoomInfo()
        {
            Questions++;
            return Reconcile();
        }
    }
}
