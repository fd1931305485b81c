namespace Economy;

/// <summary>Plays levels, and looks after everything else after each: the farm, the pets, and what events bring.</summary>
internal sealed class Player
{
    public const int LastLevel = 850;
    private const double MinutesATry = 3;

    /// <summary>Of ten lost levels so many lack only a few moves, and so many can be won with them.</summary>
    private const double CloseLosses = 0.35, WonWithMoreMoves = 0.7;

    /// <summary>Whoever has so many times the coins that more moves cost buys them.</summary>
    private const int Ease = 3;

    /// <summary>What a tool or a special piece does for the chance to win.</summary>
    private const double Help = 0.1;

    private readonly WorldClock clock;
    private readonly Habit habit;
    private readonly Random luck = new(1);
    private readonly Ledger ledger = new();
    private readonly LifeKeeper lives;
    private readonly Farmer farmer;
    private readonly PetKeeper keeper;
    private readonly EventVisitor? events;
    private int wins;

    /// <summary>Begins where the game stands.</summary>
    /// <param name="contestant">Plays against others; without one there are no events.</param>
    public Player(WorldClock clock, Habit? habit = null, Contestant? contestant = null, bool followsHammer = false)
    {
        this.clock = clock;
        this.habit = habit ?? Habit.Keen;
        lives = new LifeKeeper(clock, Diary);
        farmer = new Farmer(clock, Diary, ledger, this.habit.Patience, followsHammer);
        keeper = new PetKeeper(clock, Diary, ledger);
        events = contestant is null ? null : new EventVisitor(clock, this.habit, Diary, contestant);
    }

    public Diary Diary { get; } = new();

    /// <summary>Lives from the first level to the last, and a month of stages after that.</summary>
    public static Diary PlayAll(WorldClock clock, Habit? habit = null, int lastLevel = LastLevel, bool followsHammer = false)
    {
        using var contestant = new Contestant(clock);
        var player = new Player(clock, habit, contestant, followsHammer);
        for (var level = 1; level <= lastLevel; level++) player.Win(level);
        if (lastLevel < LastLevel) return player.Diary;
        for (var end = clock.Minute + Report.DaysOfMonth * 24 * 60; clock.Minute < end;) player.Win(LastLevel + 1);
        return player.Diary;
    }

    public void Win(int level)
    {
        Progress.SelectLevel.Value = level;
        var next = Math.Min(level, LastLevel) + 1;
        var day = new Day(next);
        (level > LastLevel ? Diary.Stages : Diary.Days).Add(day);
        Ladder.Open();
        while (!Try(day)) events?.Lost();
        events?.Won(Ladder.Win);
        day.Books.Note(Source.Levels, () => LevelResult.Win(Ladder.Win));
        Progress.SelectLevel.Value = next;
        day.Minute = clock.Minute;
        day.Books.Note(Source.Tasks, TasksManager.TaskAddCount);
        day.Books.Note(Source.Tutorial, () => TakeGifts(next));
        var tickets = Farm.Store.CountOf(StoreManager.SpeedTicket);
        events?.Visit();
        ledger.Add(StoreManager.SpeedTicket, Farm.Store.CountOf(StoreManager.SpeedTicket) - tickets);
        farmer.LookAfterFarm();
        keeper.LookAfterPets();
        day.Has = Purse.Now;
        day.HasWishForStars = Farm.Offers().Any();
        day.HasWishForCoins = !Farm.Store.CheckStoreLevelMax() || PetsManager.PetSiteOpenCount.Value < PetsManager.StoredTotal;
        day.Room = Farm.Store.GetStoreTotalCount();
        day.Fullness = (float)Farm.Store.GetStoreCurrCount() / day.Room;
        Diary.Mistakes.AddRange(ledger.Compare().Select(mistake => $"level {level}: {mistake}"));
        clock.Pass(habit.BreakAfter(++wins));
    }

    /// <summary>Hard levels, and those that were lost, are tried with help, and gone on with when only a few moves were lacking.</summary>
    private bool Try(Day day)
    {
        lives.Take();
        clock.Pass(MinutesATry);
        LevelResult.Begin();
        var chance = Ladder.Chance;
        if (day.Lost > 0 || Ladder.Win.Points > 1) day.Books.Note(Source.Helpers, () => chance += Help * ((day.Lost > 0 ? Purse.UseTools() : 0) + Purse.UsePieces()));
        if (luck.NextDouble() < chance) return true;
        var offer = AddMoveRow.Rows[0];
        if (luck.NextDouble() < CloseLosses)
        {
            if (Wallet.Coin.Value < Ease * offer.Price) day.OffersDeclined++;
            else if (day.Books.Note(Source.MoreMoves, () => Wallet.ReduceCoin(offer.Price)))
            {
                day.OffersTaken++;
                if (luck.NextDouble() < WonWithMoreMoves) return true;
            }
        }
        LevelResult.Fail(movesLeft: 0);
        day.Lost++;
        return false;
    }

    /// <summary>What the tutorial's chapter of a level brings, and a new tool.</summary>
    private static void TakeGifts(int level)
    {
        Wallet.AddStar(GuidesRow.Rows.SkipWhile(row => row.Level != level).TakeWhile(row => row.Level == level || row.Level == 0).Sum(static row => row.Star), notify: false);
        foreach (var booster in BoosterRow.Rows.Where(booster => booster.Level == level)) Stock.ChangeBoosterCountByType(booster.ID, booster.Gift);
    }
}
