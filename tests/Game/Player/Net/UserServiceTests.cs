/*
 * Plays through what happens when the progress on this computer and the record on the server
 * differ, because one of them is lost, behind, damaged or belongs to somebody else. Most tests
 * start the game with a FakeServer, set up progress with Reach and send it with UpUserInfo; then
 * they take something away or change the server's record, and start again to see which side won.
 * The account and the progress lie in different folders, so either can be lost without the other.
 * Files may only be touched after Statics.Reset, or the running game could write over them.
 */
using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>What becomes of the player's progress between this computer and the server.</summary>
public sealed class UserServiceTests : GameTest
{
    private const string Get = "users/getUserInfo";
    private const string Update = "users/updateUserInfo";

    private readonly FakeServer server = new();

    /// <summary>
    /// The two words stand for a server that never answers and for a connection that breaks off;
    /// the other rows are replies sent as they are.
    /// </summary>
    [Theory]
    [InlineData("silent")]
    [InlineData("offline")]
    [InlineData("""{"code":2001,"data":{}}""")]
    [InlineData("""{"code":0,"data":{"Level":"many"}}""")]
    [InlineData("""{"code":0,"data":null}""")]
    public void NoServerHoldsUpTheStart(string reply)
    {
        // The broken answers stay in place, so in the second round both the configuration and the
        // player's record are missing.
        foreach (var function in new[] { "getGameConfig", Get })
        {
            if (reply == "silent") server.Answers.Remove(function);
            else server.Answers[function] = _ => reply == "offline" ? null : reply;
            // Without its folder the account is made anew, so each round begins with a new player.
            // After LoseProgress below, on the other hand, the account is known and only the
            // progress is missing, and then the start may take longer.
            if (Directory.Exists(Outside.Current.AccountFolder)) Directory.Delete(Outside.Current.AccountFolder, recursive: true);
            Start(server);
            Robot.Run(2);
            Assert.Null(Scenes.Find("Start"));
            Assert.Equal(1, Progress.SelectLevel.Value);
            LoseProgress();
            Start(server);
            Robot.Run(5);
            Assert.Null(Scenes.Find("Start"));
        }
        TakeTrouble();
    }

    [Fact]
    public void ProgressComesBackToAnEmptyFolder()
    {
        Start(server);
        Robot.Run(0.5f);
        Reach(level: 12, coins: 340);
        Lives.ReduceLife(notify: false);
        TasksManager.CurrentTask.Value = "A_3";
        // Nothing of this version knows such a value.
        RecordManager.SaveRecord("MapData", "AreaComStr", "100,105");
        ActivitiesChampionAward.ChampionCount.Value = 7;
        ActivitiesTownPass.Instance.GetTownPass().TotalCount.Value = 30;
        ActivitiesTownPass.Instance.Bought(ProductRow.Get(Memberships.TownPass));
        GameLanguage.Choose(Language.Chinese);
        // A level is now open, and the record is sent in this state. When it comes back, this must
        // not count as a lost level.
        LevelResult.Begin();
        UserService.Instance!.UpUserInfo(null, null, isInit: false);
        Robot.Run(0.1f);
        Wallet.Coin.Value = 350;
        // Only the coins are sent this time. The server joins them into the whole record from
        // before, so 350 must come back together with the rest.
        UserService.Instance.UpUserInfo(new JsonObject { ["Coin"] = 350 }, null, isInit: false);
        Robot.Run(0.1f);

        LoseProgress();
        Start(server);
        Robot.RunUntil(() => Scenes.Find("Start") is null, "the end of the start scene");
        Assert.NotNull(Scenes.Find("Home"));
        Assert.Equal((12, 350, 4), (Progress.SelectLevel.Value, Wallet.Coin.Value, Lives.Life.Value));
        Assert.Equal(("A_3", "100,105"), (TasksManager.CurrentTask.Value, RecordManager.GetStringRecord("MapData", "AreaComStr", null)));
        Assert.Equal((7, Language.Chinese), (ActivitiesChampionAward.ChampionCount.Value, Texts.Language));
        Assert.Equal((30, true), (ActivitiesTownPass.Instance.GetTownPass().TotalCount.Value, Memberships.IsTownPassVip()));
        // The level that was being played isn't lost, it never was.
        Assert.Equal(0, LevelStatistics.TotalLevelFail.Value);
    }

