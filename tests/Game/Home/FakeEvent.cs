namespace Game.Tests;

/// <summary>The button of an event that is open when a test wants it to be.</summary>
internal sealed class FakeEvent : EventButton
{
    private static readonly List<FakeEvent> Made = [];

    private readonly int number = Made.Count;

    public bool IsWanted;

    public FakeEvent() => Made.Add(this);

    public override long SecondsLeft => number;

    /// <summary>Shows the home page with so many events, and answers their buttons.</summary>
    /// <param name="folder">Keeps their template.</param>
    public static IReadOnlyList<FakeEvent> OpenHome(string folder, int count)
    {
        Made.Clear();
        Templates.AddClasses(typeof(FakeEvent).Assembly);
        var template = Path.Combine(folder, nameof(FakeEvent));
        File.WriteAllText(template + ".xml", """<frame path="Scenes/Home/Buttons/Event" class="FakeEvent" picture="icon-gift"/>""");
        for (var i = 0; i < count; i++) EventButtons.All.Add(template);
        ApplicationManager.SceneName = ApplicationManager.HomeScene;
        GameEntry.Init();
        Scenes.Open(ApplicationManager.HomeScene);
        return Made;
    }

    public override void CheckData()
    {
        Object.Name = $"{number}";
        IsOpen = IsWanted;
    }

    public void OnClickBtn() { }
}
