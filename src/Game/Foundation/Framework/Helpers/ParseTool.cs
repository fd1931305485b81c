namespace Game;

/// <summary>Reads values that are kept as text.</summary>
public static class ParseTool
{
    /// <summary>Parts a text at each "|". Texts that mean "nothing" give an empty array.</summary>
    public static string[] String2StringArray(string? text) =>
        text is null or "" or "null" or "Null" or "NULL" or "None" ? [] : text.Split('|');
}