    /// <summary>Or the player would get it once more, or never.</summary>
    [Fact]
    public void ARewardComesBackTogetherWithItsClaim()
    {
        Start(server);
        Robot.Run(0.5f);
        Reach(level: 60, coins: 0);
        ActivitiesTownPass.Instance.GetTownPass().TotalCount.Value = TownPassRow.Levels[3].TotalCount;
        // The server learns of the points before anything is claimed. If the claims didn't reach
        // it afterwards, the levels could be claimed again after the loss, and CheckCanClaim would
        // say so.
        UserService.Instance!.UpUserInfo(null, null, isInit: false);
        Robot.Run(0.1f);
        foreach (var level in TownPassRow.Levels) ActivitiesTownPass.Instance.Claim(level, PassClaimType.Free);
        Robot.Run(0.1f);
        UserService.UpdateFarmData();
        Robot.Run(0.1f);

        LoseProgress();
        Start(server);
        Robot.RunUntil(() => Scenes.Find("Start") is null, "the end of the start scene");
        Assert.False(ActivitiesTownPass.Instance.CheckCanClaim());
    }

    /// <summary>The server hears of the pets that came of them at once, but of the rest only now and then. Who never had a pet has used none.</summary>
    [Theory]
    [InlineData(60, true, 0)]
    [InlineData(31, false, 3)]
    [InlineData(12, false, 3)]
    public void EggsAndRaidsThatMayBeUsedDoNotComeBack(int level, bool hasHatched, int left)
    {
        Start(server);
        Robot.Run(0.5f);
        Reach(level, coins: 0);
        TimeServices.Instance.CheckCurrIsNewDay();
        PetTries.Renew();
        // Only the row with level 60 opens its egg, and afterwards expects 0 eggs, raids and
        // revenges, because the server can't know how many were used. Without a pet nothing can
        // have been used, so all 3 are there again.
        if (hasHatched) PetsManager.Instance.OpenEgg();
        UserService.Instance!.UpUserInfo(null, null, isInit: false);
        Robot.Run(0.1f);

        var config = server.Answers["getGameConfig"];
        // The server's clock moves on by 172,800,000 milliseconds, which is two days, so the next
        // start falls on another day.
        server.Answers["getGameConfig"] = message => config(message)!.Replace("1798999200000", "1799172000000");
        // The second round loses the progress again and starts from what the first return has left
        // on the server.
        for (var time = 0; time < 2; time++)
        {
            LoseProgress();
            Start(server);
            Robot.AwaitHome();
            Robot.Run(1);
            Assert.Equal((level, left, left, left), (Progress.SelectLevel.Value, PetEggs.Count, PetTries.Raids.Left, PetTries.Revenges.Left));
        }
    }

    /// <param name="isLost">Otherwise the player has only come further elsewhere.</param>
    /// <param name="isBuilt">The board is there when the answer comes. Otherwise it is on its way.</param>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void ProgressThatComesInALevelLeadsHomeAndCostsNothing(bool isLost, bool isBuilt)
    {
        Start(server);
        Robot.Run(0.5f);
        (server.Record["Level"], server.Record["WinningStreakNum"]) = (40, 3);
        // Without the loss this computer still has its own progress, which is behind the server's
        // level 40.
        if (isLost) LoseProgress();
        // The answer is held back until the player is in the first level, since a start doesn't
        // wait for it without end.
        server.Delay(Get);
        Start(server);
        // A saved board means that the level is built; the name of the scene alone changes
        // earlier.
        Robot.RunUntil(() => isBuilt ? LevelDataManage.GameAllItemData.Value != "" : ApplicationManager.SceneName == ApplicationManager.GameScene, "the first level");
        server.Release();
        Robot.AwaitHome();
        Robot.Run(1);
        Assert.Equal((40, ""), (Progress.SelectLevel.Value, LevelDataManage.GameAllItemData.Value));
        // The streak of 3 is the server's and must survive leaving the level, which must not count
        // as a failure either.
        Assert.Equal((3, 0), (Streaks.ComboWin.Value, LevelStatistics.TotalLevelFail.Value));
    }

