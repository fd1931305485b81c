namespace Game;

/// <summary>
/// Holds objects that exist once for each language, such as animated titles, and always shows those of the present one: a child "title"
/// gives way to the template "LangRes/en/title", and so on.
/// </summary>
public sealed class I18NSceneObj : Component
{
    private readonly List<string> names = [];

    /// <summary>Where in the world the children stood that it had at first.</summary>
    private readonly Dictionary<string, Vector2> places = [];
    private Language? shown;

    public static string FolderOf(Language language) => language == Language.Chinese ? "LangRes/zh/" : "LangRes/en/";

    /// <summary>Shows this object and no other, from its beginning.</summary>
    public void RefreshContent(string fileName)
    {
        shown = null;
        names.Clear();
        names.Add(fileName);
        Refresh();
    }

    protected override void Created()
    {
        // It was told what to show while it was still hidden.
        if (names.Count > 0) return;
        foreach (var child in Object.Children)
        {
            names.Add(child.Name);
            places.Add(child.Name, child.Position);
        }
    }

    protected override void Shown()
    {
        Texts.LanguageChanged += Refresh;
        Refresh();
    }

    protected override void Hidden() => Texts.LanguageChanged -= Refresh;

    private void Refresh()
    {
        if (shown == Texts.Language) return;
        shown = Texts.Language;
        StaticFuns.DestroyAllSceneObj(Object);
        foreach (var name in names)
        {
            var made = SceneObjectPool.CreateObject(FolderOf(Texts.Language) + name, Object);
            if (places.TryGetValue(name, out var place)) made.Position = place;
        }
    }
}
