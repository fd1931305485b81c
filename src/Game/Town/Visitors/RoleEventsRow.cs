namespace Game;

/// <summary>A line of a talk.</summary>
/// <param name="IsStart">A talk begins with it.</param>
/// <param name="RoleID">Who says it.</param>
/// <param name="Next">The line that follows when there is nothing to answer; 0 ends the talk.</param>
/// <param name="Options">The lines to which the answers lead, 0 for the end.</param>
/// <param name="Rewards">Given when an answer ends the talk here.</param>
public sealed record RoleEventsRow(int ID, [RowOf<RoleListRow>] int RoleID, RoleFace Face = RoleFace.None, bool IsStart = false, [RowOf<RoleEventsRow>] int Next = 0, [RowOf<RoleEventsRow>] int[]? Options = null, RewardObjs? Rewards = null)
    : TableRow<RoleEventsRow>
{
    /// <summary>The key of what is said.</summary>
    [TextKey] public string Content => $"txt_role_talk_{ID}";

    /// <summary>The keys of all answers.</summary>
    [TextKey] public IEnumerable<string> Answers => (Options ?? []).Select((_, option) => OptionContent(option));

    /// <summary>The key of an answer's words, counted from 0 as in <see cref="Options"/>.</summary>
    public string OptionContent(int option) => $"{Content}_{option + 1}";
}