    /// <param name="left">What is in the file and in its copy; null when both are gone.</param>
    /// <param name="isAloneFirst">A whole run without the server begins the record anew.</param>
    [Theory]
    [InlineData(null, false)]
    [InlineData(null, true)]
    [InlineData("\0\0", false)]
    [InlineData("\0\0", true)]
    public void ARecordThatIsLostWithItsCopyComesBackWhole(string? left, bool isAloneFirst)
    {
        Start(server);
        Robot.Run(0.5f);
        Reach(level: 60, coins: 7);
        var gift = LevelGiftOfferRow.Rows[0];
        PurchaseManager.Bought.Happen(ProductRow.Get(gift.BuyID));
        ActivitiesTownTreasure.Instance.Visit();
        ActivitiesChampionAward.ChampionCount.Value = 7;
        UserService.Instance!.UpUserInfo(null, null, isInit: false);
        Robot.Run(0.1f);
        // The server was sent 7 coins, and the 8 are in a record that isn't damaged. Getting 7 for
        // the champion count and 8 for the coins at the end shows that only the lost record was
        // filled from the server.
        Wallet.Coin.Value = 8;
        // The game has to end and its state be cleared before the files are damaged, or it could
        // save the good values again.
        Stage.Handle(new InputEvent(InputKind.Quit));
        Statics.Reset();
        // The search goes into the folders below as well, because the copy lies there and would
        // otherwise heal the file.
        foreach (var file in Directory.GetFiles(Path.Combine(DataFolder, "Record"), ITimedEvent.Record + ".json", SearchOption.AllDirectories))
        {
            if (left is null) File.Delete(file);
            else File.WriteAllText(file, left);
        }

        if (isAloneFirst)
        {
            Start();
            Robot.AwaitHome();
            // A run without the server leaves a new record with a value of its own. The 7 from the
            // server must still replace this 1.
            ActivitiesChampionAward.ChampionCount.Value = 1;
            Robot.Run(0.1f);
        }
        Start(server);
        Robot.AwaitHome();
        Assert.DoesNotContain(gift, ActivitiesLevelGiftOffer.Instance.GetClaimList());
        Assert.Equal((7, 8, 3), (ActivitiesChampionAward.ChampionCount.Value, Wallet.Coin.Value, PetEggs.Count));

        // After the repair the record must work as before: a new value outlives the next start and
        // isn't replaced by the server's older one.
        ActivitiesChampionAward.ChampionCount.Value = 8;
        Stage.Handle(new InputEvent(InputKind.Quit));
        Start(server);
        Robot.Run(0.5f);
        Assert.Equal((8, 8), (ActivitiesChampionAward.ChampionCount.Value, (int)server.Record["Coin"]!));
        TakeTrouble();
    }

    [Theory]
    [InlineData(15, 12, false, 7, 15)]
    [InlineData(15, 15, false, 7, 15)]
    [InlineData(15, 15, true, 900, 15)]
    [InlineData(15, 20, false, 900, 20)]
    public void WhoHasComeFurtherWins(int here, int there, bool wantsRefresh, int coins, int level)
    {
        Start(server);
        Robot.Run(0.5f);
        Reach(here, coins: 7);
        // This end lies far behind the server's 5, and the later one must stay, whichever side
        // wins the rest.
        Memberships.TownPassEnd.Value = 2_000_000_000;
        server.Record = new()
        {
            ["UID"] = LoginService.UserID.Value, ["Level"] = there, ["Coin"] = 900, ["Stars"] = -5, ["FarmPassEndTime"] = 5, ["IsRefreshUser"] = wantsRefresh,
        };
        // The higher level decides: 15 against 12 keeps the 7 coins here, and 15 against 20 takes
        // the server's 900. At the same level this computer wins, unless the server asks for a
        // refresh with IsRefreshUser.
        Start(server);
        Robot.Run(0.5f);
        Assert.Equal((level, coins, 2_000_000_000), (Progress.SelectLevel.Value, Wallet.Coin.Value, Memberships.TownPassEnd.Value));
        Assert.Equal((0, coins == 900), (Wallet.Star.Value, Profile.ChangedName.Value));
        // Whoever won, the server ends with the same level, and its wish for a refresh is taken
        // back so that it doesn't work again at the next start.
        Assert.Equal(level, (int)server.Record["Level"]!);
        Assert.False((bool)server.Record["IsRefreshUser"]!);
    }

