namespace Gallery;

/// <summary>The town with all that can be built there.</summary>
internal static class RestoredTown
{
    /// <summary>The home screen of a player who has built everything.</summary>
    public static Stage Open(string data, Action? prepare = null)
    {
        var stage = GameStart.OpenEmpty(data);
        GameEntry.Init();
        Restore();
        prepare?.Invoke();
        ApplicationManager.SceneName = ApplicationManager.HomeScene;
        Scenes.Open(ApplicationManager.HomeScene);
        return stage;
    }

    public static void Restore()
    {
        AreaBuildings.AreaComStr.Value = string.Join(',', AreaBuildingRow.Rows.Select(static step => step.Index));
        FarmBuildings.FarmBuildingComStr.Value = string.Join(',', BuildingListsRow.Rows.Select(static building => building.ID));
    }
}
