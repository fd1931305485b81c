namespace Game;

/// <summary>The ranking of a contest. It is there while the contest runs, and comes first then.</summary>
public interface IContestRanking
{
    /// <summary>The template of its page.</summary>
    string Page { get; }

    bool IsOpen { get; }
}