    /// <summary>As when the file of the server was damaged, or somebody tries things out.</summary>
    [Fact]
    public void NothingImpossibleIsBelieved()
    {
        Start(server);
        Robot.Run(0.5f);
        Reach(level: 5, coins: 7);
        // A gift is taken whole or not at all: the fourth has a fitting amount of coins, but its
        // stars are too many, so the 7 coins stay as they are. Each refusal is logged once.
        foreach (var gift in new[] { "Coin#2147483647", "Coin#-5", "Life#0", "Coin#100|Star#2000000000", "Coin#99999999999" })
        {
            server.Record["CompensateStr"] = gift;
            Start(server);
            Robot.Run(0.5f);
            Assert.Equal((7, 0), (Wallet.Coin.Value, UserService.Instance!.Gifts.Count));
            Assert.Single(TakeTrouble());
        }
        // Here the values are pulled into their range instead of being refused: the level to the
        // one after the last, coins and stars to 0 and the stage to 1.
        server.Record = new() { ["UID"] = LoginService.UserID.Value, ["Level"] = 2_000_000_000, ["Coin"] = -900, ["Stars"] = -5, ["Stagelevel"] = -1 };
        Start(server);
        Robot.Run(0.5f);
        Assert.Equal((Progress.MaxLevel + 1, 0, 0, 1), (Progress.SelectLevel.Value, Wallet.Coin.Value, Wallet.Star.Value, Progress.SelectStageLevel.Value));
        Wallet.AddCoin(int.MaxValue, notify: false);
        // The second sum would overflow an int and must stop at its largest value.
        Wallet.AddCoin(int.MaxValue, notify: false);
        Assert.Equal(int.MaxValue, Wallet.Coin.Value);
    }

    [Fact]
    public void ProgressThatComesWhileThePlayerIsHomeBeginsTheGameAnew()
    {
        Start(server);
        Robot.Run(0.5f);
        Reach(level: 2, coins: 0);
        server.Record["Level"] = 20;
        var answer = server.Answers[Get];
        // The answer fails until the player is home with level 2; only then may the server's level
        // 20 arrive.
        server.Answers[Get] = _ => null;
        Start(server);
        Robot.RunUntil(() => Scenes.Find("Home") is not null, "home");
        TakeTrouble();
        server.Answers[Get] = answer;
        // Both conditions are needed, because the start scene can be there while the old home
        // isn't gone yet.
        Robot.RunUntil(() => Scenes.Find("Start") is not null && Scenes.Find("Home") is null, "the new start");
        Robot.RunUntil(() => Scenes.Find("Start") is null && !GameEntry.IsLoadingScene, "the end of the new start");
        Assert.Equal((20, "Home"), (Progress.SelectLevel.Value, Scenes.Active.Name));
    }

