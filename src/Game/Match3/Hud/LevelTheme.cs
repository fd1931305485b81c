namespace Game;

/// <summary>The looks that windows and bars have for the kinds of levels.</summary>
public static class LevelTheme
{
    private const int StageTheme = 3, MonsterTheme = 4;

    /// <summary>Of the looks that a screen has, shows the one for the present level: usual, hard, very hard, stage, monster.</summary>
    public static void RefreshTheme(IReadOnlyList<SceneObject> themes)
    {
        if (themes.Count == 0) return;
        foreach (var theme in themes) theme.SetActive(false);
        themes[ThemeIndex(themes.Count)].SetActive(true);
    }

    private static int ThemeIndex(int count)
    {
        if (count == MonsterTheme + 1 && LevelDataManage.Instance.CheckIsPVE()) return MonsterTheme;
        if (count > StageTheme && Progress.SelectLevel.Value > Progress.MaxLevel) return StageTheme;
        return LevelDataManage.Instance.LevelType;
    }
}
