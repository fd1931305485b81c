/*
 * Follows the wishes of townspeople from their coming to sale, refusal or expiry, under a clock
 * the tests can move. Want saves a wish stamped with the present time, Come starts the home scene,
 * and Open taps a person and reads the price. Pass moves the clock and starts again, as if the
 * game had been closed meanwhile. Where a test adds to Travelled itself, the time goes by while
 * the game runs.
 */
namespace Game.Tests;

public sealed class RoleNeedTests : GameTest
{
    /// <summary>
    /// One object for the whole test: it is handed to each start, so the time travelled adds up
    /// over restarts.
    /// </summary>
    private readonly Outside outside = new();

    [Fact]
    public void PeopleComeOneAfterAnotherAlsoWhileTheGameIsClosedAndWhateverTheClockDoes()
    {
        Come(level: 7);
        // Level 7 is still too early for wishes; the first comes with level 8.
        Assert.Empty(Needs());
        Come(level: 8);
        var first = Assert.Single(Needs());
        Assert.Equal((1005, "Good_1200", 2), (first.RoleId, first.GoodId, first.Count));

        Pass(TimeSpan.FromMinutes(9));
        Assert.Single(Needs());
        // Nine minutes bring nobody, eleven bring the second person: the wait of ten minutes goes
        // on through the restart in between.
        Pass(TimeSpan.FromMinutes(2));
        Assert.Equal(2, Needs().Count);
        Assert.Equal(2, Needs().Select(static need => need.GoodId).Distinct().Count());

        // A wish outlasts 23 hours, but not the 400 days that follow. Even after so long there are
        // two wishes, not one for each ten minutes.
        Pass(TimeSpan.FromHours(23));
        Assert.Contains(first, Needs());
        Pass(TimeSpan.FromDays(400));
        Assert.DoesNotContain(first, Needs());
        Assert.Equal(2, Needs().Count);

        // Back by a year: those who are here can stay, and new ones come after ten minutes as ever.
        Pass(TimeSpan.FromDays(-365));
        // Both places are emptied, so the single wish found eleven minutes later must be a new
        // one.
        foreach (var need in Needs()) RoleNeeds.Remove(need);
        Pass(TimeSpan.FromMinutes(11));
        Assert.Single(Needs());
    }

    /// <summary>People live in the town from their level on. Who wants something comes through the gate with it, at most two at a time.</summary>
    [Fact]
    public void WishesComeInWithTheirPeople()
    {
        Come(level: 8);
        // Compared as sequences, so the people must also stand in the order of the table.
        Assert.Equal(RoleListRow.Rows.Where(static row => row.UnlockLv <= 8).Select(static row => row.ID), MapRoleManager.Instance!.Roles.Select(static role => role.Role.ID));
        Assert.InRange(Role(1005).Object.LocalPosition.X, -11.5f, -8f);

        // No restart here: the second person has to walk in, instead of being put in place by a
        // start.
        outside.Travelled += TimeSpan.FromMinutes(11);
        Robot.Run(0.5f);
        var second = Needs().Single(static need => need.RoleId != 1005).RoleId;
        // The wish exists as soon as its time has come, but it can't be touched until its owner
        // has arrived.
        Assert.False(Role(second).Touch.ActiveSelf);
        Robot.RunUntil(() => Role(second).Touch.ActiveSelf, "the wish", 120);
        Assert.InRange(Role(second).Object.LocalPosition.X, -11.5f, -10);
        Pass(TimeSpan.FromHours(2));
        Assert.Equal(2, MapRoleManager.Instance!.Roles.Count(static role => role.Touch.ActiveSelf));
    }

    [Fact]
    public void AWishFromTheFutureAgesToo()
    {
        Want("1005#Good_1200#2");
        // The saved stamp now lies 300 days ahead. If age were simply the present minus the stamp,
        // the wish would stay for about 301 days; it has to be gone 25 hours later.
        Pass(TimeSpan.FromDays(-300));
        Assert.Equal("Good_1200", RoleNeeds.Find(1005)!.GoodId);
        Pass(TimeSpan.FromHours(25));
        // There may be another one by now.
        Assert.NotEqual("Good_1200", RoleNeeds.Find(1005)?.GoodId);
    }

    [Fact]
    public void GoodsAndCoinsChangeHandsOnceAndTogether()
    {
        StoreManager.Instance.AddGood("Good_1200", 3);
        Want("1005#Good_1200#2");
        var price = Open(1005);
        // The point is taken once, so that the second tap hits the same spot whatever the first
        // has done to the window.
        var button = Robot.PlaceOf(Robot.Find("btnSell")!);
        Robot.Tap(button);
        Robot.Tap(button);
        // Of three goods two are sold once: one is left, one price is paid and one guest is
        // counted.
        Assert.Equal((1, price, 1), (StoreManager.Instance.CountOf("Good_1200"), Wallet.Coin.Value, RoleNeeds.GuestCompleted.Value));
        Assert.Equal("happly", Role(1005).View.Current);

        // A restart must neither undo the sale nor bring the wish back.
        Come(level: 9);
        Assert.Equal((1, price), (StoreManager.Instance.CountOf("Good_1200"), Wallet.Coin.Value));
        Assert.Null(RoleNeeds.Find(1005));
    }

