namespace Game;

/// <summary>A record of the player's values: its reads say what holds before anything was saved, its saves hold at once.</summary>
internal readonly record struct PlayerRecord(string Name)
{
    public int Int(string key, int atFirst = 0) => RecordManager.GetIntRecord(Name, key, atFirst);
    public float Float(string key, float atFirst = 0) => RecordManager.GetFloatRecord(Name, key, atFirst);
    public bool Flag(string key, bool atFirst = false) => RecordManager.GetBoolRecord(Name, key, atFirst);
    public string Text(string key, string atFirst = "") => RecordManager.GetStringRecord(Name, key, atFirst)!;

    /// <summary>Null when there is no text.</summary>
    public string? Find(string key) => Text(key) is { Length: > 0 } text ? text : null;

    public void Save(string key, int value) => RecordManager.SaveRecord(Name, key, value);
    public void Save(string key, float value) => RecordManager.SaveRecord(Name, key, value);
    public void Save(string key, bool value) => RecordManager.SaveRecord(Name, key, value);
    public void Save(string key, string? value) => RecordManager.SaveRecord(Name, key, value);

    /// <summary>Counts on, or from 0 again.</summary>
    public void Count(string key, bool clean = false) => Save(key, clean ? 0 : Int(key) + 1);

    /// <summary>Puts an item behind a list in one text. What is in it already comes again.</summary>
    public void Append(string key, string item, string atFirst = "", char separator = ',')
    {
        var list = Text(key, atFirst);
        Save(key, list == "" ? item : list + separator + item);
    }
}
