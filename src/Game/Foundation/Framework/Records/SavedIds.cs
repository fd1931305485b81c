namespace Game;

/// <summary>Saved texts that list ids, as "1001,1004".</summary>
public static class SavedIds
{
    public static bool HasId(this Saved<string> ids, string id) => StaticFuns.CheckIdByStr(id, ids.Value);

    /// <summary>Adds an id that isn't there yet.</summary>
    public static void AddId(this Saved<string> ids, string id)
    {
        if (!ids.HasId(id)) ids.Value = ids.Value == "" ? id : $"{ids.Value},{id}";
    }
}
