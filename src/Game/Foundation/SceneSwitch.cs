namespace Game;

/// <summary>Leads from one scene to another behind a short veil, so that nobody sees one half built.</summary>
public sealed class SceneSwitch : Component
{
    private const float Fade = 0.25f;

    private static SceneSwitch? running;

    public FadeGroup m_veil = null!;
    public Camera m_camera = null!;

    static SceneSwitch() => Statics.OnReset(static () => running = null);

    /// <summary>Does nothing while another switch is on its way.</summary>
    public static void To(string scene)
    {
        if (running.Exists()) return;
        running = Templates.Create("UI/SceneSwitch/SceneSwitch", Scenes.Persistent.Root)!.Get<SceneSwitch>()!;
        running.Run(running.Switch(scene));
    }

    private Steps Switch(string scene)
    {
        m_camera.View = Object;
        Camera.Main?.Stack.Add(m_camera);
        m_veil.Alpha = 0;
        yield return Wait.For(m_veil.FadeTo(1, Fade));
        var loading = Scenes.Load(scene, single: true);
        yield return Wait.Until(() => loading.IsDone);
        yield return Wait.Frame;
        yield return Wait.For(m_veil.FadeTo(0, Fade));
        Object.Destroy();
    }
}
