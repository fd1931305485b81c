namespace Game;

/// <summary>
/// The player's pets: those that are deployed, from whom comes all strength, those that are stored, and those that wait for a site. Each
/// change is whole when it returns, so a game that is killed afterwards has all of it, and before nothing.
/// </summary>
public sealed class PetsManager : Singleton<PetsManager>
{
    public const int StoredTotal = 12, DeployTotal = 5;

    private const int FirstOpen = 4;

    /// <summary>The hatchery breeds none that are older.</summary>
    private const int HatcheryLevel = 5;

    /// <summary>Pets for fewer tickets than this stand first.</summary>
    private const int Cheap = 3;

    /// <summary>Pets that were given and have no site yet, as a reward text.</summary>
    public static readonly Saved<string> PetsWaiting = new("PetData", "PetsWaiting") { Wire = "PetData.PetsWaiting" };

    public static readonly Saved<string>
        PetSiteData = new("PetData", "PetSiteData") { Wire = "PetData.PetSitData" },
        PetDeployData = new("PetData", "PetDeployData") { Wire = "PetData.PetDeployData" };

    public static readonly Saved<int> PetSiteOpenCount = new("PetData", "PetSiteOpenCount", FirstOpen) { Wire = "PetData.PetSiteOpenCount", Merge = Merge.AtLeast(FirstOpen) };

    /// <summary>The player's levels at which the sites open from which pets go out.</summary>
    public static readonly Saved<string> PetDeployLock = new("PetData", "PetDeployLock", "30|50|100|200|500") { Setting = "farmConfig.PetDeployLock" };

    /// <summary>The player has seen these open.</summary>
    private static readonly Saved<string> PetDeployUnlock = new("PetData", "PetDeployUnlock", "1");

    private readonly Parsed<int[]> deployLocks = new(PetDeployLock, static text => [.. text.Split('|').Select(StaticFuns.StrToInt)], static locks => string.Join('|', locks));

    public static bool IsUnlocked => Progress.SelectLevel.Value >= Memberships.PetsOpenLevel;

    public PetSites Deployed { get; } = new(PetDeployData, DeployTotal);
    public PetSites Stored { get; } = new(PetSiteData, StoredTotal);

    /// <summary>All that have a site.</summary>
    public IEnumerable<PetObj> All => Deployed.Pets.Concat(Stored.Pets);

    /// <summary>So many were given when all sites were taken.</summary>
    public int WaitingCount => PetsWaiting.Value == "" || FindEmptySiteIndex() > 0 ? 0 : PetsWaiting.Value.AsSpan().Count('|') + 1;

    public int Power => PetBonus.PowerOf(Deployed.Pets);

    /// <summary>The part of their power that comes from the player's level.</summary>
    public int PowerOfLevel => Power - Deployed.Pets.Sum(static pet => pet.OwnPower);

    public PetObj? this[PetPlace place] => SitesOf(place)[place.Site];

    /// <summary>There are eggs, raids for today, or stronger pets to send out.</summary>
    public static bool HasNews => IsUnlocked && (PetEggs.Count > 0 || PetTries.Raids.Left > 0 || Instance.CheckIsAutoDeploy());

    /// <summary>There are pets to send on a raid, and the day allows one more.</summary>
    public static bool CanRaid => PetTries.Raids.Left > 0 && Instance.Deployed.Pets.Count > 0;

    public static bool TakeReward(RewardCellData reward)
    {
        if (!RewardDataManager.IsPet(reward.RewardType)) return false;
        Instance.AddNewPetByReward(reward);
        return true;
    }

    /// <summary>
    /// The server's record has replaced the player's own. Eggs and raids may have been used since it was written, or on another device: the server
    /// hears at once only of the pets that came of them. Who never had a pet has used none.
    /// </summary>
    public static void Replaced()
    {
        if (!PetSiteData.IsSaved) return;
        PetEggs.UseUp();
        PetTries.UseUp();
    }

    /// <inheritdoc cref="Replaced"/>
    public static void Restored(string record)
    {
        if (record == PetSiteData.Record) Replaced();
    }

    public bool IsOpen(PetPlace place) =>
        place.IsDeploy ? LevelOfDeploy(place.Site) <= Progress.SelectLevel.Value || Deployed[place.Site] is not null : place.Site <= PetSiteOpenCount.Value;

    public int LevelOfDeploy(int site) => site <= deployLocks.Value.Length && deployLocks.Value[site - 1] is > 0 and var level ? level : int.MaxValue;

    public int GetDeployUnlockSiteCount()
    {
        var open = 0;
        while (open < DeployTotal && LevelOfDeploy(open + 1) <= Progress.SelectLevel.Value) open++;
        return open;
    }

    /// <summary>
    /// True once for each site that has opened from which pets go out. On a day without raids left it brings one back.
    /// </summary>
    public bool NoticeOpen(int site)
    {
        if (!IsOpen(new(true, site)) || PetDeployUnlock.HasId($"{site}")) return false;
        PetDeployUnlock.AddId($"{site}");
        PetTries.Raids.GiveBack();
        return true;
    }

    /// <summary>The first free site where a pet can stay; 0 when all are taken.</summary>
    public int FindEmptySiteIndex() => Stored.FindEmpty(PetSiteOpenCount.Value);