    [Fact]
    public void NothingChangesHandsWhenGoodsAreMissingAndWhoIsSentAwayGoesHomeForAWhile()
    {
        StoreManager.Instance.AddGood("Good_1200", 1);
        Want("1005#Good_1200#2");
        Open(1005);
        Robot.Tap("btnSell");
        Assert.True(Robot.Sees(nameof(GoodsLackWindow)));
        // One piece is there and two are wanted: nothing is taken in part, and the wish stays
        // open.
        Assert.Equal((1, 0), (StoreManager.Instance.CountOf("Good_1200"), Wallet.Coin.Value));
        Assert.NotNull(RoleNeeds.Find(1005));

        UIManager.CloseAllUI(isPlayAnim: false);
        Open(1005);
        Robot.Tap("btnDecline");
        Assert.Null(RoleNeeds.Find(1005));
        // The gate lies on the side of small X: below -11 they are on their way out, and above -9
        // they are back among the lanes.
        Robot.RunUntil(static () => Role(1005).Object.LocalPosition.X < -11, "the way out of the town", 120);
        Robot.RunUntil(static () => Role(1005).Object.LocalPosition.X > -9, "the way back", 120);
    }

    [Fact]
    public void WhoeverWaitedForADayKeepsNobodyAtTheWindow()
    {
        StoreManager.Instance.AddGood("Good_1200", 2);
        Want("1005#Good_1200#2");
        Open(1005);
        // The wish runs out while its window is open, so the tap that follows must neither sell
        // nor leave the window standing.
        outside.Travelled += TimeSpan.FromDays(2);
        Robot.Run(1);
        Robot.Tap("btnSell");
        Robot.Run(1);
        Assert.Equal((false, 2, 0), (Robot.Sees(nameof(RoleNeedGoodWindow)), StoreManager.Instance.CountOf("Good_1200"), Wallet.Coin.Value));
    }

    [Fact]
    public void RichCustomersBuyFromMembersOnlyAndPayDouble()
    {
        StoreManager.Instance.AddGood("Good_1200", 2);
        Want("1005#Good_1200#2", level: 20, isRich: true);
        var price = Open(1005);
        Robot.Tap("btnSell");
        Robot.Run(1);
        Assert.True(Robot.Sees(nameof(FarmVipBuyWindow)));
        Assert.Equal((2, 0), (StoreManager.Instance.CountOf("Good_1200"), Wallet.Coin.Value));

        // Any moment the clock can reach in the test lies before this end, so the player counts as
        // a member.
        Memberships.FarmVIPEnd.Value = int.MaxValue;
        UIManager.CloseAllUI(isPlayAnim: false);
        Open(1005);
        Robot.Tap("btnSell");
        Assert.Equal(price, Wallet.Coin.Value);
        // The same wish without the mark of a rich customer costs half.
        Assert.Equal(price, 2 * new RoleNeedGoodObj(1005, "Good_1200", 2, 0).GetTotalCoin());
    }

    [Fact]
    public void AFriendlyFaceIsSeenForAWhileAndComesAgainWhenItHasGone()
    {
        Come(level: 7);
        var role = MapRoleManager.Instance!.Roles[0];
        // A tap while it is there doesn't keep it.
        foreach (var (seconds, isStillSeen) in new[] { (0, false), (4, true), (2, false), (4, true) })
        {
            // Shown by a tap at 0 seconds, the bubble is still there at 4 and gone at 6, although
            // it was tapped again at 4. The tap at 6 brings it back, and 4 seconds later it is
            // still seen.
            Robot.Run(seconds);
            Assert.Equal(isStillSeen, role.Bubble.Object.ActiveSelf);
            ((ITouchable)role).Touch();
            Assert.True(role.Bubble.Object.ActiveSelf);
        }
    }

    /// <summary>
    /// The parts are role, good, count, time stamp, a number that is 1 when left out, and the mark
    /// of a rich customer, which is False when left out. An unknown role or good, a negative count
    /// or an empty text gives null.
    /// </summary>
    [Theory]
    [InlineData("1005#Good_1200#2#5", "1005#Good_1200#2#5#1#False")]
    [InlineData("1005#Good_1200#2#5#1.25", "1005#Good_1200#2#5#1.25#False")]
    [InlineData("1005#Good_1200#2#5#1.25#True", "1005#Good_1200#2#5#1.25#True")]
    [InlineData("9999#Good_1200#2#5", null)]
    [InlineData("1005#Good_9#2#5", null)]
    [InlineData("1005#Good_1200#-2#5", null)]
    [InlineData("", null)]
    public void SavedWishesAreReadAsFarAsTheyMakeSense(string text, string? wish) => Assert.Equal(wish, RoleNeedGoodObj.Read(text)?.ToString());

    /// <summary>
    /// Asks for each person in the table, so the result follows its order and holds at most one
    /// wish for a person.
    /// </summary>
    private static List<RoleNeedGoodObj> Needs() => [.. RoleListRow.Rows.Select(static role => RoleNeeds.Find(role.ID)).OfType<RoleNeedGoodObj>()];

    private static RoleBaseView Role(int id) => MapRoleManager.Instance!.Roles.Single(role => role.Role.ID == id);

    private void Want(string wish, int level = 9, bool isRich = false)
    {
        // The wish is stamped with the present, so its age begins at zero.
        RecordManager.SaveRecord("FarmData", "FarmRoleData", $"{wish}#{TimeServices.Instance.GetTimeStampSeconds()}#1#{isRich}");
        Come(level);
    }

    private void Come(int level)
    {
        Progress.SelectLevel.Value = level;
        Start("Home", outside);
        Robot.Run(1);
        UIManager.CloseAllUI(isPlayAnim: false);
    }

    private void Pass(TimeSpan time)
    {
        outside.Travelled += time;
        Come(Progress.SelectLevel.Value);
    }

    /// <summary>Opens the window of a wish and reads the price.</summary>
    private int Open(int role)
    {
        // Needs a person whose wish is still open: without the window there is no price to read
        // and the test fails.
        Role(role).OnTapSelf();
        Robot.Run(1);
        return int.Parse(UIManager.GetUI<RoleNeedGoodWindow>()!.TxtCoin.Value);
    }
}