    [Fact]
    public void NothingIsOverwrittenBeforeItWasSeen()
    {
        Start(server);
        Robot.Run(0.5f);
        Reach(level: 9, coins: 1000);
        UserService.Instance!.UpUserInfo(null, null, isInit: false);
        Robot.Run(0.1f);

        LoseProgress();
        // The updates are counted after the loss, so that the comparison below sees just those
        // that were sent without knowing the server's record.
        var (answer, updates) = (server.Answers[Get], server.CountCalls(Update));
        server.Answers[Get] = _ => null;
        Start(server);
        Robot.Run(4);
        Reach(level: 2, coins: 5);
        UserService.Instance!.UpUserInfo(null, null, isInit: false);
        Robot.Run(1);
        // If level 2 with 5 coins had been sent, it would have replaced level 9 on the server. The
        // update has to wait until the record was fetched.
        Assert.Equal(updates, server.CountCalls(Update));

        server.Answers[Get] = answer;
        Robot.RunUntil(UserService.Instance.IsLoadUser, "the player's record");
        Assert.Equal((9, 1000), (Progress.SelectLevel.Value, Wallet.Coin.Value));
        Robot.RunUntil(() => Scenes.Find("Start") is not null, "the new start with what came back");
        TakeTrouble();
    }

    [Fact]
    public void AGiftCountsOnceHoweverOftenItIsOffered()
    {
        // The server never confirms an update, so it can't hear that the gift was received and
        // offers it at each start.
        server.Answers[Update] = _ => null;
        Start(server);
        Robot.Run(0.5f);
        server.Record["CompensateStr"] = "Coin#100|SpeedTicket#2";
        for (var start = 0; start < 3; start++)
        {
            Start(server);
            Robot.Run(0.5f);
            Assert.Equal(100, Wallet.Coin.Value);
            // The gift is shown at the first start alone; the later ones recognise it although the
            // server still offers it.
            Assert.Equal(start == 0 ? 2 : 0, UserService.Instance!.Gifts.Count);
        }
        Assert.Equal("Good_1501#22", StoreManager.FarmStoreData.Value);
        TakeTrouble();

        server.Answers[Update] = message =>
        {
            // A message that names CompensateStr clears the gift, and others leave it as it is.
            // This takes the place of the usual answer, so nothing else is kept from here on.
            server.Record["CompensateStr"] = message.ContainsKey("CompensateStr") ? null : server.Record["CompensateStr"];
            return FakeServer.Complete;
        };
        Start(server);
        Robot.Run(0.5f);
        Assert.Null(server.Record["CompensateStr"]);
        Start(server);
        Robot.Run(0.5f);
        // The same text once more is a new gift now, because the game has started in between
        // without one on offer. So the coins go from 100 to 200.
        server.Record["CompensateStr"] = "Coin#100|SpeedTicket#2";
        Start(server);
        Robot.Run(0.5f);
        Assert.Equal(200, Wallet.Coin.Value);
    }

    [Fact]
    public void AGiftIsShownAtHomeBeforeTheCountersHaveIt()
    {
        Start(server);
        Robot.Run(0.5f);
        Reach(level: 2, coins: 50);
        server.Record["CompensateStr"] = "Coin#100|Tnt#2";
        Start(server);
        Robot.RunUntil(() => UserService.Instance!.IsLoadUser() && HomeScene.Instance is { IsInitEnd: true }, "home");
        Robot.Run(2);
        // The wallet has the 100 coins already, but the counter stays at 50 until the reward was
        // shown and has flown there.
        Assert.Equal((150, "50"), (Wallet.Coin.Value, HomeSceneHomeTab.Instance!.CoinTxt.Value));
        Robot.Tap("txtMask");
        Robot.RunUntil(() => !RewardManager.Instance!.CheckHaveReward(), "the end of the flights");
        Assert.Equal("150", HomeSceneHomeTab.Instance.CoinTxt.Value);
    }

    [Fact]
    public void PartsSentWhileOthersAreUnderWayArriveTogether()
    {
        Start(server);
        Robot.Run(0.5f);
        var before = server.CountCalls(Update);
        var sent = 0;
        // The first part leaves at once, and the two that follow while it is under way are joined
        // into one more call. That makes 2 calls, but each of the 3 senders hears that its part
        // has arrived. Where parts have the same member, the later value counts, so 3 coins
        // remain.
        foreach (var coins in new[] { 1, 2, 3 }) UserService.Instance!.UpUserInfo(new JsonObject { ["Coin"] = coins, [$"Part{coins}"] = true }, () => sent++, isInit: false);
        Robot.Run(0.2f);
        Assert.Equal((2, 3), (server.CountCalls(Update) - before, sent));
        Assert.Equal(3, (int)server.Record["Coin"]!);
        Assert.True((bool)server.Record["Part1"]! && (bool)server.Record["Part2"]!);
    }

