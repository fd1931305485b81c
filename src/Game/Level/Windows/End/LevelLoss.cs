namespace Game;

/// <summary>Shows and says what giving up the level takes away, and nothing else.</summary>
public sealed class LevelLoss : Component
{
    /// <summary>By how many things there are to show: few are shown large.</summary>
    private static readonly float[] Scales = [1, 1.25f, 1.1f, 1, 0.95f, 0.8f];

    static LevelLoss() => Statics.OnReset(static () => SinksAirship = static () => false);

    /// <summary>Tells whether the player's airship would sink. The event that has it sets it.</summary>
    public static Func<bool> SinksAirship { get; set; } = static () => false;

    public SceneObject Goods = null!;
    public SceneObject LifeIcon = null!;

    /// <summary>Nothing is at stake.</summary>
    public SceneObject SafeIcon = null!;

    /// <summary>The cart of the winning streak.</summary>
    public SceneObject RewardWinView = null!;
    public Image RewardWin = null!;

    public SceneObject SuperLBIcon = null!;
    public SceneObject AirshipIcon = null!;

    /// <summary>What the level has collected for the task.</summary>
    public SceneObject CollectView = null!;
    public Image CollectIcon = null!;
    public Text CountTxt = null!;

    public Text TxtDesc = null!;

    /// <summary>What the running task collects, for one or several of it.</summary>
    public static string CollectName(int count) => Texts.Get((TasksManager.CollectType, count) switch
    {
        (CollectType.Plane, 1) => "txt_fail_Plane",
        (CollectType.Plane, _) => "txt_fail_Planes",
        (_, 1) => "txt_fail_Heart",
        _ => "txt_fail_Hearts",
    });

    /// <summary>The answer is false when nothing would be lost.</summary>
    /// <param name="isLife">Tells of the life as well, unless a win would not bring one back either.</param>
    public bool InitData(bool isLife)
    {
        Lives.RefreshLifeCount();
        isLife &= !Lives.IsLifeUnlimited && Lives.Life.Value < Lives.MaxLife;
        var isFree = Progress.CheckIsMapEventGame();
        var streak = Streaks.GetWinningStreakNum();
        var collected = GameTaskManager.Instance.CollectCount;
        RewardWin.Sprite = Sprites.Find($"icon_winningtrolley_{streak}");
        CollectIcon.Sprite = Sprites.Find(TasksManager.CollectType == CollectType.Plane ? "total_propeller_collect" : "total_book_collect");
        CountTxt.Set(collected);

        List<string> names = [];
        Show(LifeIcon, isLife, "txt_fail_life");
        Show(RewardWinView, streak > 0, "txt_fail_the_reward");
        Show(SuperLBIcon, LightballSuperItem.IsLightballSuper, "txt_fail_Super_Light_Ball");
        Show(AirshipIcon, SinksAirship(), "txt_fail_airship");
        Show(CollectView, collected > 0, "txt_fail_collected");
        SafeIcon.SetActive(names.Count == 0);
        Goods.LocalScale = new Vector2(Scales[names.Count]);
        TxtDesc.Value = names.Count == 0 ? Texts.Get("txt_fail_nothing") : Texts.Get("txt_fail_consume", List(names), LevelHint.Stress);
        return names.Count > 0;

        void Show(SceneObject picture, bool isLost, string name)
        {
            isLost &= !isFree;
            picture.SetActive(isLost);
            if (isLost) names.Add(Texts.Get(name, CollectName(collected)));
        }
    }

    private static string List(List<string> names) => names.Count == 1 ? names[0]
        : Texts.Get("txt_fail_and", names.SkipLast(1).Aggregate(static (some, more) => Texts.Get("txt_fail_comma", some, more)), names[^1]);
}
