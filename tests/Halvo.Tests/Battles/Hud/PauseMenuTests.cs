using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.BattleCore;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>The game stands still exactly as long as the player has not decided.</summary>
public sealed class PauseMenuTests : HudTest
{
    static GeneralPopup Question => Managers.Get<GeneralPopupManager>().Popups.Single();

    [Fact]
    public void QuestionsKeepThePause()
    {
        var closed = 0;
        var menu = Make<BattlePauseMenu>("Battle/Hud/PauseMenu");
        menu.Setup(() => closed++, new Course(Logic), null);
        menu.Open(1, 2, 3, 4, 3);
        Assert.Equal(0, Time.Scale);
        menu.OnClickRetireButton();
        Frames(5);
        Assert.False(menu.isOpen);
        Question.OnClickCancelButton();
        Frames(30);
        Assert.Equal((true, 0, false), (menu.isOpen, Time.Scale, Logic.isSettled));
        menu.OnBackKeyClick();
        Assert.Equal((false, 1, 1), (menu.isOpen, Time.Scale, closed));

        menu.Open(1, 2, 3, 4, 3);
        menu.OnClickRetireButton();
        Frames(5);
        menu.Dispose();
        Assert.Equal(1, Time.Scale);
        Question.OnClickOkButton();
        Frames(30);
        Assert.False(Logic.isSettled);
    }

    sealed class Course(BattleLogic logic) : BattleProceedManager(null!)
    {
        public override BattleLogic logic { get; } = logic;
    }
}
