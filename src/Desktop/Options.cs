/*
 * Parse turns the arguments into a record that can't be changed afterwards, and refuses what is
 * unknown, malformed or contradictory. It touches no files; CheckPlaces does that in a second
 * call, and creates missing folders on the way. Faults that the player can mend leave both as an
 * OptionException with a message of one line. What isn't asked for keeps the initial value of its
 * property.
 */
using System.Globalization;

namespace Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record Options
{
    /// <summary>
    /// The folders come from a fresh record, so the text names the usual ones even when --data is
    /// given too.
    /// </summary>
    public static string Usage => $"""
        Usage: velbrook [options]

          --data DIR         keep progress and account in DIR instead of your own folders
          --memory           draw without the graphics card, if its driver makes trouble
          --run-for SECONDS  end by itself after that time
          --picture FILE     write the last picture as a PNG file
          --timing           print how long the first picture took
          --server FILE      play on the game server that FILE describes, not on one of your own
          --developer DIR    try out changed tables: DIR/CSV/Items.csv goes before the game's own
          --level NUMBER     with --developer: begin before that level
          --clock TIME       with --developer: begin at that time, such as "2027-03-06 18:00"
          --help             show this text

        Your progress lies in {new Options().DataFolder}
        and your account, with the game's own server, in {new Options().AccountFolder}
        To go on at another computer, close the game and put both folders in place of those that are there, not over them.
        """;

    public string DataFolder { get; private init; } = Own(Environment.SpecialFolder.LocalApplicationData, "velbrook");

    /// <summary>
    /// Where the account and the state of the player's own server lie: apart from the progress, which comes back from there when
    /// it is lost.
    /// </summary>
    public string AccountFolder { get; private init; } = Own(Environment.SpecialFolder.ApplicationData, "velbrook-account");

    /// <summary>
    /// Keeps its initial value until --developer is given, which is how Parse tells whether --level
    /// and --clock are allowed.
    /// </summary>
    public string DeveloperFolder { get; private init; } = "";
    public int? Level { get; private init; }
    public DateTimeOffset? Clock { get; private init; }
    public string? ServerFile { get; private init; }
    public bool InMemory { get; private init; }
    /// <summary>
    /// Infinity means that no time was set.
    /// </summary>
    public double RunFor { get; private init; } = double.PositiveInfinity;
    public string? Picture { get; private init; }
    public bool Timing { get; private init; }
    public bool Help { get; private init; }

    /// <exception cref="OptionException">An option is unknown or lacks a proper value.</exception>
    public static Options Parse(IReadOnlyList<string> arguments)
    {
        // Every option replaces this record by a changed copy, so when an option is repeated, the
        // last one counts.
        var options = new Options();
        for (var i = 0; i < arguments.Count; i++)
        {
            var name = arguments[i];
            // The condition after --data holds for every path; it is there to name the folder,
            // because a second call of Value would take another argument. With --data /tmp/a the
            // progress lies in /tmp/a and the account in /tmp/a/Account. Relative paths are
            // resolved against the current directory at once.
            options = name switch
            {
                "--data" when Path.GetFullPath(Value()) is var folder =>
                    options with { DataFolder = folder, AccountFolder = Path.Combine(folder, "Account") },
                "--developer" => options with { DeveloperFolder = Path.GetFullPath(Value()) },
                "--level" => options with { Level = Number(Value()) },
                "--clock" => options with { Clock = Time(Value()) },
                "--server" => options with { ServerFile = Path.GetFullPath(Value()) },
                "--memory" => options with { InMemory = true },
                "--run-for" => options with { RunFor = Seconds(Value()) },
                "--picture" => options with { Picture = Path.GetFullPath(Value()) },
                "--timing" => options with { Timing = true },
                "--help" or "-h" => options with { Help = true },
                _ => throw new OptionException($"unknown option {name}; --help lists them all"),
            };

            // Moves the loop's own counter on, so that the value isn't read as an option next:
            // with "--level 12" i goes from 0 to 1 here, and the loop continues at 2. A following
            // word that begins with two dashes counts as a missing value, so "--data --memory"
            // fails instead of making a folder of that name.
            string Value() =>
                ++i < arguments.Count && arguments[i] is { Length: > 0 } value && !value.StartsWith("--")
                    ? value
                    : throw new OptionException($"{name} needs a value");
        }
        // Checked only after the loop, so that --level may stand before --developer.
        if (options is { DeveloperFolder: "", Level: not null } or { DeveloperFolder: "", Clock: not null })
            throw new OptionException("--level and --clock need --developer");
        if (options is { Clock: not null, ServerFile: not null })
            throw new OptionException("--clock cannot set the clock of the server that --server names");
        return options;
    }

    /// <summary>Makes sure, before anything is shown, that progress and picture can be written.</summary>
    /// <exception cref="OptionException">One of them cannot.</exception>
    public void CheckPlaces()
    {
        CheckFolder(DataFolder);
        CheckFolder(AccountFolder);
        try
        {
            // OpenOrCreate leaves the content of an existing picture alone; where there is none,
            // an empty file stays behind until the picture is written.
            if (Picture != null)
                File.Open(Picture, FileMode.OpenOrCreate, FileAccess.Write).Dispose();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new OptionException($"the picture {Picture} cannot be written");
        }
    }

    private static void CheckFolder(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            // Writing a file is the test itself. A random name together with CreateNew can't
            // overwrite anything, and DeleteOnClose takes the probe away again.
            var probe = Path.Combine(folder, Path.GetRandomFileName());
            using (new FileStream(probe, FileMode.CreateNew, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose)) { }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new OptionException($"the data folder {folder} cannot be written");
        }
    }

    /// <summary>
    /// DoNotVerify gives the path even where the folder doesn't exist yet; CheckFolder makes it
    /// later.
    /// </summary>
    private static string Own(Environment.SpecialFolder place, string name) =>
        Path.Combine(Environment.GetFolderPath(place, Environment.SpecialFolderOption.DoNotVerify), name);

    /// <summary>
    /// NumberStyles.None admits digits alone, so "-5", "+5" and "1,000" are refused, as are 0 and
    /// numbers too large for an int.
    /// </summary>
    private static int Number(string value) =>
        int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var level) && level > 0
            ? level
            : throw new OptionException($"--level needs a number, not {value}");

    /// <summary>
    /// A time without an offset is taken as local time, while one with an offset keeps it. The
    /// invariant culture reads 03/06 as the 6th of March on every computer.
    /// </summary>
    private static DateTimeOffset Time(string value) =>
        DateTimeOffset.TryParse(value, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var time)
            ? time
            : throw new OptionException($"--clock needs a time such as \"2027-03-06 18:00\", not {value}");

    /// <summary>
    /// The decimal sign is a point whatever the system's language: "2.5" passes, while "2,5", "1e3"
    /// and "-1" are refused.
    /// </summary>
    private static double Seconds(string value) =>
        double.TryParse(value, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var seconds) && seconds > 0
            ? seconds
            : throw new OptionException($"--run-for needs a number of seconds, not {value}");
}
