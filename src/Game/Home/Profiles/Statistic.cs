namespace Game;

/// <summary>One thing that a player has done, and how often.</summary>
public sealed class Statistic : Component
{
    public Image Icon = null!;
    public Text Title = null!;
    public Text TxtCount = null!;

    public Sprite Picture { set => Icon.Sprite = value; }

    /// <summary>Key of its name.</summary>
    public string Label { set => Title.Key = value; }

    public int Count { set => TxtCount.Set(value); }
}
