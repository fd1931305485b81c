/*
 * Checks which level packs are on offer, when their window opens by itself and what a purchase
 * leaves behind. The packs come from LevelGiftOfferRow.Rows; a test picks the player's level from
 * these rows and writes the levels of packs already shown into LevelGiftShowed. A pack that is
 * open but not in that record is the new one, which opens the window and decides where its list
 * begins.
 */
namespace Game.Tests;

/// <summary>Packs that levels open: each is on offer until it is bought.</summary>
public sealed class LevelGiftOfferTests : GameTest
{
    private static ActivitiesLevelGiftOffer Offer => ActivitiesLevelGiftOffer.Instance;

    [Fact]
    public void ANewPackOpensTheOfferOnceAndIsGoneWhenItIsBought()
    {
        TasksManager.IsShowTaskWindow.Value = true;
        KnownTreasures.Visit();
        var (first, second) = (LevelGiftOfferRow.Rows[0], LevelGiftOfferRow.Rows[1]);
        Progress.SelectLevel.Value = second.Level;
        // Only the first pack counts as shown, so the second is new and brings up the window.
        ActivitiesLevelGiftOffer.LevelGiftShowed.Value = $",{first.Level}";
        StartScene.EnterGame.Value = true;
        Start(ApplicationManager.HomeScene);
        Robot.RunUntil(() => Robot.Sees(nameof(LevelGiftOfferWindow)), "the offer");
        Assert.False(Offer.CheckAutoShow());
        Robot.Run(1);
        var cell = UIManager.GetUI<LevelGiftOfferWindow>()!.Cell;
        var pack = cell.Pack;
        Assert.Equal(PurchaseManager.GetPriceText(first.BuyID), pack.TxtPrice.Value);
        // The same button shows the text at the first tap and hides it at the second.
        foreach (var isShown in new[] { true, false })
        {
            Robot.Tap(Robot.PlaceOf(cell.BtnInfo));
            Robot.Run(0.5f);
            Assert.Equal(isShown, Robot.Sees("txtInfo"));
        }
        pack.OnClickPurchase();
        Robot.RunUntil(() => Robot.Sees(nameof(PaySuccessWindow)), "thanks");
        var coins = ProductRow.Get(first.BuyID).Goods!.RewardList[0].Count;
        Assert.Equal((coins, second), (Wallet.Coin.Value, Assert.Single(Offer.GetClaimList())));
        // After a restart the bought pack must stay gone, and its coins must not be paid again.
        Start(ApplicationManager.HomeScene);
        Assert.Equal((coins, second), (Wallet.Coin.Value, Assert.Single(Offer.GetClaimList())));
    }

    [Fact]
    public void TheOfferBeginsWithThePackThatHasJustOpened()
    {
        var known = LevelGiftOfferRow.Rows.Take(3).ToList();
        Progress.SelectLevel.Value = LevelGiftOfferRow.Rows[3].Level;
        ActivitiesLevelGiftOffer.LevelGiftShowed.Value = string.Join(',', known.Select(static gift => gift.Level));
        Assert.Equal([false, false, false, true, false], Look());
        // Seen once, it waits in its place.
        UIManager.CloseAllUI(isPlayAnim: false);
        Assert.Equal([true, true, false, false, false], Look());

        // Tells for each active cell whether it lies wholly in view. Both corners must be inside,
        // so a cell that is cut off counts as unseen.
        bool[] Look()
        {
            var window = UIManager.OpenUIWindow<LevelGiftOfferWindow>()!;
            Robot.Run(1);
            var view = window.List.Object.Rect!;
            return [.. window.List.Content!.Object.Children.Where(static cell => cell.IsActive).Select(cell => view.Contains(cell.ToWorld(cell.Rect!.Min)) && view.Contains(cell.ToWorld(cell.Rect.Max)))];
        }
    }

    [Fact]
    public void WhatTheLevelsHaveNotOpenedStaysLocked()
    {
        // One level short of the second pack, only the first can be claimed and the second is
        // named as next.
        Progress.SelectLevel.Value = LevelGiftOfferRow.Rows[1].Level - 1;
        Assert.Equal((LevelGiftOfferRow.Rows[0], LevelGiftOfferRow.Rows[1]), (Assert.Single(Offer.GetClaimList()), ActivitiesLevelGiftOffer.GetNextReward()));
        Progress.SelectLevel.Value = LevelGiftOfferRow.Rows[0].Level - 1;
        Assert.Empty(Offer.GetClaimList());
    }
}
