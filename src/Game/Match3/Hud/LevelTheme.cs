namespace Game;

/// <summary>The looks that windows, bars and buttons have for the kinds of levels: usual, hard, very hard, stage, monster, coins.</summary>
public static class LevelTheme
{
    private const int StageTheme = 3, MonsterTheme = 4, CoinTheme = 5;

    /// <summary>Of the looks that a screen has, shows the one for the present level. The last ones may be missing.</summary>
    public static void RefreshTheme(IReadOnlyList<SceneObject> themes)
    {
        var level = LevelDataManage.Instance;
        Show(themes, level.LevelType, level.CheckIsPVE(), level.IsCoinGoal);
    }

    /// <summary>The same for the level that the player has yet to start.</summary>
    public static void RefreshTheme(IReadOnlyList<SceneObject> themes, LevelOutlook next) => Show(themes, next.HardType, next.Monster is not null, isCoins: false);

    private static void Show(IReadOnlyList<SceneObject> themes, int hardType, bool isFight, bool isCoins)
    {
        var shown = isCoins && themes.Count > CoinTheme ? CoinTheme
            : isFight && themes.Count > MonsterTheme ? MonsterTheme
            : Progress.IsStage && themes.Count > StageTheme ? StageTheme
            : hardType;
        for (var theme = 0; theme < themes.Count; theme++) themes[theme].SetActive(theme == shown);
    }
}
