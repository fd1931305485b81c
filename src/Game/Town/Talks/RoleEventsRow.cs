namespace Game;

/// <summary>A line of a talk.</summary>
/// <param name="RoleID">Who says it; 0 where that is whoever is near.</param>
/// <param name="IsStart">A talk begins with it.</param>
/// <param name="Kind">When it is said.</param>
/// <param name="Next">The line that follows when there is nothing to answer; 0 ends the talk.</param>
/// <param name="Options">The lines to which the answers lead, 0 for the end.</param>
/// <param name="Rewards">Given when an answer ends the talk here.</param>
/// <param name="Level">The board that is played, where that is what follows; 0 for that of the player's next level.</param>
/// <param name="Trigger">Its occasion. "Build#2" lets it follow that step of the restoration; the others are only kept.</param>
/// <param name="DoEvent">The number of what it is to set off. It is only kept.</param>
public sealed record RoleEventsRow(
    int ID, [RowOf<RoleListRow>] int RoleID = 0, RoleFace Face = RoleFace.None, bool IsStart = false, RoleEventType Kind = RoleEventType.Normal, [RowOf<RoleEventsRow>] int Next = 0,
    [RowOf<RoleEventsRow>] int[]? Options = null, RewardObjs? Rewards = null, int Level = 0, RoleTriggerObj? Trigger = null, int DoEvent = 0)
    : TableRow<RoleEventsRow>
{
    /// <summary>The key of what is said.</summary>
    [TextKey] public string Content => Kind == RoleEventType.Game ? "" : $"txt_role_talk_{ID}";

    /// <summary>The keys of all answers.</summary>
    [TextKey] public IEnumerable<string> Answers => (Options ?? []).Select((_, option) => OptionContent(option));

    /// <summary>Whether it is about the build step of this number.</summary>
    public bool Follows(int step) => Trigger is { Trigger: RoleEventTrigger.Build } build && build.Value == $"{step}";

    /// <summary>The key of an answer's words, counted from 0 as in <see cref="Options"/>.</summary>
    public string OptionContent(int option) => $"{Content}_{option + 1}";
}
