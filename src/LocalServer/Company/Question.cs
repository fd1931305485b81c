namespace LocalServer;

/// <summary>What can be asked of a <see cref="Lot"/>. New ones come last, or everybody becomes somebody else.</summary>
internal enum Question
{
    Name, Surname, Head, Frame, TownPass,

    // How somebody plays
    Pace, DayLength, Morning, Noon, Evening, MinutesToWin, MorningShare, NoonShare,

    // What somebody has done so far
    HeadStart, FirstTries, Streak, Helps, Cups, Raids, Orders, Visitors,

    // A team, and how long somebody stays in it
    Places, Logo, Door, RequiredLevel, Stay, Arrival,

    // Contests
    Field, Target,
}
