namespace Game;

/// <summary>The icon above the board: its number, its tick, and how it takes what arrives.</summary>
public sealed partial class GoalObj
{
    private const string CollectEffect = "GameUI/Target/fx_ui_target", CompleteEffect = "GameUI/Target/fx_ui_complete";
    private const float CompleteTime = 1.5f;

    public Image GoalImg = null!;
    public PoppingNumber GoalText = null!;

    /// <summary>The tick that takes the place of the number.</summary>
    public SceneObject IconComplete = null!;

    private Particles? particleSystem;

    /// <summary>Shows the number, and what follows when the goal is reached.</summary>
    /// <param name="isInit">The goal is being set up, so nobody has reached anything.</param>
    public void RefreshGoalUI(bool isInit)
    {
        GoalText.Number = CurrCount;
        // More may come for these, so they say that there is none just now.
        GoalText.Object.SetActive(CurrCount > 0 || GoalType is GoalType.Coin or GoalType.Grass or GoalType.GrassY or GoalType.Bird);
        // Grass that spreads can undo what was done, as it takes the place of water.
        if (CurrCount > 0) SetGoalCompleteIcon(false);
        Counter?.RefreshCount(CurrCount, false, IsFlyLeft);
        if (!IsGoalCompleted() || FlyCount > 0) return;
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item?.GoalType == GoalType) item.Item.GoalComplete(isInit);
        if (isInit && GoalType != GoalType.Water) return;
        ShowGoalCompleteFx();
        if (Counter is not null)
        {
            Counter.CleanPool();
            GameGoalManager.Instance.RemoveGoalCell(this);
        }
    }

    public void SetGoalCompleteIcon(bool isShow)
    {
        IconComplete.SetActive(isShow);
        IconComplete.LocalScale = Vector2.One;
    }

    public void ShowGoalCompleteFx()
    {
        GoalText.Object.SetActive(false);
        if (IconComplete.ActiveSelf) return;
        if (Counter is null)
        {
            AudioPlayManager.PlaySFX2D(AudioKey.UI_goal_complete);
            SceneObjectPool.CreateObject(CompleteEffect, Object).Destroy(CompleteTime);
        }
        SetGoalCompleteIcon(true);
        IconComplete.PopFrom(0, 0.4f);
    }

    /// <summary>The icon gives way a little for each piece that arrives.</summary>
    public void ShowGetGoalAni()
    {
        if (Counter is not null) return;
        ShowGetGoalFx();
        Tween.Kill(GoalImg.Object);
        GoalImg.Object.LocalScale = new Vector2(1.22f, 0.8f);
        GoalImg.Object.ScaleTo(1, 0.4f).Ease(Ease.OutElastic);
    }

    public void ShowGetGoalFx()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_match_item_collect);
        if (particleSystem is null) particleSystem = SceneObjectPool.CreateObject(CollectEffect, Object).Find("star")!.Get<Particles>()!;
        else particleSystem.Restart();
    }
}