    /// <param name="moved">So many of the two players' folders had changed places when the game was killed; null when nothing went wrong.</param>
    [Theory]
    [InlineData(null)]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void TheProgressOfAnotherPlayerWaitsForTheirReturn(int? moved)
    {
        Start();
        Robot.Run(0.1f);
        var (first, guest) = (LocalAccount.Open(), new LocalAccount("Guest", "other"));
        Reach(level: 9, coins: 0);
        SwitchTo(guest);
        Assert.Equal(1, Progress.SelectLevel.Value);
        Reach(level: 5, coins: 0);
        SwitchTo(first);
        Assert.Equal(9, Progress.SelectLevel.Value);
        // The first player's progress is the current one here, so the next start finds a change to
        // the guest that was begun and has to finish it.
        if (moved is { } folders) LeaveHalfWay(folders);
        SwitchTo(guest);
        Assert.Equal(5, Progress.SelectLevel.Value);
        SwitchTo(first);
        Assert.Equal(9, Progress.SelectLevel.Value);

        void SwitchTo(LocalAccount account)
        {
            // The saved account decides whose progress the next start opens; the folders are
            // exchanged during that start.
            account.Save();
            Start();
            Robot.Run(4);
        }

        void LeaveHalfWay(int folders)
        {
            Statics.Reset();
            Engine.DataFolder.Open(DataFolder);
            var record = Path.Combine(DataFolder, "Record");
            // The note names first the folder that the present progress goes to and then the one
            // that the new progress comes from. With 0 nothing has moved yet, with 1 the first
            // player's folder is put away and no current one exists, and with 2 both moves are
            // done and only the note is left.
            File.WriteAllText(record + ".change", $"Record-{first.UserId}\nRecord-Guest\n");
            if (folders > 0) Directory.Move(record, $"{record}-{first.UserId}");
            if (folders > 1) Directory.Move(record + "-Guest", record);
        }
    }

    [Fact]
    public void WhoBeginsAnewBesideProgressOfAnotherAccountIsToldWhichFolderIsMissing()
    {
        Start();
        Robot.Run(0.1f);
        Reach(level: 9, coins: 0);
        new LocalAccount("Guest", "other").Save();
        // The hint must come at the second start as well, as long as the new player hasn't closed
        // it and gone on.
        for (var start = 0; start < 2; start++)
        {
            Start();
            Robot.RunUntil(static () => UIManager.GetUI<OtherAccountWindow>() is { Status: UIWindowBase.WindowStatus.Open }, "the hint");
            // The window names the folder of the account, since that is what the player has to
            // bring back to reach the old progress.
            Assert.Equal(Outside.Current.AccountFolder, UIManager.GetUI<OtherAccountWindow>()!.TxtFolder.Value);
        }
        Robot.Run(1);
        Robot.Tap("btnClose");
        Robot.RunUntil(static () => ApplicationManager.SceneName == ApplicationManager.GameScene, "the first level");
    }

