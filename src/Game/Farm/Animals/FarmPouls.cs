namespace Game;

/// <summary>The animals of the farm. They live in pens, and digest also while the game is closed.</summary>
public sealed class FarmPouls : Singleton<FarmPouls>
{
    public static readonly Saved<string> FarmPoulData = new("FarmData", "FarmPoulData", "") { Wire = "FarmData.PoulData" };

    private readonly Parsed<List<UserPoulObj>> pens = new(FarmPoulData, Read, static pens => string.Join(',', pens.Where(static pen => pen.List.Count > 0)));

    /// <summary>A pen as it is now, also an empty one.</summary>
    public UserPoulObj FindPoulObjById(string id)
    {
        var all = pens.Value;
        for (var i = 0; i < all.Count; i++)
        {
            if (all[i].ID != id) continue;
            if (all[i].FollowClock()) Save();
            return all[i];
        }
        throw new ArgumentException($"No animals live in {id}");
    }

    /// <summary>Pays for a hungry animal. Without enough stars, or room, nothing happens, and the answer is false.</summary>
    public bool BuyAnimal(string id)
    {
        var pen = FindPoulObjById(id);
        if (pen.IsMaxCount || !Wallet.ReduceStar(pen.BuyNewPrice, notify: true)) return false;
        pen.List.Add(new PoulObj(pen.List.Count, 0));
        Save();
        return true;
    }

    /// <summary>Feeds the hungry animals, or as many as there is feed for. Without any, the player sees what is missing.</summary>
    /// <returns>Those who eat.</returns>
    public IReadOnlyList<PoulObj> Feed(string id)
    {
        var pen = FindPoulObjById(id);
        var (hungry, stock) = (pen.GetNeedFeedCount(), StoreManager.Instance.CountOf(pen.FeedId));
        var count = stock == 0 ? hungry : Math.Min(hungry, stock);
        return count == 0 || !StoreManager.Instance.ReduceGood(pen.FeedId, count) ? [] : FeedPoulByCount(id, count);
    }

    /// <summary>Feeds so many of the hungry animals, or with 0 all of them, and takes nothing for it.</summary>
    /// <returns>Those who eat.</returns>
    public IReadOnlyList<PoulObj> FeedPoulByCount(string id, int count)
    {
        PoulObj[] fed = [.. FindPoulObjById(id).List.Where(static animal => animal.IsHungry).Take(count == 0 ? int.MaxValue : count)];
        foreach (var animal in fed) animal.FeedTS = TimeServices.Instance.GetTimeStampSeconds();
        Save();
        return fed;
    }

    /// <summary>Brings what the animals have to give to the warehouse. Those for whose goods it has no room keep them.</summary>
    /// <returns>Those who gave something.</returns>
    public IReadOnlyList<PoulObj> GetHarvest(string id)
    {
        var pen = FindPoulObjById(id);
        List<PoulObj> gave = [];
        foreach (var animal in pen.List)
        {
            if (pen.StateOf(animal) != PoulState.Ready) continue;
            if (!StoreManager.Instance.AddGood(pen.OutGoodId, 1, isCheck: true)) break;
            animal.FeedTS = -1;
            gave.Add(animal);
        }
        if (gave.Count > 0) Save();
        return gave;
    }

    /// <summary>Makes the animal that was fed first ready.</summary>
    public void MakeReady(string id)
    {
        if (FindPoulObjById(id).FindFirstFed() is not { } animal) return;
        animal.FeedTS = TimeServices.LongAgo;
        Save();
    }

    private void Save()
    {
        pens.Save();
        UserService.UpdateFarmData();
    }

    private static List<UserPoulObj> Read(string text)
    {
        List<UserPoulObj> read = [.. BuildingListsRow.Rows.Where(static row => row.Type == FarmBuildingType.Poul).Select(static row => new UserPoulObj(row))];
        foreach (var entry in text.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            if (entry.Split('#') is [var id, var animals] && read.Find(pen => pen.ID == id) is { } pen) pen.Read(animals);
            else EngineLog.Warning($"Nobody knows the pen \"{entry}\".");
        }
        return read;
    }
}
