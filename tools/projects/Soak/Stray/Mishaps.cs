namespace Soak;

/// <summary>What befalls the player between two taps. Each comes likeliest where it has not come yet, and right after something delicate.</summary>
internal sealed class Mishaps
{
    private const int Hour = 3600, Day = 24 * Hour;

    /// <summary>So many times likelier is a mishap where it has never come: in a window, and after something delicate.</summary>
    private const double InSight = 6, WhenDelicate = 40;

    private readonly Computer computer;
    private readonly ServerBooks server;
    private readonly Diary diary;
    private readonly Random dice;
    private readonly Mishap[] all;

    /// <param name="Taps">It comes once in so many, where it is nothing new.</param>
    private sealed record Mishap(string Name, int Taps, Action Happen, Func<bool>? IsPossible = null);

    public Mishaps(Computer computer, TeamMate mate, Diary diary, Random dice)
    {
        (this.computer, server, this.diary, this.dice) = (computer, computer.Server, diary, dice);
        all =
        [
            // No battle would ever come to its end otherwise.
            new("thrown out of the team", 200, mate.ThrowOut, () => mate.HasPlayer && (!server.IsInBattle || dice.Next(40) == 0)),
            new("the mate writes", 300, mate.Write, () => mate.HasPlayer),
            new("the server is gone", 900, () => computer.Wire.GoAway(dice.Next(5, 90))),
            new("the chat's line breaks", 900, computer.Wire.HangUp),
            new("the computer sleeps", 900, Sleep),
            new("the game is killed", 900, () => computer.Restart(dice.Next(60))),
            new("the player stays away", 900, () => computer.Restart(dice.Next(Day))),
            new("the clock goes wrong", 2500, () => SetClock(ChooseError()), () => computer.ClockError == default),
            new("the clock is corrected", 60, () => SetClock(default), () => computer.ClockError != default),
            new("the progress is lost", 1500, () => computer.Restart(dice.Next(60), isWiped: true)),
            new("another device has come further", 4000, PlayElsewhere),
        ];
    }

    public void Befall()
    {
        var moments = diary.Delicate.Distinct().Select(static moment => (moment, WhenDelicate)).Append((Sight.Name, InSight)).ToList();
        diary.Delicate.Clear();
        foreach (var (moment, likelier) in moments)
            foreach (var mishap in all)
            {
                var meeting = $"{mishap.Name}: {moment}";
                var chance = (1 + likelier / Math.Pow(1 + diary[Topic.Tried, meeting], 1.5)) / mishap.Taps;
                if (dice.NextDouble() >= chance || mishap.IsPossible?.Invoke() == false) continue;
                diary.Count(Topic.Tried, meeting);
                diary.Note(Topic.Mishaps, mishap.Name, $"({moment})");
                mishap.Happen();
                return;
            }
    }

    private void Sleep()
    {
        computer.Stage.Handle(new InputEvent(InputKind.Paused));
        computer.Wire.HangUp();
        computer.Wire.Travelled += TimeSpan.FromSeconds(dice.Next(Day));
        computer.Stage.Handle(new InputEvent(InputKind.Resumed));
    }

    private TimeSpan ChooseError() => TimeSpan.FromSeconds(dice.GetItems([5 * Hour, Day, 9 * Day, 365 * Day], 1)[0] * (dice.NextDouble() * 2 - 1));

    private void SetClock(TimeSpan error)
    {
        computer.ClockError = error;
        if (dice.Next(2) == 0) computer.Restart(dice.Next(60));
    }

    /// <summary>The server's record is a level ahead, which the game finds out when it starts.</summary>
    private void PlayElsewhere()
    {
        var level = Math.Max(Progress.SelectLevel.Value, server.Level) + 1;
        computer.Wire.Answer("users/updateUserInfo", new() { ["UID"] = Computer.Account.UserId, ["Token"] = Computer.Account.Token, ["Level"] = Math.Min(level, Progress.MaxLevel) });
        computer.Restart(dice.Next(Hour));
    }
}
