namespace Game;

/// <summary>Remembers who listens to what on a control, so that its owner can take it back.</summary>
public readonly record struct InputEventRegisterInfo(SceneObject Control, InputUIEvent Input, Action<InputUIEvent> CallBack)
{
    public void AddListener()
    {
        Control.GetOrAdd<InputUIEventProxy>().Add(Input);
        InputManager.AddListener(Input.EventKey, CallBack);
    }

    public void RemoveListener()
    {
        Control.Get<InputUIEventProxy>()?.Remove(Input);
        InputManager.RemoveListener(Input.EventKey, CallBack);
    }
}
