namespace Game;

/// <summary>Makes scene objects from templates, and keeps those that come and go for their next use.</summary>
public static class SceneObjectPool
{
    private static readonly Vector2 OutOfRange = new(9000, 9000);

    private static readonly Dictionary<string, Queue<PoolObject>> Parked = [];
    private static readonly Dictionary<string, Queue<PoolObject>>.AlternateLookup<ReadOnlySpan<char>> ParkedByName =
        Parked.GetAlternateLookup<ReadOnlySpan<char>>();
    private static SceneObject? root;

    static SceneObjectPool() => Statics.OnReset(static () =>
    {
        Parked.Clear();
        root = null;
        HandedOut = null;
    });

    /// <summary>Lets tools look at each object before its new user has changed anything.</summary>
    public static event Action<PoolObject>? HandedOut;

    /// <summary>A new object that the pool doesn't keep.</summary>
    public static SceneObject CreateObject(string path, SceneObject? parent = null) =>
        Templates.Create(path, parent) ?? throw Missing("CreateObject error dont find :" + path);

    /// <summary>
    /// The object of a template that waits longest, or a new one. The last part of the path names the pool, so no two pooled
    /// templates may share it.
    /// </summary>
    public static PoolObject GetPoolObject(string path, SceneObject? parent = null)
    {
        var obj = TakeParked(path.AsSpan(path.LastIndexOf('/') + 1));
        if (obj is null) obj = Create(path, parent);
        else
        {
            obj.Object.SetParent(parent, keepWorld: false);
            foreach (var look in obj.Looks) look.Restore();
        }
        obj.Object.SetActive(true);
        obj.Uses++;
        HandedOut?.Invoke(obj);
        obj.OnFetch();
        return obj;
    }

    /// <summary>The same, once the template has been read beside the game.</summary>
    public static void CreatePoolObjectAsync(string path, Action<PoolObject> callBack, SceneObject? parent = null) => ResourceIOTool.ResourceLoadAsync(path, (state, _) =>
    {
        if (state.IsDone && parent is not { IsDestroyed: true }) callBack(GetPoolObject(path, parent));
    });

    /// <summary>Makes an object that waits for its first use.</summary>
    public static void PutPoolObject(string path) => DestroyPoolObject(Create(path, null));

    /// <summary>Gives an object back. Doing so twice does no harm.</summary>
    public static void DestroyPoolObject(PoolObject obj)
    {
        if (obj.IsParked || !obj.Exists()) return;
        var key = obj.Key ??= obj.Object.Name.Split('-')[0];
        if (!Parked.TryGetValue(key, out var parked)) Parked[key] = parked = new();
        parked.Enqueue(obj);
        obj.IsParked = true;
        if (obj.SetActive) obj.Object.SetActive(false);
        obj.OnRecycle();
        obj.Object.Name = key;
        obj.Object.SetParent(Root());
        if (!obj.SetActive) obj.Object.Position = OutOfRange;
    }

    /// <summary>Gives an object back after a time, unless it has been given back or destroyed by then. The call comes in any case.</summary>
    public static void DestroyPoolObject(PoolObject obj, float time, Action? callBack = null)
    {
        var use = obj.Uses;
        Timer.DelayCallBack(time, _ =>
        {
            if (obj.Uses == use) DestroyPoolObject(obj);
            callBack?.Invoke();
        });
    }

    /// <summary>Destroys all objects that wait.</summary>
    public static void CleanPoolNew()
    {
        Parked.Clear();
        root?.DestroyNow();
        root = null;
    }

    /// <summary>Destroys the objects of one template that wait.</summary>
    public static void CleanPoolByNameNew(string name)
    {
        if (!Parked.Remove(name, out var parked)) return;
        foreach (var obj in parked)
            if (obj.Exists()) obj.Object.DestroyNow();
    }

    private static PoolObject? TakeParked(ReadOnlySpan<char> key)
    {
        if (!ParkedByName.TryGetValue(key, out var parked)) return null;
        while (parked.TryDequeue(out var obj))
        {
            obj.IsParked = false;
            if (obj.Exists()) return obj;
        }
        return null;
    }

    private static PoolObject Create(string path, SceneObject? parent)
    {
        var made = Templates.Create(path, parent) ?? throw Missing($"CreatPoolObject error dont find : ->{path}<-");
        if (made.Get<PoolObject>() is not { } obj)
        {
            made.DestroyNow();
            throw new InvalidOperationException($"CreatPoolObject error : ->{path}<- not is PoolObject !");
        }
        obj.Key = made.Name;
        obj.OnCreate();
        obj.Looks = PartLook.OfAll(made);
        return obj;
    }

    private static SceneObject Root() => root.Exists() ? root : root = new SceneObject("ObjectPool", Scenes.Persistent.Root);

    private static InvalidOperationException Missing(string text)
    {
        EngineLog.Error(text);
        return new InvalidOperationException(text);
    }
}
