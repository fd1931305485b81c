using System.Globalization;

namespace Game;

/// <summary>Reads rewards and gives them to the player. What is given is saved before anything of it is shown.</summary>
public sealed partial class RewardDataManager : Singleton<RewardDataManager>
{
    /// <summary>Reads "Coin#100|Life#15#1". A mistake anywhere in the text is an error, so that nobody gets half a reward.</summary>
    public List<RewardCellData> GetRewardListByStr(string? rewardStr) =>
        string.IsNullOrEmpty(rewardStr) ? [] : [.. rewardStr.Split('|').Select(ReadEntry)];

    /// <param name="level">Of a pet; others look the same at all levels.</param>
    public Sprite? GetIconByType(RewardType type, int level) =>
        IsPet(type) ? PetsManager.GetPetIcon($"{type}", level) : Sprites.Find($"reward-{type}");

    /// <summary>The piece that a reward puts on the board.</summary>
    public ItemType GetItemTypeByRewardType(RewardType type) => type switch
    {
        RewardType.Plane => ItemType.Plane,
        RewardType.RocketH => ItemType.RocketH,
        RewardType.Tnt => ItemType.Tnt,
        RewardType.Lightball => ItemType.Lightball,
        _ => ItemType.None
    };

    /// <summary>The pieces in a reward, each as often as it is given.</summary>
    public List<ItemType> GetItemTypeByList(IEnumerable<RewardCellData> rewards) =>
    [
        .. from reward in rewards
           let type = GetItemTypeByRewardType(reward.rewardType)
           where type != ItemType.None && reward.count > 0
           from piece in Enumerable.Repeat(type, reward.count)
           select piece
    ];

    public static bool IsPet(RewardType type) => type is >= RewardType.Pet_1001 and <= RewardType.Pet_1005;

    private static RewardCellData ReadEntry(string entry)
    {
        var fields = entry.Split('#');
        // Numbers would pass for names too.
        if (fields.Length < 2 || !Enum.TryParse<RewardType>(fields[0], out var type) || fields[0] != $"{type}")
            throw new FormatException($"\"{entry}\" is no reward.");
        return new RewardCellData(type, Whole(fields[1]), isTime: fields.Length == 3 && Whole(fields[2]) == 1);
    }

    private static int Whole(string field) => int.Parse(field, NumberStyles.Integer, CultureInfo.InvariantCulture);
}
