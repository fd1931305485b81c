namespace Game;

/// <summary>One thing that a lost level asked for, and whether it was done.</summary>
public sealed class GameFailGoalItem : Component
{
    public Image icon = null!;
    public Image result = null!;

    public void Init(GoalType goalType, bool isComplete)
    {
        icon.Sprite = Sprites.Find($"Goal_Item_{goalType}");
        result.Sprite = Sprites.Find(isComplete ? "GameStart_icon_succ" : "GameStart_icon_fail");
        result.SetNativeSize();
    }
}
