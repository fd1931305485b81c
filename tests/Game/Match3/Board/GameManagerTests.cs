/*
 * Draws random plain pieces until none is left: the three of the wanted colour come first, then
 * the three others, and none comes twice.
 */
namespace Game.Tests;

public class GameManagerTests : BoardTest
{
    [Fact]
    public void RandomPlainPiecesAreNeverPickedTwice()
    {
        Lay("A B A\nB A B");
        HashSet<ItemObj> picked = [];
        while (GameManager.Instance.GetRandomMatchItem(MatchType.Yellow) is { } item)
        {
            Assert.Equal(picked.Count < 3 ? MatchType.Yellow : MatchType.Red, item.GetMatchType());
            Assert.True(picked.Add(item));
        }
        Assert.Equal(6, picked.Count);
    }
}
