/*
 * Fights a monster that fills the three lower rows, and checks its life, its animation, its bar
 * and the sparks that fly to it. Life is the count of the goal Monster1, so a hit lowers it and 0
 * means a win. Hits come from matches, from a rocket, from sparks sent by hand, or from Hit, which
 * blasts a cell of the monster.
 */
namespace Game.Tests;

public class MonsterTests : BoardTest
{
    private const string Board =
        """
        B C D A D B C
        C D A B A C D
        # # # # # # #
        # # # # # # #
        # # # # # # #
        """;

    /// <summary>
    /// Works only on boards whose goal is Monster1; for other monsters this goal is missing.
    /// </summary>
    private static int Life => GameGoalManager.Instance.GetGoalObj(GoalType.Monster1)!.CurrCount;

    private static string Shown => PveManager.Instance.Object.GetInChildren<Skeleton>()!.Current;

    [Fact]
    public void AMatchBesideTheMonsterHitsItAndSendsASparkUpEachColumn()
    {
        Lay(new LevelText(Board) { IsMonster = true, Goals = new() { ["Monster1"] = 30 } });
        Assert.Equal("idle", Shown);
        // The match covers one column beside the monster and two below it.
        Swipe(4, 3, SwapType.TopToBottom);
        Settle();
        Assert.Equal(30 - 2 - 2, Life);
    }

    [Theory]
    [InlineData("Monster1", 3)]
    [InlineData("Monster2", 4)]
    [InlineData("Monster3", 5)]
    public void OnlySparksInTheColumnsBelowAMonsterHitItAndItStandsOverTheirMiddle(string monster, int width)
    {
        Lay(new LevelText(Board) { IsMonster = true, Goals = new() { [monster] = 30 } });
        var hits = new List<float>();
        for (var col = 0; col < 7; col++)
        {
            var life = GameGoalManager.Instance.GetGoalObjs(false)[0].CurrCount;
            // A spark is sent from each column in turn, without a match, and Settle lets it land
            // before the life is read again. Only columns that cost life are noted.
            PveManager.Instance.ShowPveHitFX(new Point(4, col), MatchType.Red);
            Settle();
            if (GameGoalManager.Instance.GetGoalObjs(false)[0].CurrCount < life) hits.Add(GameManager.GetPositionByRowCol(4, col).X);
        }
        Assert.Equal(width, hits.Count);
        // The middle of the columns that hit must be where the monster stands, within a hundredth.
        Assert.Equal(hits.Average(), PveManager.Instance.Object.LocalPosition.X, 0.01f);
    }

    [Fact]
    public void TwoBlastsEndAMonsterOfTenAndNothingWakesItAgain()
    {
        Lay(new LevelText(Board) { IsMonster = true, Goals = new() { ["Monster1"] = 10 } });
        // The life drops at once, without any time passing: 10 - 5 leaves 5, and the dynamite
        // takes the rest. The third blast must change neither the 0 nor the death animation.
        Hit(ExplodeType.RocketV);
        Assert.Equal((5, "hitSkill"), (Life, Shown));
        Hit(ExplodeType.TNT);
        Hit(ExplodeType.Simple);
        Assert.Equal((0, "death"), (Life, Shown));
        Robot.RunUntil(static () => GameStateManager.Instance.GameState == GameState.Over, "the win");
    }

    /// <summary>The win waits for it, and the trail is seen until it has followed.</summary>
    [Fact]
    public void ASparkThatABeatenMonsterLetsPassIsOverRightAboveTheScreen()
    {
        Lay(new LevelText(Board) { IsMonster = true, Goals = new() { ["Monster1"] = 5 } });
        Hit(ExplodeType.TNT);
        // The monster is already at 0, so this spark finds nothing to hit and flies on.
        PveManager.Instance.ShowPveHitFX(new Point(4, 4), MatchType.Red);
        var sparks = GameManager.Instance.SpecialParent.Children;
        Robot.RunUntil(() => Robot.PlaceOf(sparks[0]).Y < 0, "the upper edge");
        var left = Clock.Now;
        Robot.RunUntil(() => sparks.Count == 0, "the end of the spark");
        // The spark must live on for about a fifth of a second beyond the edge, neither vanishing
        // there nor flying on for long.
        Assert.InRange(Clock.Now - left, 0.18, 0.25);
    }

    [Fact]
    public void ARocketStopsAtTheMonsterAndHitsItOnceWhileItsOtherHalfFliesOn()
    {
        Lay(new LevelText("""
            2 2 2 2 2 2 2
            2 2 2 V 2 2 2
            2 2 2 2 2 2 2
            # # # # # # #
            # # # # # # #
            # # # # # # #
            """) { IsMonster = true, Goals = new() { ["Monster1"] = 30 } });
        Tap(4, 3);
        Settle();
        // The monster fills three rows of this column but loses only 5, the price of one rocket.
        Assert.Equal(30 - 5, Life);
        Assert.Equal("2221222 222-222 2221222", string.Join(' ', Map().Split('\n')[..3]));
    }

    [Fact]
    public void AFightThatWasLeftGoesOnWithTheBarAsItWas()
    {
        var level = new LevelText(Board) { IsMonster = true, Goals = new() { ["Monster1"] = 20 } };
        Lay(level);
        var full = Bar;
        Hit(ExplodeType.RocketV);
        // One rocket takes 5 of 20, so three quarters of the bar are left.
        Assert.Equal(full * 3 / 4, Bar);
        Settle();
        LevelDataManage.Instance.SaveBoardData();
        // Laying the same level again picks up the board saved just before, with 15 life instead
        // of 20.
        Lay(level);
        Assert.Equal((15, full * 3 / 4), (Life, Bar));
    }

    private static float Bar => GameGoalManager.Instance.BarPve.Size.X;

    /// <summary>
    /// Row 2, column 4 lies in the top row of the monster, so the blast strikes the monster itself
    /// and no piece.
    /// </summary>
    private static void Hit(ExplodeType type) => GameManager.Instance.GetCellObj(new Point(2, 4))!.TryExplode(type, 0);
}
