namespace Game;

/// <summary>One thing that a level asks for, and how many.</summary>
public sealed class GameStartGoalItem : Component
{
    public Image icon = null!;
    public Text countTxt = null!;

    public void Init(string ItemName, int count)
    {
        icon.Sprite = Sprites.Find("Goal_Item_" + ItemName);
        countTxt.Object.SetActive(count > 0);
        countTxt.Set(count);
    }
}
