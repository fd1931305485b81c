namespace Game;

/// <summary>Put on the top of a template, it lets <see cref="SceneObjectPool"/> hand out the same objects again and again.</summary>
public class PoolObject : Component
{
    /// <summary>False for objects that are costly to hide and show: they wait far outside of the picture instead.</summary>
    public bool SetActive { get; set; } = true;

    /// <summary>Under which name the object waits, from the first time it is made or given back.</summary>
    internal string? Key { get; set; }

    internal bool IsParked { get; set; }

    /// <summary>How everything looked when the object was made.</summary>
    internal PartLook[] Looks { get; set; } = [];

    /// <summary>Tells one use of the object from the next.</summary>
    internal int Uses { get; set; }

    /// <summary>Says what about the object isn't as it was when it was made, or null.</summary>
    public string? FindChange() => Array.ConvertAll(Looks, static look => look.FindChange()).FirstOrDefault(static change => change is not null);

    /// <summary>Once, when the object was made.</summary>
    protected internal virtual void OnCreate() { }

    /// <summary>Each time the object is handed out, when it is in its place and shown.</summary>
    protected internal virtual void OnFetch() { }

    /// <summary>Each time the object is given back.</summary>
    protected internal virtual void OnRecycle() { }
}
