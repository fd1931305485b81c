namespace Game;

/// <summary>Which window covers which: one stack for each kind. Windows of the kind GameUI are in none.</summary>
public sealed class UIStackManager
{
    private readonly List<UIWindowBase>[] stacks = [[], [], [], [], []];

    public void OnUIOpen(UIWindowBase window)
    {
        if (window.UIType != UIType.GameUI) Of(window.UIType).Add(window);
    }

    public void OnUIClose(UIWindowBase window) => Of(window.UIType).Remove(window);

    public int Count(UIType type) => Of(type).Count;

    /// <summary>The top window of a kind, or null.</summary>
    public UIWindowBase? GetLastUI(UIType type) => Of(type) is [.., var last] ? last : null;

    /// <summary>Closes the top window of a kind, as its own close button would.</summary>
    public void CloseLastUIWindow(UIType type)
    {
        if (type == UIType.GameUI) throw new ArgumentException("CloseLastUIWindow does not support GameUI");
        GetLastUI(type)?.OnClickClose();
    }

    private List<UIWindowBase> Of(UIType type) => stacks[(int)type];
}
