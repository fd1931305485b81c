using Economy;

namespace Soak;

/// <summary>Watches each step of the game and each call to the server, and lets all books know. It asks the game only what the player has.</summary>
internal sealed class Auditor
{
    /// <summary>Seconds in which a good wire brings all that is on its way: the game asks again once a minute.</summary>
    private const int Patience = 150;

    /// <summary>Steps after a finger is lifted in which its button acts.</summary>
    private const int TapSteps = 8;

    private readonly Computer computer;
    private readonly Diary diary;
    private readonly Book[] books;
    private (Purse Things, int Lives, (string Collection, string Month, int Brought) Settled) before;
    private string heard = "";
    private long blurredUntil;

    public Auditor(Computer computer, Diary diary)
    {
        (this.computer, this.diary) = (computer, diary);
        var server = computer.Server;
        books =
        [
            .. server.Contests.Select(contest => new CupBook(contest.Rules, contest.InGame, server, diary)),
            .. server.Contests.Select(contest => new PrizeBook(contest.Rules, server, diary)),
            new LevelBook(server),
            new LifeBook(server, diary),
            new PetBook(diary),
            new TeamBook(server, diary),
        ];
        computer.Started += Open;
        foreach (var book in books)
        {
            computer.Wire.Served += book.Served;
            computer.Wiped += book.Restored;
        }
    }

    /// <summary>
    /// A collection pays when the next takes its place, and so does a month of the town pass. Special pieces that were brought into a level are paid
    /// one by one.
    /// </summary>
    private static (Purse Things, int Lives, (string Collection, string Month, int Brought) Settled) Owned =>
        (Purse.Now with { Lives = 0, Free = 0 }, Lives.Life.Value, (TasksManager.CurrentTask.Value, ActivitiesTownPass.RunningID.Value, LevelEntry.TakeItemList.Count));

    /// <summary>Lets the wire be good until all has arrived that was on its way.</summary>
    public void Audit()
    {
        diary.Write("an audit");
        computer.Wire.IsCalm = true;
        for (var seconds = 0; seconds < Patience && (!computer.Wire.IsQuiet || FindOutstanding().Any()); seconds++) computer.Robot.Run(1);
        diary.Troubles.AddRange(FindOutstanding());
        computer.Wire.IsCalm = false;
    }

    private IEnumerable<string> FindOutstanding() => books.Select(static book => book.Outstanding).OfType<string>();

    private void Open()
    {
        blurredUntil = 0;
        new SceneObject("[Auditor]", Scenes.Persistent.Root).Add<Watch>().Auditor = this;
        LevelResult.Won.Add(_ => Blur("levels won"));
        LevelResult.Lost.Add(_ => Blur("levels lost"));
        PurchaseManager.Bought.Add(_ => Blur("purchases"));
        Moments.RecordReplaced.Add(() => Blur("records replaced"));
        foreach (var book in books)
        {
            book.Open();
            Moments.RecordReplaced.Add(book.Restored);
        }
    }

    private void Blur(string what)
    {
        diary.Book(what);
        blurredUntil = Math.Max(blurredUntil, Clock.FrameCount);
    }

    private void BeginStep()
    {
        if (Pointers.Known.Any(static pointer => pointer.WentUp)) blurredUntil = Clock.FrameCount + TapSteps;
        heard = computer.Wire.Step();
        if (heard == "") return;
        // Those that came back with time are none of the answer's.
        Lives.RefreshLifeCount();
        before = Owned;
    }

    private void EndStep()
    {
        if (heard != "")
        {
            var after = Owned;
            var gain = new Gain(after.Things - before.Things, after.Lives - before.Lives, Clock.FrameCount <= blurredUntil || after.Settled != before.Settled);
            foreach (var book in books) book.Heard(heard, gain);
        }
        foreach (var book in books) book.Look();
    }

    /// <summary>Routines, in which the game hears its answers, run between these two.</summary>
    private sealed class Watch : Component
    {
        public Auditor Auditor { get; set; } = null!;

        protected override void Frame() => Auditor.BeginStep();
        protected override void LateFrame() => Auditor.EndStep();
    }
}
