/*
 * Lets midnight pass while the player is on a page, in a window or on the board, and checks that
 * the tries of the day are renewed there without disturbing what they do. The constructor brings
 * each test to noon of the second day with pop-ups closed. Midnight then uses up all tries and
 * crosses into the third day, and the assertions after it look at the fresh counts.
 */
namespace Game.Tests;

/// <summary>A day that begins while the game is open. What the player may do some times a day can be done again, wherever they are just now.</summary>
public sealed class NewDayTests : GameTest
{
    public NewDayTests()
    {
        Progress.SelectLevel.Value = 120;
        // Index counts from 0 but the places of deployed pets from 1, so the first row goes to
        // place 1.
        foreach (var (index, kind) in PetsListRow.Rows.Index()) PetsManager.Instance.Deployed[index + 1] = PetObj.Born(kind, 2);
        Start(ApplicationManager.HomeScene);
        TravelTo("2027-03-01 12:00");
        Robot.ClosePopUps();
        // It isn't the first that they see.
        TravelTo("2027-03-02 12:00");
        Robot.ClosePopUps();
    }

    [Fact]
    public void ThePageThatCountsDownToItShowsIt()
    {
        HomeSceneBottom.Instance!.ChangeHomePage(HomeSceneBottom.PetsPage, init: false);
        var page = HomeScenePetsTab.Instance!;
        // The first pair is read a second before midnight, with everything used up; the second
        // after it, without the page being opened again.
        Midnight(() => Assert.Equal(("0/3", true), (page.TxtFireCount.Value, page.RefillView.IsActive)));
        Assert.Equal(("3/3", false), (page.TxtFireCount.Value, page.RefillView.IsActive));
    }

    [Fact]
    public void WhoSearchesAFarmGoesOnThere()
    {
        HomeSceneBottom.Instance!.ChangeHomePage(HomeSceneBottom.PetSearchPage, init: false);
        Robot.Run(3);
        var (page, farm) = (HomeScenePetSearchTab.Instance!, GameMapManager.Farm);
        Midnight();
        Assert.Equal((Texts.Get("txt_search_left", 3, 3), true), (page.TxtNextOneFree.Value, page.SearchView.Touchable));
        // The same object means that the new day hasn't replaced the farm that the player is
        // looking at.
        Assert.Same(farm, GameMapManager.Farm);
        Robot.Tap("btnNextOne");
        Robot.Run(3);
        // Going on to the next farm costs one of the three refreshes and none of the raids.
        Assert.Equal((2, 3), (PetTries.Refreshes.Left, PetTries.Raids.Left));
    }

    [Fact]
    public void WhoReadsWhoCameCanPayItBack()
    {
        // It draws stronger ones, and guards nothing.
        PetsManager.Instance.Stored[1] = PetObj.Born(PetsListRow.Rows[0], 5);
        PetRevengeLog.AddAttacks(20);
        var window = UIManager.OpenUIWindow<PetRevengedListWindow>()!;
        Robot.Run(1);
        var first = window.ListCell.RecordData;
        Midnight();
        Assert.Equal(Texts.Get("txt_revenge_times", 3, 3), window.TxtTimes.Value);
        // Nothing moves under a finger.
        Assert.Same(first, window.ListCell.RecordData);
        Robot.Tap(Robot.PlaceOf(window.ListCell.BtnRevenge));
        // One of the three fresh revenges is spent, and it is the entry remembered before midnight
        // that is marked.
        Assert.Equal((2, true), (PetTries.Revenges.Left, first.IsRevenged));
    }

    [Fact]
    public void WhoPlaysALevelFindsItAtHome()
    {
        LevelEntry.Start([]);
        Robot.AwaitBoard();
        Midnight();
        // On the board the count stays at 0 although the day has changed; it is renewed on coming
        // home.
        Assert.Equal(0, PetTries.Raids.Left);
        GameManager.Instance.ChangeToHome();
        Robot.AwaitHome();
        Robot.Run(0.5f);
        Assert.Equal(3, PetTries.Raids.Left);
    }

    /// <summary>The server's clock may be behind the computer's, and the computer's may be put right.</summary>
    [Theory]
    [InlineData("2027-03-02 23:59:59")]
    [InlineData("2027-03-02 12:00")]
    public void ADayThatIsReachedTwiceBeginsOnce(string back)
    {
        Midnight();
        Assert.True(PetTries.Raids.Take());
        // The server's time is given as milliseconds since 1970. From 23:59:59 the three seconds
        // cross midnight once more, from noon they don't; in neither case may the raid that was
        // taken come back.
        TimeServices.Instance.InitServerST((DateTime.Parse(back) - DateTime.UnixEpoch).TotalMilliseconds);
        Robot.Run(3);
        TravelTo("2027-03-03 12:10");
        Robot.Run(1);
        Assert.Equal(2, PetTries.Raids.Left);
        TravelTo("2027-03-04 12:10");
        Robot.Run(1);
        Assert.Equal(3, PetTries.Raids.Left);
    }

    /// <summary>
    /// Starts two seconds before midnight. After one second the raids are still 0 and "before" may
    /// look at the old day; two more seconds lead to about 00:00:01.
    /// </summary>
    private void Midnight(Action? before = null)
    {
        PetTries.UseUp();
        TravelTo("2027-03-02 23:59:58");
        Robot.Run(1);
        Assert.Equal(0, PetTries.Raids.Left);
        before?.Invoke();
        Robot.Run(2);
    }
}
