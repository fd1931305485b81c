namespace Game;

/// <summary>A tab of a <see cref="TabBar"/>.</summary>
public sealed class Tab : Component
{
    public SceneObject OnView = null!, OffView = null!;
    public Text TxtOn = null!, TxtOff = null!;

    /// <summary>Key of its text.</summary>
    public string Title { set => TxtOn.Key = TxtOff.Key = value; }

    /// <summary>For words that have no key, such as names.</summary>
    public string Words { set => TxtOn.Value = TxtOff.Value = value; }

    public bool IsOn
    {
        set
        {
            OnView.SetActive(value);
            OffView.SetActive(!value);
        }
    }
}
