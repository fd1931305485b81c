namespace Game;

/// <summary>Asks for patience while an answer of the server is on its way.</summary>
public sealed class LoadingWindow : UIWindowBase
{
    /// <summary>Seconds that nobody minds: most answers come before the window does.</summary>
    private const float Delay = 0.5f;

    /// <summary>Seconds from its opening on that everybody waits. Some answers never come.</summary>
    private const float Patience = 8;

    /// <summary>The way out for whoever has waited so long.</summary>
    public SceneObject Close = null!;

    /// <summary>Shows the window from half a second on, until the answer is there.</summary>
    /// <param name="answered">Called once.</param>
    /// <param name="givenUp">What counts as the answer when the player doesn't wait for it any longer.</param>
    /// <returns>Takes the answer.</returns>
    public static Action<T> Until<T>(Action<T> answered, T givenUp)
    {
        LoadingWindow? window = null;
        var isOver = false;
        var scene = Scenes.Active;
        UIManager.Instance.Run(OpenLater());
        return End;

        Steps OpenLater()
        {
            yield return Wait.RealSeconds(Delay);
            if (isOver || GameEntry.IsLoadingScene || Scenes.Active != scene) yield break;
            window = UIManager.OpenUIWindow<LoadingWindow>();
            window?.WhenClosed(() => End(givenUp));
        }

        void End(T answer)
        {
            if (isOver) return;
            isOver = true;
            // In another scene it may be there for somebody else.
            if (Scenes.Active == scene && window is { IsClosed: false }) window.OnClickClose();
            answered(answer);
        }
    }

    public override bool IsCanCloseByBackKey() => false;

    public override void OnClickNull() { }

    public override void OnOpen()
    {
        StopRoutines();
        Run(OfferWayOut());
    }

    private Steps OfferWayOut()
    {
        Close.SetActive(false);
        yield return Wait.RealSeconds(Patience);
        Close.SetActive(true);
        Close.PopFrom(0.4f, 0.25f);
    }
}
