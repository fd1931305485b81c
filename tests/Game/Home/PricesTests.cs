/*
 * Opens each place where a tap costs or gives away something, and checks that its button is deaf
 * at first and hears soon after. Offers pairs a way to open with the name of a part of the button.
 * The single test prepares a player who has all that these windows need, then goes through Offers
 * in order, closing everything after each entry.
 */
namespace Game.Tests;

/// <summary>The second half of a double tap lands on what has just come up, and nobody has read that yet.</summary>
public sealed class PricesTests : GameTest
{
    /// <summary>
    /// The yard must be in the list of buildings and the order among the saved ones before the
    /// scene starts, since entries of Offers look for them.
    /// </summary>
    private const string HenYard = "Building_200", Order = "a_51#False";
    private const int ShopPage = 0;

    /// <summary>All that pays, sells, delivers or throws away: how it comes up, and a part of its button.</summary>
    private static readonly (Action Open, string Part)[] Offers =
    [
        (static () => GameMapManager.Instance!.FindGood<PoulView>(static pen => pen.BuildingID == HenYard)!.OnTapSelf(), "btnAdd"),
        (static () => UIManager.OpenUIWindow<StoreUpgradeWindow>(), "txtPrice"),
        (static () => UIManager.OpenUIWindow<StoreSellWindow>()!.InitData(new GoodCountObj("Good_1000", 3)), "txtCoin"),
        (static () => UIManager.OpenUIWindow<OrderListWindow>(), "btnReward"),
        (static () => UIManager.OpenUIWindow<AlertWindow>()!.InitData("txt_Order_del_title", "txt_Order_del_desc", static () => { }), "btnYes"),
        (static () => UIManager.OpenUIWindow<BuildingListWindow>(), "txtStar"),
        (static () => UIManager.OpenUIWindow<RoleNeedGoodWindow>()!.InitData(RoleNeeds.Find(1005)!), "btnSell"),
        (static () => UIManager.OpenUIWindow<RoleNeedGoodWindow>()!.InitData(RoleNeeds.Find(1005)!), "btnDecline"),
        (static () => UIManager.OpenUIWindow<FarmAddSpeedWindow>()!.InitData(600, static () => { }), "txtNeedTickets"),
        (static () => UIManager.OpenUIWindow<LifeLackWindow>(), "btnBuy"),
        (static () => UIManager.OpenUIWindow<BoosterBuyWindow>()!.InitData(ItemType.Tnt, null), "btnBuy"),
        (static () => UIManager.OpenUIWindow<PetInfoWindow>()!.InitData(PetObj.Born(PetsListRow.Rows[0], 2), isDeployed: false), "btnSell"),
        (static () => UIManager.OpenUIWindow<PetQualityChanelWindow>(), "btnUpgrade"),
        (static () => UIManager.OpenUIWindow<HatcheryWindow>(), "btnDo"),
        (static () => UIManager.OpenUIWindow<FarmVipBuyWindow>(), "txtPrice"),
        (static () => UIManager.OpenUIWindow<PetVipBuyWindow>(), "txtPrice"),
        (static () => UIManager.OpenUIWindow<TownPassBuyWindow>(), "txtPrice"),
        (static () => UIManager.OpenUIWindow<ShopWindow>(), "btnBuy"),
        (static () => HomeSceneBottom.Instance!.ChangeHomePage(ShopPage, init: true), "btnBuy"),
        (static () => HomeSceneBottom.Instance!.ChangeHomePage(HomeSceneBottom.PetsPage, init: true), "addView"),
        // It lay there before, below the window.
        (static () =>
        {
            // Relies on the entry before it, which has left the pets page open. Closing the window
            // uncovers a button that was there all along, and this one has to be deaf again too.
            UIManager.OpenUIWindow<PetGuideWindow>();
            UIManager.CloseAllUI(isPlayAnim: true);
        }, "addView"),
    ];

    [Fact]
    public void NobodyPaysWithATapThatWasMeantForWhatStoodThereBefore()
    {
        Shortcut.ToLevel(60);
        TasksManager.IsShowTaskWindow.Value = true;
        FarmBuildings.FarmBuildingComStr.Value += $",{HenYard}";
        RecordManager.SaveRecord("FarmData", "FarmOrderData", Order);
        // The goods are read from the same order that was saved, so the store holds just what it
        // asks for.
        StoreManager.Instance.AddGoodByList(OrderConfigObj.Read(Order)!.Row.Need);
        Start("Home");
        Robot.ClosePopUps();
        foreach (var (open, part) in Offers)
        {
            open();
            // The part may be only a text or picture inside the button, so the search goes up to
            // the button itself.
            var button = Robot.Find(part)!.GetInParents<ButtonAnimation>()!;
            // No time runs between opening and this check, so the button must be deaf from its
            // first moment.
            Assert.True(button.IsDeaf, $"{part} of {UIManager.UIStackManager.GetLastUI(UIType.Normal)} takes a tap at once");
            // The upper limit: a button still deaf after 0.45 seconds would swallow taps that are
            // meant.
            Robot.Run(0.45f);
            Assert.False(button.IsDeaf, part);
            // Names such as btnBuy and txtPrice occur in several entries, so what is open must go
            // before the next search.
            PopUpPanel.CloseAll();
            UIManager.CloseAllUI(isPlayAnim: false);
        }
    }
}
