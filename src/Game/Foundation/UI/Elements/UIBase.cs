namespace Game;

/// <summary>
/// A window, or an item of one. It knows its parts by name, and remembers what it listens to, so that all of that can be dropped at once.
/// </summary>
public partial class UIBase : Component
{
    private readonly Dictionary<string, (SceneObject Object, Vector2 Place)> parts = [];
    private readonly List<EventHandRegisterInfo> eventListeners = [];
    private readonly List<InputEventRegisterInfo> inputListeners = [];

    /// <summary>Tells it from others of its name.</summary>
    public int UIID { get; private set; } = -1;

    public string UIName { get => field ?? Object.Name; private set; }

    /// <summary>"ShopWindow0" for the first shop. The keys of its input events begin with it.</summary>
    public string UIEventKey => $"{UIName}{UIID}";

    /// <summary>Once, when it has been made and is still hidden.</summary>
    public virtual void OnInit() { }

    /// <summary>Before it is destroyed for good. Closing a window doesn't do that.</summary>
    public virtual void OnUIDestroy() { }

    public bool HaveObject(string name) => Parts.ContainsKey(name);

    /// <summary>The nearest part of that name, as the template has it. Parts that are always needed had better be fields.</summary>
    public SceneObject GetObject(string name) => Part(name).Object is { IsDestroyed: false } found
        ? found
        : throw new InvalidOperationException($"UIWindowBase GetObject error:{UIName} m_objects[{name}] is null !!");

    /// <summary>Where the template has a part, wherever it is now.</summary>
    public Vector2 GetObjectPosition(string name) => Part(name).Place;

    /// <summary>Takes the parts anew, as and where they are now.</summary>
    public void CreateObjectTable()
    {
        parts.Clear();
        AddParts(Object);
    }

    /// <summary>Listens to the bus until <see cref="RemoveAllListener"/>.</summary>
    public void AddEventListener(Enum key, EventHandle handle)
    {
        GlobalEvent.AddEvent(key, handle);
        eventListeners.Add(new EventHandRegisterInfo(key, handle));
    }

    /// <summary>Listens to a button, besides what its template names, until <see cref="RemoveAllListener"/>.</summary>
    public void AddOnClickListener(string buttonName, Action<InputUIEvent> callback, string param = "") =>
        AddOnClickListenerByCreate(this.GetButton(buttonName), buttonName, callback, param);

    /// <summary>The same for a button that was made later.</summary>
    public void AddOnClickListenerByCreate(Button button, string compName, Action<InputUIEvent> callback, string param = "") =>
        Listen(new InputEventRegisterInfo(button.Object, new InputUIEvent(UIEventKey, compName, InputUIEventType.Click, param), callback));

    /// <summary>The same for whatever else a finger does to a part.</summary>
    public void AddInputListener(InputUIEventType type, string name, Action<InputUIEvent> callback, string param = "") =>
        Listen(new InputEventRegisterInfo(GetObject(name), new InputUIEvent(UIEventKey, name, type, param), callback));

    public void RemoveOnClickListener(string buttonName, Action<InputUIEvent> callback, string param = "")
    {
        var click = new InputUIEvent(UIEventKey, buttonName, InputUIEventType.Click, param);
        var place = inputListeners.FindLastIndex(listener => listener.Input == click && listener.CallBack == callback);
        if (place < 0) throw new ArgumentException($"GetClickRegisterInfo Exception not find RegisterInfo by {click} parm {param}");
        inputListeners[place].RemoveListener();
        inputListeners.RemoveAt(place);
    }

    /// <summary>Happens to a window each time it is closed.</summary>
    public void RemoveAllListener()
    {
        foreach (var listener in eventListeners) listener.RemoveListener();
        eventListeners.Clear();
        foreach (var listener in inputListeners) listener.RemoveListener();
        inputListeners.Clear();
    }

    internal void Init(int id)
    {
        UIID = id;
        CreateObjectTable();
        Guarded.Call(static element => element.OnInit(), this);
    }

    internal void DestroyUI()
    {
        ClearGuideModel();
        RemoveAllListener();
        CleanItem();
        Guarded.Call(static element => element.OnUIDestroy(), this);
        Object.DestroyNow();
    }

    private protected bool IsListening(Enum key, EventHandle handle) => eventListeners.Contains(new EventHandRegisterInfo(key, handle));

    private Dictionary<string, (SceneObject Object, Vector2 Place)> Parts
    {
        get
        {
            if (parts.Count == 0) CreateObjectTable();
            return parts;
        }
    }

    private (SceneObject Object, Vector2 Place) Part(string name) =>
        Parts.TryGetValue(name, out var part) ? part : throw new ArgumentException($"UIWindowBase GetObject error:{UIName} dont find ->{name}<-");

    private void AddParts(SceneObject parent)
    {
        var children = parent.Children;
        for (var i = 0; i < children.Count; i++) parts.TryAdd(children[i].Name, (children[i], children[i].Rect?.AnchoredPosition ?? children[i].LocalPosition));
        for (var i = 0; i < children.Count; i++) AddParts(children[i]);
    }

    private void Listen(InputEventRegisterInfo listener)
    {
        listener.AddListener();
        inputListeners.Add(listener);
    }
}
