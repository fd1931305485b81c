/*
 * Films what the player wins, is given and buys, mostly on the home screen. Home prepares a player
 * and opens that screen; the first moment then waits for it, triggers a reward or window, and the
 * later moments follow the flight of the goods. Win takes the way home from a level that was just
 * won, and Scroll drags a list. RewardManager.Instance is used only after the stage is open and
 * has run for a while.
 */
using System.Numerics;

namespace Gallery;

/// <summary>What the player is given and sold, in its moments.</summary>
internal static class RewardPictures
{
    /// <summary>
    /// Entries are parted by bars and their fields by number signs. The chest takes BoxReward from
    /// it, while the other pictures take the RewardList of theirs.
    /// </summary>
    private const string Packed = "Box#1|Coin#300|Life#30#1|Tnt#2|Booster1#1|RocketH#60#1|Lightball#1";

    public static IEnumerable<Picture> All() =>
    [
        new("reward-win", data => Home(data, static () => Shortcut.ToLevel(12)), Win(120, 0, 3, 0.6f, "-stars"), Moment.After(0.45f, "-star-flight"), Moment.After(0.15f, "-star-flight2"), Moment.After(1.2f, "-coins"), Moment.After(0.6f, "-coin-flight"), Moment.After(0.7f, "-landing"), Moment.After(2, "-end")),
        new("reward-chest", data => Home(data), new Moment("-jump", static robot =>
            {
                robot.Run(1.2f);
                RewardManager.Instance!.Chest.ShowChestFly(new RewardObjs(Packed).BoxReward, new(3.5f, 6), 0.7f, static () => { });
                robot.Run(0.45f);
            }),
            Moment.After(1.2f, "-idle"), Moment.Tap("txtMask", 0.36f, "-opening"), Moment.After(0.22f, "-spread"), Moment.After(1.6f, "-open"), Moment.Tap("txtMask", 0.45f, "-claim"), Moment.After(0.5f, "-flight"), Moment.After(3, "-end")),
        new("ready-pieces", static data => Pictures.Alone("UI/UserBaseInfo", data), new Moment("", static robot =>
            {
                robot.Run(0.1f);
                // The card already stands on the stage, made from the template by Pictures.Alone.
                // The two other templates are created under its parent, so all three lie in the
                // same space.
                var card = robot.Find("UserBaseInfo")!;
                card.Get<UserBaseInfo>()!.InitData(new UserInfo { Name = "Basil", Level = 128, DisplayHead = "4", FarmPassEndTime = int.MaxValue });
                var team = Templates.Create("UI/TeamViewBtn", card.Parent)!.Get<TeamViewBtn>()!;
                var icon = Templates.Create("HomeUI/Reward/RewardIcon", card.Parent)!.Get<RewardIcon>()!;
                icon.Object.SetActive(false);
                robot.Run(0.1f);
                team.ShowBeside(card, "1");
                robot.Run(0.1f);
                icon.Run(icon.ShowGot(new RewardObjs("Coin#300|Life#30#1|Booster1#1").RewardList, new Vector2(0, -4)));
                robot.Run(0.5f);
            })),
        new("reward-grid", data => Home(data), new Moment("", static robot =>
            {
                robot.Run(1.2f);
                RewardManager.Instance!.PopUps.ShowRewardMultiple(new RewardObjs("Coin#300|Life#30#1|Tnt#2|Booster1#1|RocketH#60#1").RewardList, static () => { });
                robot.Run(1.4f);
            }), new("-chinese", static robot =>
            {
                // Nothing has closed the pop-up of the moment before, so this shows the language
                // changing under an open window.
                Texts.Language = Language.Chinese;
                robot.Run(1);
            })),
        new("reward-single", data => Home(data), new Moment("", static robot =>
            {
                robot.Run(1.2f);
                RewardManager.ShowGetSimpleReward(new RewardCellData(RewardType.Life, 60, isTime: true));
                robot.Run(1);
            }), Moment.Tap("txtMask", 0.3f, "-flight")),
        new("reward-tickets", data => Home(data), new Moment("-0", static robot =>
            {
                // The tickets are granted after 1.2 seconds at home. The five pictures show them
                // 0.9, 1.2, 1.5, 1.9 and 2.9 seconds after that.
                robot.Run(1.2f);
                RewardManager.Instance!.GetRewardByList([new RewardCellData(RewardType.SpeedTicket, 12)]);
                robot.Run(0.9f);
            }), Moment.After(0.3f, "-1"), Moment.After(0.3f, "-2"), Moment.After(0.4f, "-3"), Moment.After(1, "-4")),
        new("reward-list", data => Home(data), new Moment("-ring", static robot =>
            {
                robot.Run(1.2f);
                RewardManager.Instance!.GetRewardByList(ProductRow.Get("LegendBundle_3999").Goods!.RewardList);
                robot.Run(0.7f);
            }), Moment.After(0.5f, "-flight"), Moment.After(0.6f, "-tickets")),
        new("task", data => Home(data, static () => Shortcut.ToLevel(30)),
            Win(20, 100, 0, 2.6f, "-collect"), Moment.After(0.9f, "-fill"), Moment.After(2, "-reward"), Moment.Tap("txtMask", 1.6f, "-claimed"), Moment.After(0.5f, "-next"), Moment.After(0.5f, "-next-flight"), Moment.After(0.5f, "-end")),
        // At level 37 the town pass would open over it.
        new("shop", data => Home(data, static () => Shortcut.ToLevel(34)), Moment.After(1.5f, "-home"),
            Moment.Tap("btnShop", 0.7f, "-1"), Scroll("-2"), Scroll("-3"), Scroll("-4"), Scroll("-5"), Scroll("-6"),
            Moment.Tap("btnBuy", 0.4f, "-loading"), Moment.After(1.2f, "-paid"), Moment.Tap("btnOk", 1.4f, "-flight")),
        new("buildings", data => Home(data, static () =>
            {
                // Home has already given 36 stars when this runs, and the assignment replaces
                // them, so the player has 52. The buildings are a list of IDs with commas, the
                // same form that RestoredTown.Restore writes.
                Shortcut.ToLevel(20);
                (Wallet.Star.Value, FarmBuildings.FarmBuildingComStr.Value) = (52, "Building_200,Building_301");
            }), new Moment("", static robot =>
            {
                robot.Run(1.5f);
                UIManager.OpenUIWindow<BuildingListWindow>();
                robot.Run(0.8f);
            }), Scroll("-locked"), Scroll("-end")),
        new("shop-slim-chinese", data =>
            {
                // The same player as in "shop", at level 34, but the language changes once the
                // home screen is open.
                var stage = Home(data, static () => Shortcut.ToLevel(34));
                Texts.Language = Language.Chinese;
                return stage;
            }, Moment.After(1.5f, "-home"), Moment.Tap("btnShop", 0.7f, "")) { Size = (1080, 2400) },
        new("shop-window", data => GameStart.Open(data, scene: "Game"), new Moment("", static robot =>
            {
                // Here the shop opens over a running level and not at home, so the level gets four
                // seconds first.
                robot.Run(4);
                UIManager.OpenUIWindow<ShopWindow>();
                robot.Run(0.8f);
            }), new("-paid", static robot =>
            {
                // Taps a point and not a named thing, so it depends on the size of the picture and
                // on where the window lays out its goods. If either changes, the tap lands
                // elsewhere.
                robot.Tap(new Vector2(740, 500));
                robot.Run(1.5f);
            })),
    ];

