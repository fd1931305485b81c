namespace Game;

/// <summary>One thing that a level asks for, and how many.</summary>
public sealed class GameStartGoalItem : Component
{
    public Image Icon = null!;
    public Text CountTxt = null!;

    public void Init(string itemName, int count)
    {
        Icon.Sprite = GoalPicture.Of(itemName);
        CountTxt.Object.SetActive(count > 0);
        CountTxt.Set(count);
    }
}
