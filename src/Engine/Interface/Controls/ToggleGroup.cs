namespace Engine;

/// <summary>Lets only one of the toggles below be on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>The toggle that is on.</summary>
    public Toggle? Chosen { get; private set; }

    /// <summary>A click on the toggle that is on switches it off.</summary>
    public bool AllowsNone { get; set; }

    internal void Choose(Toggle toggle)
    {
        var last = Chosen;
        Chosen = toggle;
        if (last.Exists() && last != toggle) last.IsOn = false;
    }

    internal void Leave(Toggle toggle)
    {
        if (Chosen == toggle) Chosen = null;
    }
}
