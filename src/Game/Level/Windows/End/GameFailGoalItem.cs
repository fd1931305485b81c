namespace Game;

/// <summary>One thing that a lost level asked for, and whether it was done.</summary>
public sealed class GameFailGoalItem : Component
{
    public Image Icon = null!;
    public Image Result = null!;

    public void Init(GoalType goalType, bool isComplete)
    {
        Icon.Sprite = GoalPicture.Of($"{goalType}");
        Result.Sprite = Sprites.Find(isComplete ? "GameStart_icon_succ" : "GameStart_icon_fail");
        Result.SetNativeSize();
    }
}
