namespace Game.Tests;

public sealed class GlobalEventTests : GameTest
{
    private readonly List<string> heard = [];

    [Fact]
    public void HandlersHearTheirKeyInTheOrderTheyCame()
    {
        EventHandle first = args => heard.Add($"first {args[0]}"), second = args => heard.Add($"second {args[0]}");
        GlobalEvent.AddEvent(GameEventEnum.CoinChange, first);
        GlobalEvent.AddEvent(GameEventEnum.CoinChange, second);

        GlobalEvent.DispatchEvent(GameEventEnum.CoinChange, 7);
        GlobalEvent.DispatchEvent((BtnState)(int)GameEventEnum.CoinChange, 8);
        GlobalEvent.RemoveEvent(GameEventEnum.CoinChange, first);
        GlobalEvent.DispatchEvent(GameEventEnum.CoinChange, 9);
        GlobalEvent.RemoveAllEvent();
        GlobalEvent.DispatchEvent(GameEventEnum.CoinChange, 10);

        Assert.Equal(["first 7", "second 7", "second 9"], heard);
    }

    [Fact]
    public void AFailingHandlerIsLoggedAndSparesTheCaller()
    {
        GlobalEvent.AddEvent(GameEventEnum.StarChange, _ => throw new InvalidOperationException("no stars"));
        GlobalEvent.DispatchEvent(GameEventEnum.StarChange);
        Assert.Contains("no stars", Assert.Single(TakeTrouble()));
    }
}
