using Economy;
using Server = LocalServer;

namespace Soak;

/// <summary>The answers of a contest bring the player what the server has handed over, once, and nothing else.</summary>
internal sealed class PrizeBook(Server.Contest rules, ServerBooks server, Diary diary) : Book
{
    private Server.Entry? entry;

    /// <summary>What the contest is worth that was claimed last.</summary>
    private Purse prize;

    private Debt debt;

    public override string? Outstanding => debt == Debt.Owed ? $"{rules.Name}: the server has handed over {Describe(prize)}, but the player got nothing" : null;

    public override void Served(string function)
    {
        if (!function.Contains(rules.Name)) return;
        var last = entry;
        entry = server.EntryIn(rules);
        if (last is not { IsClaimed: false }) return;
        if (function.EndsWith($"_{rules.ClaimFunction}", StringComparison.Ordinal)) HandOver(entry!, Debt.Owed);
        // Where nobody asks for a prize, whoever joins the next contest has taken it.
        else if (rules.ClaimFunction is null && entry!.Number != last.Number)
        {
            last.Seen = last.End;
            HandOver(last, Debt.Owed);
        }
        // Who is thrown out of the team after its battle gets what they have claimed, though the server may never have heard of that.
        else if (entry!.IsClaimed && rules.IsOver(entry)) HandOver(entry, Debt.Unsure);
    }

    public override void Heard(string function, Gain gain)
    {
        if (!function.Contains(rules.Name)) return;
        if (debt != Debt.None && gain.Things == prize)
        {
            debt = Debt.None;
            diary.Book($"{rules.Name} paid", Describe(prize));
        }
        else if (gain.IsBlurred) debt = debt == Debt.None ? Debt.None : Debt.Unsure;
        else if (gain.Things != default)
            diary.Troubles.Add($"{rules.Name}: {function} brought {Describe(gain.Things)}, but the server's last prize {(debt == Debt.None ? "was paid before" : "is another")}: {Describe(prize)}");
    }

    // The record may be one from before the claim, or from before its payment.
    public override void Restored() => debt = prize == default ? Debt.None : Debt.Unsure;

    private void HandOver(Server.Entry claimed, Debt handedOver)
    {
        if (Outstanding is { } unpaid) diary.Troubles.Add(unpaid);
        prize = new RewardObjs(ContestPrize.Of(rules, claimed)).RewardList.Where(static reward => !reward.IsTime).Aggregate(default(Purse), static (sum, reward) => sum + WorthOf(reward));
        debt = prize == default ? Debt.None : handedOver;
        diary.Book($"{rules.Name} claimed", Describe(prize));
    }

    private static Purse WorthOf(RewardCellData reward) => reward.RewardType switch
    {
        RewardType.Coin => new(Coins: reward.Count),
        >= RewardType.Booster1 and <= RewardType.Booster4 => new(Tools: reward.Count),
        RewardType.RocketH or RewardType.Tnt or RewardType.Lightball => new(Pieces: reward.Count),
        _ => default,
    };

    private static string Describe(Purse purse) => $"{purse.Coins} coins, {purse.Tools} tools and {purse.Pieces} pieces";

    private enum Debt { None, Owed, Unsure }
}
