namespace Soak;

/// <summary>Eggs come with the hours, raids with the days, and both with the club. Nothing else brings back what was used, whatever is restored.</summary>
internal sealed class PetBook(Diary diary) : Book
{
    private static readonly TimeSpan Hour = TimeSpan.FromHours(1);

    /// <summary>The game's clock lags by as long as the server's answer took.</summary>
    private static readonly TimeSpan Lag = TimeSpan.FromMinutes(1);

    /// <summary>Null while the player may have anything.</summary>
    private Holdings? had;

    private DateTimeOffset seen;

    /// <summary>Time that has passed and not yet brought an egg.</summary>
    private TimeSpan brooded = Hour;

    /// <summary>A day has begun and not yet brought its raids.</summary>
    private bool isNewDay;

    private readonly record struct Holdings(int Eggs, int Raids, bool IsMember, bool HasPets);

    public override void Open() => PurchaseManager.Bought.Add(product =>
    {
        if (product.ID == Memberships.PetVip) had = null;
    });

    public override void Look()
    {
        // Until the lost progress is back, the game is that of a new player.
        if (!PetsManager.IsUnlocked || LoginService.Instance is not { IsLogin: true, IsFirstLogin: false }) return;
        var now = Outside.Current.Now;
        if (had is not null && now > seen) brooded += now - seen;
        isNewDay |= now.Date != seen.Date;
        seen = now;
        var has = new Holdings(PetEggs.Count, PetTries.Raids.Left, PetVip.IsVip, PetsManager.Instance.All.Any());
        // Whoever loses all pets before the server has heard of any begins with them anew.
        if (had is { } last && (has.HasPets || !last.HasPets))
        {
            CountEggs(last.Eggs, has.Eggs);
            if (last.IsMember == has.IsMember) CountRaids(last.Raids, has.Raids);
        }
        if (brooded > Hour) brooded = Hour;
        had = has;
    }

    private void CountEggs(int before, int now)
    {
        if (now == before - 1) diary.Book("eggs opened");
        if (now <= before) return;
        brooded -= (now - before) * Hour;
        if (brooded < -Lag) diary.Troubles.Add($"there are {now} eggs again, after {before} and too little time");
    }

    private void CountRaids(int before, int now)
    {
        if (now == before - 1) diary.Book("raids begun");
        // A new site from which pets go out brings one back.
        if (now <= before || now == 1) return;
        if (!isNewDay) diary.Troubles.Add($"there are {now} raids again, after {before} on the same day");
        isNewDay = false;
    }
}
