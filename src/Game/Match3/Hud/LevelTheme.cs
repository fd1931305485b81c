namespace Game;

/// <summary>The looks that windows, bars and buttons have for the kinds of levels: usual, hard, very hard, stage, monster, coins.</summary>
public static class LevelTheme
{
    private const int StageTheme = 3, MonsterTheme = 4, CoinTheme = 5;

    /// <summary>Windows of the present level lie on cream.</summary>
    public static bool IsUsual
    {
        get
        {
            var level = LevelDataManage.Instance;
            return Find(CoinTheme + 1, level.LevelType, level.CheckIsPVE(), level.IsCoinGoal) == 0;
        }
    }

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
        var shown = Find(themes.Count, hardType, isFight, isCoins);
        for (var theme = 0; theme < themes.Count; theme++) themes[theme].SetActive(theme == shown);
    }

    private static int Find(int count, int hardType, bool isFight, bool isCoins) =>
        isCoins && count > CoinTheme ? CoinTheme
        : isFight && count > MonsterTheme ? MonsterTheme
        : Progress.IsStage && count > StageTheme ? StageTheme
        : hardType;
}
