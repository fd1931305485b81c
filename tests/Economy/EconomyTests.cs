namespace Economy.Tests;

public sealed class EconomyTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    public EconomyTests() => Game.GameStart.OpenEmpty(folder.FullName);

    public void Dispose()
    {
        Statics.Reset();
        folder.Delete(true);
    }

    [Fact]
    public void NothingOnTheFarmIsOutOfReachOrWorthless() => Assert.Empty(TableCheck.Find());

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void APlayerFindsSomethingToDoAndToBuyOnTheWayToTheLastLevel(int seed) => Assert.Empty(Troubles.Find(Player.Play(seed)));
}
