namespace Game;

/// <summary>Templates that features put into a screen which isn't theirs.</summary>
public sealed class Guests
{
    private readonly List<string> templates = [];

    public Guests() => Statics.OnReset(templates.Clear);

    public void Add(string template) => templates.Add(template);

    /// <summary>Makes all of them, hidden: it is they who know when there is something to show.</summary>
    public List<T> Invite<T>(SceneObject parent) where T : Component => templates.ConvertAll(template =>
        Templates.Create(template, parent, active: false)?.Get<T>() ?? throw new InvalidOperationException($"{template} is no {typeof(T).Name}"));
}
