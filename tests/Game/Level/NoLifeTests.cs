/*
 * Sends a player without lives from the start window to LifeLackWindow and tries the ways to get
 * one: coins, gifts from team mates and the shop. SetOut prepares lives, coins and server answers,
 * starts the game and presses play, so each test begins with LifeLackWindow open. Then the tests
 * tap through the windows and check whether GameStartWindow returns.
 */
namespace Game.Tests;

/// <summary>Who wants to play and has no life is led away for one, and back to the level as soon as they have it.</summary>
public sealed class NoLifeTests : GameTest
{
    private readonly FakeServer server = new();

    /// <param name="sent">Lives from team mates.</param>
    [Theory]
    [InlineData("btnBuy", 900, 0, true)]
    [InlineData("btnAddLifeFull", 0, 5, true)]
    [InlineData("btnLifeList btnAdd btnClose", 0, 2, true)]
    [InlineData("btnLifeList btnClose", 900, 2, false)]
    [InlineData("btnClose", 900, 2, false)]
    [InlineData("btnBuy btnClose btnClose", 0, 0, false)]
    public void TheLevelComesBackWithItsHelpersWhenALifeIsFound(string taps, int coins, int sent, bool isFound)
    {
        SetOut(coins, sent);
        foreach (var tap in taps.Split(' ')) Tap(tap);
        // With a life found, the start window must be the only normal window left; without one, no
        // window may remain and the name is null.
        Assert.Equal((isFound ? nameof(GameStartWindow) : null, isFound ? 1 : 0), (UIManager.UIStackManager.GetLastUI(UIType.Normal)?.UIName, UIManager.GetNormalUICount()));
        if (!isFound) return;
        // SetOut chose the TNT before the way led to the life window, and that choice has to
        // survive the detour.
        Assert.Equal([ItemType.Tnt], UIManager.GetUI<GameStartWindow>()!.SelectBoosterList.GetSelectList());
        Tap("btnPlay");
        Robot.AwaitBoard();
    }

    /// <summary>After a purchase all windows are closed.</summary>
    /// <param name="isLife">There are lives in the pack, and not only coins for them.</param>
    [Theory]
    [InlineData("Coin1000", false)]
    [InlineData("LegendBundle_3999", true)]
    public void TheShopLeadsBackToo(string pack, bool isLife)
    {
        SetOut(coins: 0, sent: 0);
        Tap("btnBuy");
        List<ShopPackage> packs = [];
        UIManager.GetUI<ShopWindow>()!.Object.CollectInChildren(packs);
        // The card's handler is called directly, found by its purchase type, so the test needn't
        // scroll the shop to reach it.
        packs.Find(card => card.PurchaseType == pack)!.OnClickPurchase();
        Robot.Run(1.5f);
        Tap("btnOk");
        Robot.RunUntil(static () => UIManager.GetNormalUICount() > 0, "the way back");
        Robot.Run(0.5f);
        // A pack with lives leads straight to the start window. Coins alone lead back to the life
        // window, where a life must still be bought with them.
        Assert.Equal(!isLife, Robot.Sees(nameof(LifeLackWindow)));
        if (!isLife) Tap("btnBuy");
        Assert.True(Robot.Sees(nameof(GameStartWindow)));
    }

    private void SetOut(int coins, int sent)
    {
        Progress.SelectLevel.Value = 22;
        (Lives.Life.Value, Wallet.Coin.Value) = (0, coins);
        StartScene.EnterGame.Value = true;
        // Gives each letter its own key: two letters get "0" and "1". With none sent the joined
        // text is empty and the server answers with an empty list.
        var letters = string.Join(',', Enumerable.Range(0, sent).Select(static key => $$"""{"key":"{{key}}","userName":"Fern"}"""));
        server.Answers["users/getAllHelpList"] = _ => $$"""{"code":0,"data":[{{letters}}]}""";
        server.Answers["users/delHelpCell"] = static _ => FakeServer.Complete;
        Start(server);
        Robot.ClosePopUps();
        // The booster is tapped before play, so it is already selected when the missing life stops
        // the start.
        foreach (var tap in (string[])["btnLevel", "TntBooster", "btnPlay"]) Tap(tap);
        Assert.True(Robot.Sees(nameof(LifeLackWindow)));
    }

    private void Tap(string name)
    {
        Robot.Tap(name);
        Robot.Run(1);
    }
}
