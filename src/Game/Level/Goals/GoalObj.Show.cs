namespace Game;

/// <summary>The icon above the board: its number, its tick, and how it takes what arrives.</summary>
public sealed partial class GoalObj
{
    private const string CollectEffect = "GameUI/Target/fx_ui_target";

    public Image goalImg = null!;
    public PoppingNumber goalText = null!;

    /// <summary>The tick that takes the place of the number.</summary>
    public SceneObject iconComplete = null!;

    private Particles? particleSystem;

    /// <summary>Shows the number, and what follows when the goal is reached.</summary>
    /// <param name="isInit">The goal is being set up, so nobody has reached anything.</param>
    public void RefreshGoalUI(bool isInit)
    {
        goalText.Number = currCount;
        // More may come for these, so they say that there is none just now.
        goalText.Object.SetActive(currCount > 0 || goalType is GoalType.Coin or GoalType.Grass or GoalType.GrassY or GoalType.Bird);
        counter?.RefreshCount(currCount, false, isFlyLeft);
        if (isInit && goalType != GoalType.Water || !IsGoalCompleted() || flyCount > 0) return;
        ShowGoalCompleteFx();
        if (counter is not null)
        {
            counter.CleanPool();
            GameGoalManager.Instance.RemoveGoalCell(this);
        }
    }

    public void SetGoalCompleteIcon(bool isShow)
    {
        iconComplete.SetActive(isShow);
        iconComplete.LocalScale = Vector2.One;
    }

    public void ShowGoalCompleteFx()
    {
        goalText.Object.SetActive(false);
        if (iconComplete.ActiveSelf) return;
        if (counter is null) AudioPlayManager.PlaySFX2D(AudioKey.UI_goal_complete);
        SetGoalCompleteIcon(true);
        iconComplete.LocalScale = Vector2.Zero;
        iconComplete.ScaleTo(1, 0.4f).Ease(Ease.OutBack);
    }

    /// <summary>The icon gives way a little for each piece that arrives.</summary>
    public void ShowGetGoalAni()
    {
        if (counter is not null) return;
        ShowGetGoalFx();
        Tween.Kill(goalImg.Object);
        goalImg.Object.LocalScale = new Vector2(1.22f, 0.8f);
        goalImg.Object.ScaleTo(1, 0.4f).Ease(Ease.OutElastic);
    }

    public void ShowGetGoalFx()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_match_item_collect);
        if (particleSystem is null) particleSystem = SceneObjectPool.CreateObject(CollectEffect, Object).Find("star")!.Get<Particles>()!;
        else particleSystem.Restart();
    }
}
