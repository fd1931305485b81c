/*
 * Tests the shared rules of DataManage: paying, the limit of lives, when boosters open, goal
 * names, looks of screens and directions on the board. Most of them depend on saved records or on
 * the current level, so a test sets these first and then asks a static method. Wallet, UIManager
 * and the scene objects show the effects that are not returned.
 */
namespace Game.Tests;

public sealed class DataManageTests : GameTest
{
    /// <summary>
    /// Exactly 900 coins are enough. One coin less leaves the coins untouched and opens the shop
    /// instead.
    /// </summary>
    [Theory]
    [InlineData(900, true, 0)]
    [InlineData(899, false, 899)]
    public void Coins_are_spent_or_lead_to_the_shop(int coins, bool paid, int left)
    {
        RecordManager.SaveRecord("UserData", "Coin", coins);

        Assert.Equal(paid, DataManage.PayByCoin(900, "add_life", isSound: true));
        Assert.Equal(left, Wallet.Coin.Value);
        Assert.Equal(!paid, UIManager.GetUI<ShopWindow>() is not null);
    }

    [Fact]
    public void More_lives_fit_while_the_town_pass_lasts()
    {
        Assert.Equal(5, DataManage.MAX_LIFE);
        // The record holds the second at which the pass ends. It lies one second ahead, so the
        // limit is 8 now and back at 5 as soon as that second is reached.
        RecordManager.SaveRecord("ActivitieData", "TownPass", TimeServices.Instance.GetTimeStampSeconds() + 1);
        Assert.Equal(8, DataManage.MAX_LIFE);
        Robot.Run(1);
        Assert.Equal(5, DataManage.MAX_LIFE);
    }

    [Fact]
    public void Boosters_open_at_their_level()
    {
        // Booster1 opens on reaching level 9, not after it. None stays closed although level 9 is
        // reached.
        RecordManager.SaveRecord("UserData", "SelectLevel", 8);
        Assert.False(DataManage.GetBoosterIsOpen(BoosterType.Booster1));
        RecordManager.SaveRecord("UserData", "SelectLevel", 9);
        Assert.True(DataManage.GetBoosterIsOpen(BoosterType.Booster1));
        Assert.False(DataManage.GetBoosterIsOpen(BoosterType.None));
    }

    [Theory]
    [InlineData("A", "Red")]
    [InlineData("Soda", "Soda")]
    [InlineData("Honey", "Honey")]
    [InlineData("GY", "GrassY")]
    [InlineData("Monster", "Monster2")]
    [InlineData("IceCake", "")]
    [InlineData("N", "")]
    [InlineData("1", "")]
    public void Codes_of_the_level_files_have_goals(string key, string goal)
    {
        // Only the "Monster" case needs this: its goal name is not fixed but comes from the goals
        // of the level, here Monster2. Codes without a goal give an empty text, not null.
        LevelDataManage.Instance.pveType = 1;
        LevelDataManage.Instance.AddGameGoal("Monster2", 60);

        Assert.Equal(goal, DataManage.GetGoalNameByKey(key));
    }

    /// <summary>
    /// Usually the level type is the index of the look. With five looks, index 4 goes to monster
    /// levels and index 3 to a high level such as 851, and the monster wins when both apply. With
    /// three or four looks neither exists, so level 851 with a monster and type 0 shows look 0.
    /// </summary>
    [Theory]
    [InlineData(5, 1, 0, 2, 2)]
    [InlineData(5, 851, 0, 2, 3)]
    [InlineData(5, 851, 1, 2, 4)]
    [InlineData(4, 20, 1, 1, 1)]
    [InlineData(3, 851, 1, 0, 0)]
    public void A_screen_wears_the_look_of_its_level(int looks, int level, int monster, int type, int shown)
    {
        RecordManager.SaveRecord("UserData", "SelectLevel", level);
        LevelDataManage.Instance.pveType = monster;
        LevelDataManage.Instance.levelTpye = type;
        var themes = Enumerable.Range(0, looks).Select(i => new SceneObject($"{i}")).ToArray();

        DataManage.RefreshTheme(themes);

        // Comparing with a list of one also demands that the other looks are switched off.
        Assert.Equal([themes[shown]], themes.Where(theme => theme.ActiveSelf));
    }

    /// <summary>
    /// Points are row and column, and a higher row lies further up: from (3, 3) to (4, 3) is
    /// BottomToTop. The same point twice has no direction of its own and gives RightToLeft.
    /// </summary>
    [Theory]
    [InlineData(3, 4, DirType.LeftToRight)]
    [InlineData(3, 3, DirType.RightToLeft)]
    [InlineData(4, 3, DirType.BottomToTop)]
    [InlineData(2, 3, DirType.TopToBottom)]
    [InlineData(4, 4, DirType.RightToUp)]
    [InlineData(4, 2, DirType.LeftToUp)]
    [InlineData(2, 4, DirType.RightToDown)]
    [InlineData(2, 2, DirType.LeftToDown)]
    public void Steps_have_directions(int row, int col, DirType direction) =>
        Assert.Equal(direction, DataManage.GetDirByPoint(new Point(3, 3), new Point(row, col)));
}
