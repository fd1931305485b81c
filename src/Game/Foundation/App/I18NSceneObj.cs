namespace Game;

/// <summary>
/// Holds objects that exist once for each language, such as animated titles, and always shows those of the present one:
/// "title" comes from the template "Languages/English/title", and so on.
/// </summary>
public sealed class I18NSceneObj : Component
{
    private readonly List<string> prebafNames = [];
    private readonly Dictionary<string, Vector2> vecs = [];
    private Language? lastLanguage;

    /// <summary>Shows this object and no other.</summary>
    public void RefreshContent(string fileName)
    {
        lastLanguage = null;
        prebafNames.Clear();
        prebafNames.Add(fileName);
        Refresh();
    }

    protected override void Created()
    {
        foreach (var child in Object.Children)
        {
            prebafNames.Add(child.Name);
            vecs.Add(child.Name, child.Position);
        }
        Texts.LanguageChanged += ChangeLanguage;
    }

    protected override void Shown() => Refresh();

    protected override void Destroyed() => Texts.LanguageChanged -= ChangeLanguage;

    private void ChangeLanguage()
    {
        if (Object.IsActive) Refresh();
    }

    private void Refresh()
    {
        if (lastLanguage == Texts.Language) return;
        lastLanguage = Texts.Language;
        for (var i = Object.Children.Count - 1; i >= 0; i--) Object.Children[i].DestroyNow();
        foreach (var name in prebafNames)
        {
            var made = SceneObjectPool.CreateObject($"Languages/{lastLanguage}/{name}", Object);
            if (vecs.TryGetValue(name, out var place)) made.Position = place;
        }
    }
}
