namespace Engine;

/// <summary>Is on or off. In a group only one is on.</summary>
public sealed class Toggle : Component, IPointerClick
{
    private bool isOn;
    private ToggleGroup? group;

    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            // The one that goes off reports first, so that whoever listens ends with the new choice.
            if (value) group?.Choose(this);
            else group?.Leave(this);
            isOn = value;
            ShowMarks();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Shown while the toggle is on.</summary>
    public SceneObject? Mark { get; set; }

    /// <summary>Shown while the toggle is off.</summary>
    public SceneObject? OffMark { get; set; }

    public void PointerClick(Pointer pointer)
    {
        if (isOn && group is { AllowsNone: false }) return;
        IsOn = !isOn;
    }

    protected internal override void Created()
    {
        group = Object.GetInParents<ToggleGroup>();
        if (isOn) group?.Choose(this);
        ShowMarks();
    }

    private void ShowMarks()
    {
        Mark?.SetActive(isOn);
        OffMark?.SetActive(!isOn);
    }
}
