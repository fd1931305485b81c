/*
 * Checks how handlers are registered, called and dropped in GlobalEvent, whose keys may be enum
 * members, texts or message types. The handlers write what they hear into the shared list `heard`,
 * so one comparison at the end covers both who was called and in which order. Handlers that throw
 * leave their trace in the log, which TakeTrouble hands over.
 */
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
        // Same number, other enum type: 8 reaches nobody, so a key is the enum type together with
        // its value.
        GlobalEvent.DispatchEvent((BtnState)(int)GameEventEnum.CoinChange, 8);
        GlobalEvent.RemoveEvent(GameEventEnum.CoinChange, first);
        GlobalEvent.DispatchEvent(GameEventEnum.CoinChange, 9);
        GlobalEvent.RemoveAllEvent();
        GlobalEvent.DispatchEvent(GameEventEnum.CoinChange, 10);

        Assert.Equal(["first 7", "second 7", "second 9"], heard);
    }

    [Fact]
    public void WhoListensOnceComesAfterTheOthersAndMayAskAgain()
    {
        void Once(object?[] args)
        {
            heard.Add($"once {args[0]}");
            // Asking again while the dispatch still runs counts for the next dispatch, not for
            // this one.
            if (args[0] is 1) GlobalEvent.AddEvent("harvest", Once, isUseOnce: true);
        }

        GlobalEvent.AddEvent("harvest", static _ => throw new InvalidOperationException("hail"), isUseOnce: true);
        GlobalEvent.AddEvent("harvest", Once, isUseOnce: true);
        // The same one-time handler added twice is still called once per dispatch.
        GlobalEvent.AddEvent("harvest", Once, isUseOnce: true);
        GlobalEvent.AddEvent("harvest", args => heard.Add($"always {args[0]}"));

        // Dispatch 1 calls the lasting handler first, then the one that throws, then Once, which
        // registers again. Dispatch 2 uses up that registration, and 3 finds the lasting handler
        // alone.
        for (var i = 1; i <= 3; i++) GlobalEvent.DispatchEvent("harvest", i);

        Assert.Equal(["always 1", "once 1", "always 2", "once 2", "always 3"], heard);
        Assert.Single(TakeTrouble());
    }

    [Fact]
    public void MessagesGoByTheirTypeAndOutliveAScene()
    {
        GlobalEvent.AddTypeEvent<Vector2>((place, args) => heard.Add($"{place.X} {args[0]}"));
        GlobalEvent.AddEvent("harvest", _ => heard.Add("text"));
        GlobalEvent.AddEvent(GameEventEnum.CoinChange, _ => heard.Add("once"), isUseOnce: true);
        // Clears text and enum keys, one-time handlers included, but leaves handlers of message
        // types in place.
        GlobalEvent.RemoveAllEvent();

        GlobalEvent.DispatchEvent("harvest");
        GlobalEvent.DispatchEvent(GameEventEnum.CoinChange);
        GlobalEvent.DispatchTypeEvent(7, "number");
        GlobalEvent.DispatchTypeEvent(Vector2.One, "place");
        GlobalEvent.RemoveTypeEvent<Vector2>();
        GlobalEvent.DispatchTypeEvent(Vector2.One, "again");

        Assert.Equal(["1 place"], heard);
    }

    [Fact]
    public void AFailingHandlerIsLoggedAndSparesTheCaller()
    {
        GlobalEvent.AddEvent(GameEventEnum.StarChange, _ => throw new InvalidOperationException("no stars"));
        GlobalEvent.DispatchEvent(GameEventEnum.StarChange);
        Assert.Contains("no stars", Assert.Single(TakeTrouble()));
    }
}