    /// <summary>A pet that was given gets a site as soon as there is one.</summary>
    /// <param name="reward">Its kind is the pet, its count the level.</param>
    public void AddNewPetByReward(RewardCellData reward)
    {
        PetsWaiting.Value = PetsWaiting.Value == "" ? reward.Content : $"{PetsWaiting.Value}|{reward.Content}";
        PlaceWaiting();
        UserService.UpdatePetData();
    }

    /// <summary>Opens an egg. Null when there is none, or no site for who is in it.</summary>
    public PetObj? OpenEgg()
    {
        if (FindEmptySiteIndex() is not (> 0 and var site) || !PetEggs.Take()) return null;
        Stored[site] = PetDraw.GetRandomPetObj(PetVip.IsVip);
        UserService.UpdatePetData();
        return Stored[site];
    }

    /// <summary>Coins that a further site costs.</summary>
    public static int GetPetSiteOpenPriceByIndex(int site) => site * 1000 - 3000;

    /// <summary>Without enough coins the shop opens, and the answer is false.</summary>
    public bool BuySite()
    {
        var next = PetSiteOpenCount.Value + 1;
        if (next > StoredTotal || !Wallet.PayByCoin(GetPetSiteOpenPriceByIndex(next), "Pet slot", isSound: true)) return false;
        PetSiteOpenCount.Value = next;
        PlaceWaiting();
        UserService.UpdatePetData();
        return true;
    }

    /// <summary>The pets of two sites would become one.</summary>
    public bool CanMerge(PetPlace from, PetPlace to) =>
        from != to && !(from.IsDeploy && to.IsDeploy) && this[from] is { IsGrown: false } pet && this[to] is { } other && pet.IsLike(other);

    /// <summary>
    /// Puts a pet on another site. Two that are alike become one of the next level there, unless both are deployed: no site from which
    /// pets go out gets empty by mistake. All others change places.
    /// </summary>
    public PetMove Put(PetPlace from, PetPlace to)
    {
        if (from == to || this[from] is not { } pet || !IsOpen(to)) return PetMove.None;
        var other = this[to];
        var merges = CanMerge(from, to);
        SitesOf(from)[from.Site] = merges ? null : other;
        SitesOf(to)[to.Site] = merges ? PetObj.Born(pet.Kind, pet.Level + 1) : pet;
        PlaceWaiting();
        UserService.UpdatePetData();
        return merges ? PetMove.Merged : other is null ? PetMove.Moved : PetMove.Swapped;
    }

    /// <summary>Sells a stored pet. False when it isn't there any more.</summary>
    public bool Sell(PetObj pet)
    {
        if (Stored[pet.Site]?.LogicID != pet.LogicID) return false;
        Stored[pet.Site] = null;
        Wallet.AddCoin(pet.SellPrice, notify: true);
        PlaceWaiting();
        UserService.UpdatePetData();
        return true;
    }

    /// <summary>A free site could be filled, or a stored pet is stronger than one that goes out.</summary>
    public bool CheckIsAutoDeploy() =>
        Stored.Strongest is { } strongest && (Deployed.FindEmpty(GetDeployUnlockSiteCount()) > 0 || Deployed.Weakest?.Power < strongest.Power);

    /// <summary>Sends the strongest out.</summary>
    public void AutoDeployPets()
    {
        while (CheckIsAutoDeploy())
        {
            var (strongest, site) = (Stored.Strongest!, Deployed.FindEmpty(GetDeployUnlockSiteCount()));
            if (site == 0) site = Deployed.Weakest!.Site;
            Stored[strongest.Site] = Deployed[site];
            Deployed[site] = strongest;
        }
        PlaceWaiting();
        UserService.UpdatePetData();
    }

    /// <summary>
    /// What the hatchery offers: of every kind but the rarest the young ones, and as grown as the player has one. What leaves some tickets over comes first.
    /// </summary>
    public IEnumerable<PetObj> GetHatcheryList(int tickets) =>
        from kind in PetsListRow.Rows
        where kind.Quality != PetQuality.S
        from level in Enumerable.Range(1, Math.Min(HatcheryLevel, GetPetMaxLvByID(kind)))
        let pet = PetObj.Born(kind, level)
        orderby pet.TicketHatchery < tickets descending, pet.TicketHatchery < Cheap ? pet.TicketHatchery : 0 descending, pet.Quality
        select pet;

    /// <summary>Gives sites to those that wait, as long as there are some.</summary>
    public void PlaceWaiting()
    {
        if (!IsUnlocked) return;
        while (FindEmptySiteIndex() is > 0 and var site && NextWaiting() is { } pet) Stored[site] = pet;
    }

    private PetObj? NextWaiting()
    {
        if ((Deployed.TakeHomeless() ?? Stored.TakeHomeless()) is { } homeless) return homeless;
        var waiting = PetsWaiting.Value.Split('|').ToList();
        var next = waiting.FindIndex(static pet => PetsListRow.Find(pet.Split('#')[0]) is not null);
        if (next < 0) return null;
        var parts = waiting[next].Split('#');
        waiting.RemoveAt(next);
        PetsWaiting.Value = string.Join('|', waiting);
        return PetObj.Born(PetsListRow.Get(parts[0]), StaticFuns.StrToInt(parts.ElementAtOrDefault(1)));
    }

    private int GetPetMaxLvByID(PetsListRow kind) => All.Where(pet => pet.Kind == kind).Select(static pet => pet.Level).DefaultIfEmpty(1).Max();

    private PetSites SitesOf(PetPlace place) => place.IsDeploy ? Deployed : Stored;
}
