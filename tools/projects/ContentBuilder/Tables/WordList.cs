namespace ContentBuilder;

/// <summary>The words that nobody may write to others. The game looks for them letter by letter, also inside of longer words.</summary>
internal static class WordList
{
    public static string Bake(string source)
    {
        var baked = new List<string>();
        foreach (var (index, line) in File.ReadLines(source).Index())
            foreach (var entry in line.Split("//")[0].Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            {
                var word = entry.Trim('"');
                if (word.Trim() == "") throw new ContentException(source, index + 1, "an empty word would stand in every text");
                baked.AddRange(Spellings(word));
            }
        // The game trims lines, but not the words between commas.
        return $",{string.Join(',', baked.Distinct())},\n";
    }

    /// <summary>People also write Word and WORD; whoever lists a word with capitals means just that.</summary>
    private static string[] Spellings(string word)
    {
        if (word.Any(char.IsUpper)) return [word];
        var first = word.Length - word.TrimStart().Length;
        return [word, word[..first] + char.ToUpperInvariant(word[first]) + word[(first + 1)..], word.ToUpperInvariant()];
    }
}
