/*
 * Keeps the level that InitBtn was given, so that the test window's click handler can read it
 * back.
 */
namespace Game;

/// <summary>Leads to one level, for developers.</summary>
public sealed class HomeTestLevelBtn : Component
{
    public Text NameText = null!;

    public int Level { get; private set; }

    public void InitBtn(int level, string name)
    {
        Level = level;
        NameText.Value = $"{level}.{name}";
    }
}