    internal static Stage Home(string data, Action? prepare = null)
    {
        // The content has to be open before the wallet and the flags can be set. Then prepare
        // runs, after the usual amounts so that it can replace them, and the home scene opens last
        // and starts from the result.
        GameStart.OpenEmpty(data);
        Wallet.AddCoin(1250, notify: false);
        Wallet.AddStar(36, notify: false);
        // What opens by itself at some levels would cover the rest.
        TasksManager.IsShowTaskWindow.Value = FarmVipBuyWindow.AutoShowFarmVIP.Value = true;
        prepare?.Invoke();
        return GameStart.Open(data, scene: "Home");
    }

    /// <summary>The way home from a level that was just won.</summary>
    private static Moment Win(int coins, int pieces, int stars, float seconds, string suffix) => new(suffix, robot =>
    {
        // Begin comes before Win, and both before the change of scene, so that the home page finds
        // the result when it opens.
        robot.Run(1);
        LevelResult.Begin();
        // Stars and pieces change places here: Win takes coins, pieces, stars, while LevelWin is
        // given coins, stars, pieces. Win(20, 100, 0) in "task" thus means 100 pieces and no
        // stars.
        LevelResult.Win(new LevelWin(coins, stars, pieces));
        GameEntry.ChangeScene(ApplicationManager.HomeScene);
        // The given seconds count from the end of loading, so the time that loading takes does not
        // shift the picture.
        robot.RunUntil(() => !GameEntry.IsLoadingScene, "the home page");
        robot.Run(seconds);
    });

    private static Moment Scroll(string suffix) => new(suffix, static robot =>
    {
        // Drags up the middle of a picture 1080 wide: thirty moves of 40 from 1500 to 340, a rest
        // of 0.2 seconds with the finger down, then the release at 300. The last 0.4 seconds let
        // the list settle before it is drawn.
        robot.Press(new(540, 1500));
        for (var y = 1500; y > 300; y -= 40) robot.Move(new(540, y));
        robot.Run(0.2f);
        robot.Release(new(540, 300));
        robot.Run(0.4f);
    });
}
