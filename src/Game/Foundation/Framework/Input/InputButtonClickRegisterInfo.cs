namespace Game;

/// <summary>Ties a button to the names of its clicks and to one who listens, so that both can be untied together.</summary>
public sealed class InputButtonClickRegisterInfo(Button button, string uiName, string componentName, string? parm, InputEventHandle callBack)
{
    private readonly InputUIOnClickEvent click = new(uiName, componentName, parm);

    public string EventKey => click.EventKey;
    public InputEventHandle CallBack => callBack;

    public void AddListener()
    {
        InputManager.AddListener(EventKey, callBack);
        button.Click += Raise;
    }

    public void RemoveListener()
    {
        InputManager.RemoveListener(EventKey, callBack);
        button.Click -= Raise;
    }

    private void Raise() => InputManager.Dispatch(click);
}