    /// <summary>An account was away for a while, or the progress was played on another computer and copied back.</summary>
    [Fact]
    public void ProgressBelongsToAllAccountsThatPlayedOnWithIt()
    {
        var account = Outside.Current.AccountFolder;
        Start();
        Reach(level: 50, coins: 0);
        Robot.Run(0.1f);
        // There is no second account folder yet, so the game makes a new account, which goes on
        // with the progress that it finds.
        Assert.Equal(50, Change("first", "second"));
        Reach(level: 60, coins: 0);
        Assert.Equal(60, Change("second", "first"));
        Reach(level: 70, coins: 0);
        Assert.Equal(70, Change("first", "second"));

        // A guest comes, who has an account, and then the first player again.
        new LocalAccount("Guest", "other").Save();
        // With the same name twice the folder is moved away and straight back, so this is only a
        // new start with the guest's account. It doesn't get the level 70, because the guest
        // already had an account and never played on with this progress.
        Assert.Equal(1, Change("guest", "guest"));
        Reach(level: 5, coins: 0);
        Assert.Equal(70, Change("guest", "first"));
        Assert.Equal(5, Change("first", "guest"));

        // Puts the current account folder aside under one name and brings back the one with the
        // other name, if there is one. The progress stays where it is, and the level after the new
        // start tells whose it was taken for.
        int Change(string from, string to)
        {
            Robot.Run(0.1f);
            Statics.Reset();
            Directory.Move(account, $"{account}-{from}");
            if (Directory.Exists($"{account}-{to}")) Directory.Move($"{account}-{to}", account);
            Start();
            Robot.Run(4);
            return Progress.SelectLevel.Value;
        }
    }

    /// <param name="isFull">Nothing can be written at all. Otherwise only the account's file is in the way.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WithoutAnAccountFileTheGameGoesOnAndSavesItLater(bool isFull)
    {
        StartScene.EnterGame.Value = true;
        var account = Path.Combine(DataFolder, "Account");
        // A file with the name of the folder keeps anything from being written there, while a
        // folder with the name of the file blocks just that file.
        if (isFull) File.WriteAllText(account, "");
        else Directory.CreateDirectory(Path.Combine(account, "account.txt"));
        Start(server);
        Robot.RunUntil(static () => HomeScene.Instance is { IsInitEnd: true }, "home");
        Robot.Run(0.5f);
        Assert.Equal(Texts.Get("txt_unsaved"), UIManager.GetUI<GameTipsWindow>()?.TextDesc.Value);
        Assert.Contains("can't be saved", Assert.Single(TakeTrouble()));

        if (isFull) File.Delete(account);
        else Directory.Delete(Path.Combine(account, "account.txt"));
        // Nobody asks for another try; within these seconds the game must save the account by
        // itself, and with the id that it has already told the server.
        Robot.Run(11);
        Assert.Equal(LoginService.UserID.Value, LocalAccount.Open().UserId);
        Assert.Equal(LoginService.UserID.Value, (string?)server.Record["UID"]);
    }

    /// <summary>One damaged letter must not make another player of somebody, nor a file that is gone, nor one that an older version wrote.</summary>
    [Fact]
    public void TheAccountOutlivesDamage()
    {
        var folder = Directory.CreateDirectory(Outside.Current.AccountFolder).FullName;
        var (file, copy) = (Path.Combine(folder, "account.txt"), Path.Combine(folder, "Kept", "account.txt"));
        // The older form has just the id and the token, on a line each. The first start must take
        // it over.
        File.WriteAllText(file, $"aB3dE6gH9\n{new string('7', 64)}\n");
        Start();
        Reach(level: 9, coins: 0);
        Robot.Run(0.2f);
        // A fixed seed makes each run damage the same places, so a failure can be repeated.
        var dice = new Random(5);
        for (var round = 0; round < 200; round++)
        {
            // Just one of the two files is damaged in each round, so the other can always restore
            // it.
            var damaged = dice.Next(2) == 0 ? file : copy;
            var text = File.ReadAllText(damaged).ToCharArray();
            var at = dice.Next(text.Length - 1);
            // One of the lower seven bits is flipped: with bit 0 a '7' becomes a '6', which still
            // looks like a proper token. So damage must be noticed by more than the form of the
            // text.
            text[at] = (char)(text[at] ^ 1 << dice.Next(7));
            if (dice.Next(8) == 0) File.Delete(damaged);
            else File.WriteAllText(damaged, new string(text, 0, dice.Next(4) == 0 ? at : text.Length));
            var account = LocalAccount.Open();
            Assert.Equal(("aB3dE6gH9", new string('7', 64), false), (account.UserId, account.Token, account.IsNew));
            // Saving makes both files whole again, which the next round relies on.
            account.Save();
        }
        Assert.False(File.Exists(file + ".old"));
        // The modes are joined, so a right for the group or others on either file would show.
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file) | File.GetUnixFileMode(copy));

        // With both files unreadable the id can't be restored. The player gets a new one, keeps
        // the progress of level 9 and is told about it.
        foreach (var lost in new[] { file, copy }) File.WriteAllText(lost, "?");
        StartScene.EnterGame.Value = true;
        Start();
        Robot.RunUntil(static () => UIManager.GetUI<GameTipsWindow>() is not null, "a word about it");
        Assert.Equal((9, Texts.Get("txt_damaged")), (Progress.SelectLevel.Value, UIManager.GetUI<GameTipsWindow>()!.TextDesc.Value));
        Assert.NotEqual("aB3dE6gH9", LoginService.UserID.Value);
    }

    /// <summary>As when players who share a computer take turns, each with a file of their own. One is of an older version.</summary>
    [Fact]
    public void WhoseAccountIsReplacedCanReturn()
    {
        var folder = Outside.Current.AccountFolder;
        // Each Save writes over the account before it, so the text is read right away. ToList runs
        // this once, now; otherwise it would run again at each later use, after the folder was
        // cleared.
        var accounts = new[] { "Ann", "Ben", "Cat" }.Select(player =>
        {
            new LocalAccount(player, "token").Save();
            return (Id: player, Text: File.ReadAllText(Path.Combine(folder, "account.txt")));
        }).Append((Id: "aB3dE6gH9", Text: $"aB3dE6gH9\n{new string('7', 64)}\n")).ToList();
        Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);
        // The second time round each player returns after all the others have replaced the
        // account, and must still be recognised by id.
        foreach (var (id, text) in accounts.Concat(accounts))
        {
            File.WriteAllText(Path.Combine(folder, "account.txt"), text);
            Start();
            Robot.Run(0.2f);
            Assert.Equal(id, LoginService.UserID.Value);
        }
        // The pattern also finds files whose names go on after account.txt, where replaced
        // accounts are kept. An id may be in several of them, but each of the four players must be
        // in at least one.
        var kept = Directory.GetFiles(folder, "account.txt*").Select(static file => File.ReadLines(file).First()).Distinct();
        Assert.Equal(accounts.Select(static account => account.Id).Order(), kept.Order());
    }

    [Fact]
    public void TheServerHearsAlsoOfCountsThatNeverBeganAndTellsWhereTheLevelsEnd()
    {
        Start(server);
        Robot.Run(0.5f);
        // A missing member would give null here, so the zeros must really have been sent.
        Assert.Equal((0, 0), ((int?)server.Record["Setp"], (int?)server.Record["AdsRewardTimes"]));
        Assert.Equal(Enum.GetNames<AdPosType>(), server.Record["AdPosData"]!.AsObject().Select(static place => place.Key));
        // The number is the GameMaxLevel of the server's configuration.
        Assert.Equal(851, Progress.GameMaxLevel.Value);
    }

    [Fact]
    public void ALevelBeyondTheLastIsTheOneAfterIt()
    {
        Start();
        Progress.SelectLevel.Value = Progress.MaxLevel + 50;
        // The level is limited in what is sent as well as in the value itself, so the server never
        // gets a level that doesn't exist.
        Assert.Equal((Progress.MaxLevel + 1, Progress.MaxLevel + 1), ((int)UserService.Instance!.GetLocalUserInfo()["Level"]!, Progress.SelectLevel.Value));
    }

    /// <summary>
    /// Sets the progress directly instead of playing for it, and marks the game as entered.
    /// </summary>
    private static void Reach(int level, int coins)
    {
        StartScene.EnterGame.Value = true;
        Progress.SelectLevel.Value = level;
        Wallet.Coin.Value = coins;
    }

    /// <summary>
    /// Clears the running game's state first, so that it can't save the progress again, and then
    /// deletes the records. The account stays, so the server still knows the player at the next
    /// start.
    /// </summary>
    private void LoseProgress()
    {
        Statics.Reset();
        Directory.Delete(Path.Combine(DataFolder, "Record"), recursive: true);
    }
}
